import { Component } from '@angular/core';
import { PageComponent } from '../../../shared/components/page';

/** The promotion for deposits by online banking. */
@Component({
  selector: 'page-rechange',
  imports: [PageComponent],
  template: `
    <cc-page title="网银充值送">
      <img class="full" src="assets/imgs/banner-detail/recharge_bg.png" alt="网银充值送" width="780" height="1688" />
    </cc-page>
  `,
})
export class RechangePage {}
