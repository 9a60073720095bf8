import { TestBed } from '@angular/core/testing';
import { ToastController } from '@ionic/angular';
import { PHONE } from '../device/phone';
import { AppEvents, NAV_POP_EVENT } from './app-events';
import { BackButtonProvider } from './back-button.provider';
import { NavProvider } from './nav/nav.provider';
import { UtilProvider } from './util.provider';

describe("the phone's back button", () => {
  it('takes away one thing at a time, and leaves the app only when pressed twice in two seconds', async () => {
    vi.useFakeTimers();
    const open = new Set(['keyboard', 'modal']);
    const happened: string[] = [];
    const close = (what: string) => {
      // False when the thing is no longer open, which makes the provider go on to what lies
      // beneath.
      if (!open.delete(what)) return false;
      happened.push(what);
      return true;
    };
    const alert = document.body.appendChild(document.createElement('ion-alert'));
    // The element has to leave the document, as the provider looks for alerts there and would find
    // this one again at the next press.
    alert.dismiss = async (_, role) => {
      alert.remove();
      return happened.push(`alert: ${role}`) > 0;
    };
    const toast = { create: async ({ message }: { message: string }) => ({ present: () => happened.push(message) }) };
    const nav = { length: 3 };
    TestBed.configureTestingModule({
      providers: [
        {
          provide: PHONE,
          useValue: { keyboard: { isOpen: () => open.has('keyboard'), close: () => close('keyboard') }, exit: () => happened.push('exit') },
        },
        { provide: ToastController, useValue: toast },
        { provide: UtilProvider, useValue: { dismissModal: async () => close('modal') } },
        { provide: NavProvider, useValue: nav },
      ],
    });
    // Notes the length before the pop and then lowers it, as a real stack would: 3 is noted and 2
    // remains.
    TestBed.inject(AppEvents).subscribe(NAV_POP_EVENT, () => happened.push(`pop ${nav.length--}`));
    const button = TestBed.inject(BackButtonProvider);
    button.backNum = 2;

    // Keyboard, alert, modal, page, question: by the fifth press two pages are left, no more than
    // `backNum`.
    for (let press = 0; press < 5; press++) await button.goBack();
    // Lets the first question lapse, so the next press asks again and the one after it leaves.
    vi.advanceTimersByTime(2000);
    await button.goBack();
    await button.goBack();
    const asked = '再按一次退出应用';
    expect(happened).toEqual(['keyboard', 'alert: cancel', 'modal', 'pop 3', asked, asked, 'exit']);
    vi.useRealTimers();
  });
});
