/*
 * Publishes a win to the component with the real setting reducer behind it, and looks for the
 * `audio` element before the win, after it and with the sound switched off.
 */
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { AppEvents, WIN_NOTIFY_EVENT } from '../core/app-events';
import { SettingActions } from '../store/setting/actions';
import { settingReducer } from '../store/setting/reducer';
import { WinAudioComponent } from './win-audio';

it('a win is heard, unless the member wants no sound', () => {
  TestBed.configureTestingModule({ providers: [provideStore({ setting: settingReducer })] });
  const audio = TestBed.createComponent(WinAudioComponent);
  const heard = () => {
    // The element comes and goes only with a redraw.
    audio.detectChanges();
    return audio.nativeElement.querySelector('audio') !== null;
  };
  const toggle = () => TestBed.inject(Store).dispatch(SettingActions.ToggleSound());
  const before = heard();
  TestBed.inject(AppEvents).publish(WIN_NOTIFY_EVENT, '中奖');
  const won = heard();
  toggle();
  // The five seconds aren't over yet, so the silence comes from the setting.
  expect([before, won, heard()]).toEqual([false, true, false]);
});
