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
