/*
 * Checks what codeSaved reports when the phone's screen capture never settles, using a small host
 * page and fake timers.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AppEvents, QR_SCREENSHOT_EVENT } from '../../core/app-events';
import { HTTP_TIMEOUT } from '../../core/constants';
import { PHONE } from '../../device/phone';
import { codeSaved } from './code-album';

@Component({ template: '<img class="code" />' })
class Page {
  /**
   * Called in a field initialiser, where Angular's inject is allowed.
   */
  readonly saved = codeSaved();
}

it('whoever has a phone that never answers is told to save the code themselves', async () => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({ providers: [{ provide: PHONE, useValue: { captureScreen: () => new Promise(() => undefined) } }] });
  const { componentInstance, nativeElement } = TestBed.createComponent(Page);
  document.body.append(nativeElement);
  const code = nativeElement.querySelector('img');
  // No picture is loaded in the test, so a width is set to make the code look loaded.
  Object.defineProperty(code, 'naturalWidth', { value: 200 });
  document.elementFromPoint = () => code;
  TestBed.inject(AppEvents).publish(QR_SCREENSHOT_EVENT, undefined);
  // Runs the clock up to the timeout without waiting; the async form also lets pending promises go
  // on.
  await vi.advanceTimersByTimeAsync(HTTP_TIMEOUT);
  expect(componentInstance.saved()).toBe(false);
  vi.useRealTimers();
});
