import { Component, ElementRef, effect, inject, input, output, viewChild } from '@angular/core';
import { Store } from '@ngrx/store';
import { showPrompt } from '../../core/app-actions';
import { GameEditMode } from '../../store/game-group/actions';
import { IconComponent } from './icon';
import { PageComponent } from './page';

export interface PickerGroup {
  id: string;
  name: string;
  plays: readonly { id: string; name: string; isChecked: boolean }[];
}

/** A page on which a member puts a menu of plays together: the chosen ones, and below them all there are, by groups. */
@Component({
  selector: 'cc-play-picker',
  imports: [IconComponent, PageComponent],
  templateUrl: './play-picker.html',
  styleUrl: './play-picker.scss',
  host: { '[attr.title]': 'null' },
})
export class PlayPickerComponent {
  readonly title = input('');
  readonly chosen = input<readonly { gameID: string; gameName: string }[]>([]);
  /** How many of them stand in a row. */
  readonly columns = input(3);
  /** What a tap on a chosen play does. */
  readonly mode = input(GameEditMode.ADD);
  /** What a tap on another play does. */
  readonly catalogMode = input(GameEditMode.ADD);
  readonly groups = input<readonly PickerGroup[]>([]);
  readonly activeGroupID = input<string | null>(null);
  readonly updateMode = output<GameEditMode>();
  readonly removeGame = output<string>();
  readonly addGameID = output<string>();
  readonly updateGameGroupID = output<string>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly store = inject(Store);
  private readonly page = viewChild.required(PageComponent);
  protected readonly GameEditMode = GameEditMode;

  constructor() {
    let shown: string | null = null;
    effect(() => {
      const groupID = this.activeGroupID();
      if (shown !== null && groupID !== null && groupID !== shown) this.scrollTo(groupID);
      shown = groupID;
    });
  }

  protected tapped(gameID: string): void {
    if (this.mode() !== GameEditMode.DELETE) return;
    if (this.chosen().length > 1) this.removeGame.emit(gameID);
    else this.store.dispatch(showPrompt('至少保留一种玩法!'));
  }

  private scrollTo(groupID: string): void {
    const title = this.host.querySelector<HTMLElement>(`#${CSS.escape(groupID)}`);
    if (title) void this.page().content().scrollToPoint(null, title.parentElement!.offsetTop, 300);
  }
}
