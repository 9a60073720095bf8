/*
 * Runs the contact-service effects with fake providers and notes, in order, what the member would
 * meet: the warning and the opened address, or the error prompt alone.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { of } from 'rxjs';
import { showPrompt } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { AppInfoProvider } from '../../services/app-info.provider';
import { ContactServiceActions } from './actions';
import { ContactServiceEffects } from './effects';

it.each([
  ['https://service', ['warned', 'https://service']],
  ['javascript:alert(1)', [showPrompt('客服出错，请稍后再试')]],
])('customer service at %s opens once its warning has been read, or says that it can’t', (address, then) => {
  const seen: unknown[] = [];
  // Agrees at once, so 'warned' stands in the list before the address that ok opens.
  const createAlertConfirm = (_title: string, _warning: string, ok: () => void) => (seen.push('warned'), ok());
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideEffects(ContactServiceEffects),
      { provide: AppInfoProvider, useValue: { getServiceContact: () => of({ success: true, items: address }) } },
      { provide: UtilProvider, useValue: { doCheckNetwork: () => true, toBrowser: (opened: string) => seen.push(opened) } },
      { provide: ViewProvider, useValue: { createAlertConfirm } },
    ],
  });
  // Keeps prompts alone, as Load and LoadSuccess pass by here too. It has to listen before Load is
  // dispatched, since of() answers synchronously and Actions repeats nothing.
  TestBed.inject(Actions).subscribe((action) => action.type === showPrompt('').type && seen.push(action));
  TestBed.inject(Store).dispatch(ContactServiceActions.Load());
  expect(seen).toEqual(then);
});
