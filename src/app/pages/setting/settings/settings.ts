/*
 * Gathers the member's switches, the links to the security pages, the update check, the change of
 * environment and the logout. State comes in as store signals and nearly everything goes out as
 * actions; only the update check calls a service directly. Changing the environment and logging
 * out share one confirmation step, while switches act at once.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { AppActions, notOpenYet } from '../../../core/app-actions';
import { dispatches } from '../../../core/dispatches';
import { securityMenu } from '../../../core/menu-tables';
import type { PageName } from '../../../core/nav/page-table';
import { DomainMode } from '../../../core/stored-lines';
import { ViewProvider } from '../../../core/view.provider';
import { VersionProvider } from '../../../services/version.provider';
import { IconComponent } from '../../../shared/components/icon';
import { PageComponent } from '../../../shared/components/page';
import { ToggleComponent } from '../../../shared/components/toggle';
import { NativeOnlyDirective } from '../../../shared/directives/build-only';
import { DebounceClickDirective } from '../../../shared/directives/debounce-click';
import { DomainActions } from '../../../store/domain-health/actions';
import { LoginActions } from '../../../store/login/actions';
import { getDomainHealthMode, getSettingState, getUserInfoGaSwitch, getUserInfoTest } from '../../../store/selectors';
import { SettingActions } from '../../../store/setting/actions';
import { UserInfoActions } from '../../../store/user-info/actions';
import { knownUser } from '../../../store/user-info/known-user';

@Component({
  selector: 'page-settings',
  imports: [DebounceClickDirective, IconComponent, NativeOnlyDirective, PageComponent, ToggleComponent],
  templateUrl: './settings.html',
  styleUrl: './settings.scss',
})
export class SettingsPage {
  private readonly store = inject(Store);
  private readonly version = inject(VersionProvider);
  private readonly view = inject(ViewProvider);

  protected readonly settingPages = securityMenu;
  protected readonly setting = this.store.selectSignal(getSettingState);
  /**
   * Undefined until the user is known. The GA and test values below come from the same user info,
   * so they mean little before that.
   */
  protected readonly known = toSignal(knownUser());
  protected readonly gaSwitch = this.store.selectSignal(getUserInfoGaSwitch);
  protected readonly test = this.store.selectSignal(getUserInfoTest);
  protected readonly mode = this.store.selectSignal(getDomainHealthMode);
  /**
   * Held in a field because a template can't reach an imported enum by itself.
   */
  protected readonly modes = DomainMode;

  protected readonly handelToggleSound = dispatches(SettingActions.ToggleSound);
  protected readonly handelToggleFastOrder = dispatches(SettingActions.ToggleFastOrder);
  protected readonly handelToggleAutoLogin = dispatches(SettingActions.ToggleAutoLogin);
  protected readonly handelToggleShowSuspension = dispatches(SettingActions.ToggleShowSuspension);
  /**
   * Unlike the four above, this one goes to the user info and not to the local settings.
   */
  protected readonly handelToggleGa = dispatches(UserInfoActions.UpdateGaSwitch);

  /**
   * Menu entries without a page are allowed: they dispatch the notOpenYet action and leave the
   * member where they are.
   */
  protected handelToPage(page?: PageName): void {
    this.store.dispatch(page ? AppActions.NavPush({ page }) : notOpenYet());
  }

  protected handelDetectUpgrade(): void {
    // The result isn't awaited, so the page stays usable while the check runs.
    void this.version.detectUpgrade(true);
  }

  /**
   * The action is created inside the callback, so opening the dialog alone changes nothing in the
   * store.
   */
  protected handelToTestMode(): void {
    this.confirm('您确定要切换到测试环境？', () => this.store.dispatch(DomainActions.ToTestMode()));
  }

  protected handelToRealMode(): void {
    this.confirm('您确定要切换到正式环境？', () => this.store.dispatch(DomainActions.ToRealMode()));
  }

  protected handelLogout(): void {
    this.confirm('确定要退出此账号？', () => this.store.dispatch(LoginActions.Logout()));
  }

  /**
   * Common path of the actions that need a yes first. It returns at once: callers must put
   * everything that depends on the answer into go, not after the call.
   */
  private confirm(question: string, go: () => void): void {
    void this.view.createConfirm('提示', question, go);
  }
}
