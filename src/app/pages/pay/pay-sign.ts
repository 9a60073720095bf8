import { Component, computed, input } from '@angular/core';

/** How a saved code is paid with, in which app. */
@Component({
  selector: 'pay-sign',
  template: `
    <img src="assets/imgs/pay-type/sign.png" alt="" />
    <span>{{ code() }}请进入{{ app() }}进行扫一扫支付（进入扫一扫，点击相册，然后选择二维码截图进行支付）<ng-content /></span>
  `,
  styles: `
    :host {
      display: flex;
      gap: 8px;
      font-size: 13px;
      line-height: 1.6;
      color: var(--text-2);
      text-align: left;
    }
    img {
      flex: none;
      width: 18px;
      height: 18px;
      margin-top: 2px;
    }
  `,
})
export class PaySignComponent {
  readonly app = input.required<string>();
  /** The code lies in the phone's album; null while it is on the way there. */
  readonly saved = input.required<boolean | null>();
  protected readonly code = computed(() => {
    if (this.saved() === null) return '';
    return this.saved() ? '支付二维码已保存到相册，' : '请截取以上二维码并保存到相册，';
  });
}
