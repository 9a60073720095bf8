import { TestBed } from '@angular/core/testing';
import { HTTP_TIMEOUT } from '../../core/constants';
import { PayQrResultComponent } from './pay-qr-result';

afterEach(() => void vi.useRealTimers());

it('a code’s picture that stays away can be asked for again, as often as it does', () => {
  vi.useFakeTimers();
  const fixture = TestBed.createComponent(PayQrResultComponent);
  const element = fixture.nativeElement as HTMLElement;
  for (const [input, value] of Object.entries({ form: { imageUrl: 'https://dead' }, app: '支付宝', saved: false }))
    fixture.componentRef.setInput(input, value);
  const after = (wait: number) => {
    vi.advanceTimersByTime(wait);
    fixture.detectChanges();
    return element.querySelector('button');
  };
  for (let time = 0; time < 2; time++) {
    expect(after(0)).toBeNull();
    expect(after(HTTP_TIMEOUT - 1)).toBeNull();
    after(1)!.click();
  }
});

it('a code’s picture isn’t given up because the phone had stopped the app, as while the member opens the one that pays', () => {
  vi.useFakeTimers();
  const fixture = TestBed.createComponent(PayQrResultComponent);
  for (const [input, value] of Object.entries({ form: { imageUrl: 'https://slow' }, app: '支付宝', saved: false }))
    fixture.componentRef.setInput(input, value);
  fixture.detectChanges();
  (setTimeout as unknown as { clock: { jump: (time: number) => void } }).clock.jump(HTTP_TIMEOUT + 5000);
  fixture.detectChanges();
  expect((fixture.nativeElement as HTMLElement).querySelector('button')).toBeNull();
});
