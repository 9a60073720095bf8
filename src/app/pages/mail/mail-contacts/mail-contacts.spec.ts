import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { provideEffects } from '@ngrx/effects';
import { Loads } from '../../../core/loads';
import { UtilProvider } from '../../../core/util.provider';
import { MailContactsActions } from '../../../store/mail-contacts/actions';
import { mailContactsReducer } from '../../../store/mail-contacts/reducer';
import { MailContactsPage } from './mail-contacts';

it('nobody who was chosen for an earlier mail can be taken over before the juniors have come anew', () => {
  TestBed.configureTestingModule({
    providers: [
      provideStore({ mailContacts: mailContactsReducer }),
      provideEffects(),
      { provide: UtilProvider, useValue: { isNative: () => false } },
    ],
  });
  TestBed.inject(Store).dispatch(MailContactsActions.LoadSuccess([{ name: 'anan', isChecked: true }]));
  const fixture = TestBed.createComponent(MailContactsPage);
  const choices = () => {
    fixture.detectChanges();
    return (fixture.nativeElement as HTMLElement).querySelectorAll('[role=checkbox], .save').length;
  };
  expect(choices()).toBe(0);
  TestBed.inject(Loads).of('mailContacts').arrive();
  expect(choices()).toBe(2);
});
