/*
 * Renders the history page on a store with the app's real reducers and checks that the second
 * choice stays disabled until a platform is set. It goes through an action and the drawn buttons,
 * so reducer, selectors and template are tested together.
 */
import { TestBed } from '@angular/core/testing';
import { ActionSheetController } from '@ionic/angular/action-sheet-controller';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store, provideStore } from '@ngrx/store';
import { UtilProvider } from '../../core/util.provider';
import { CasinoOrderHistActions } from '../../store/casino-order-hist/actions';
import * as slices from '../../store/reducers';
import { CasinoOrderHistPage } from './casino-order-hist';

it('a kind of game can be chosen once there is a platform', () => {
  // Empty objects are enough to satisfy injection. A call to any of their methods would make the
  // test fail.
  const unused = [ActionSheetController, ModalController, UtilProvider].map((provide) => ({ provide, useValue: {} }));
  TestBed.configureTestingModule({ providers: [unused, provideStore({ ...slices })] });
  const page = TestBed.createComponent(CasinoOrderHistPage);
  const closed = () => {
    // Without this the buttons would still show the state from before the last dispatch.
    page.detectChanges();
    const choices = (page.nativeElement as HTMLElement).querySelectorAll<HTMLButtonElement>('label > cc-select button');
    return [...choices].map(({ disabled }) => disabled);
  };
  // The first entry is the platform and the second the kind of game, in the order of the screen's
  // filters.
  expect(closed()).toEqual([false, true]);
  TestBed.inject(Store).dispatch(CasinoOrderHistActions.UpdatePfType('AG'));
  expect(closed()).toEqual([false, false]);
});
