import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { of } from 'rxjs';
import { UtilProvider } from '../../../core/util.provider';
import { AccountProvider } from '../../../services/account.provider';
import { VersionProvider } from '../../../services/version.provider';
import * as slices from '../../../store/reducers';
import { getSettingState, getUserInfoGaSwitch } from '../../../store/selectors';
import { UserInfoActions } from '../../../store/user-info/actions';
import { UserInfoEffects } from '../../../store/user-info/effects';
import { SettingsPage } from './settings';

it('Each switch turns what it names, and nothing else', () => {
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }),
      provideEffects(UserInfoEffects),
      { provide: AccountProvider, useValue: { updateAccountGa: () => of({ success: true }) } },
      { provide: UtilProvider, useValue: { isNative: () => true } },
      { provide: VersionProvider, useValue: {} },
    ],
  });
  const store = TestBed.inject(Store);
  // The GA switch belongs to the user info, so that has to be loaded before the page is created.
  // It starts at 0, that is off.
  store.dispatch(UserInfoActions.LoadSuccess({ userName: 'demo', gaSwitch: 0 } as never));
  const fixture = TestBed.createComponent(SettingsPage);
  fixture.detectChanges();
  const switches = [...(fixture.nativeElement as HTMLElement).querySelectorAll('[role=switch]')] as HTMLElement[];
  // Keys and values are put in the form the page uses, such as 音效开关 with 'true', so both sides can
  // be compared directly.
  const held = () => {
    const { sound, fastOrder, autoLogin, showSuspension } = store.selectSignal(getSettingState)();
    const on = {
      音效: sound,
      快速投注: fastOrder,
      自动登录: autoLogin,
      线路悬浮球: showSuspension,
      GA: store.selectSignal(getUserInfoGaSwitch)() === 1,
    };
    return Object.fromEntries(Object.entries(on).map(([name, value]) => [`${name}开关`, String(value)]));
  };
  const shown = () => Object.fromEntries(switches.map((each) => [each.ariaLabel, each.getAttribute('aria-checked')]));
  for (const each of switches) {
    const before = shown();
    each.click();
    fixture.detectChanges();
    // Only the clicked label is turned round in the earlier picture: a second switch moving along,
    // or the clicked one staying put, fails here.
    expect(shown()).toEqual({ ...before, [each.ariaLabel!]: String(before[each.ariaLabel!] !== 'true') });
    expect(held()).toEqual(shown());
  }
  // Without this count the loop would also pass if no switch had been rendered.
  expect(switches).toHaveLength(5);
});
