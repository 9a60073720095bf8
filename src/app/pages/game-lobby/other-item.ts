/*
 * Draws a casino platform's banner in one of three states: closed, without an account, or ready to
 * enter. It acts on nothing itself: the two buttons emit, and the parent opens the account or the
 * game.
 */
import { Component, input, output } from '@angular/core';
import type { LobbyPlatform } from '../../services/casino.provider';

/** A casino platform: its banner, and the way in. */
@Component({
  selector: 'other-item',
  template: `
    <img [src]="'assets/imgs/real-per/' + item().casinoCode + '.png'" alt="" width="351" height="128" />
    <b class="cut" [class.closed]="!item().enableStatus">{{ item().casinoName }}</b>
    @if (!item().enableStatus) {
      <div class="cover"><img src="assets/imgs/real-per/AG_N.png" alt="暂未开放" width="108" height="36" /></div>
    } @else if (!item().casinoStatus) {
      <button type="button" class="btn small" (click)="openGame.emit()">开通账户</button>
    } @else {
      <button type="button" class="btn small" (click)="enterGame.emit(item().casinoURL)">进入游戏</button>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      aspect-ratio: 351 / 128;
      border-radius: var(--r);
      overflow: hidden;
      background: var(--picture-dark);
      box-shadow: var(--shadow);
    }
    :host > img {
      width: 100%;
      height: 100%;
    }
    b {
      position: absolute;
      left: 16px;
      right: 120px;
      bottom: 18px;
      font-size: 16px;
      color: #fff;
      text-shadow: 0 1px 3px rgb(var(--shade) / 60%);
    }
    /* It stands on the cover. */
    .closed {
      z-index: 1;
      color: var(--text);
      text-shadow: none;
    }
    button {
      position: absolute !important;
      right: 12px;
      bottom: 12px;
    }
    .cover {
      position: absolute;
      inset: 0;
      display: grid;
      place-items: center;
      background: rgb(255 255 255 / 50%);
    }
  `,
})
export class OtherItemComponent {
  /**
   * enableStatus is asked first: a closed platform gets the cover and no button, even where an
   * account exists. With enableStatus 1, a casinoStatus of 0 offers 开通账户 and one of 1 offers 进入游戏.
   */
  readonly item = input.required<LobbyPlatform>();
  readonly openGame = output();
  /**
   * Carries the platform's casinoURL. OtherPage doesn't use it, as it passes the whole platform on
   * instead.
   */
  readonly enterGame = output<string>();
}
