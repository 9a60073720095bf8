/*
 * Shows the next issue with its countdown beside the projected content, and offers a switch
 * between two ways to play. The switch only emits the type of the pressed button; which one is lit
 * follows the type input, so the parent must hand the new value back. The countdown gets its time
 * from its own events and learns here only whether that time belongs to this lottery.
 */
import { Component, input, output } from '@angular/core';
import { NewGameIssueTimeComponent } from './new-game-issue-time';

/**
 * The const assertion keeps type as the literals 1 and 2, which lets the template pass it to the 1
 * | 2 of changeType.
 */
const kinds = [
  { type: 1, name: '官方玩法' },
  { type: 2, name: '筹码玩法' },
] as const;

/** What was drawn last, which the page puts in, and what is drawn next. Lotteries with both ways to play have a switch. */
@Component({
  selector: 'new-game-time',
  imports: [NewGameIssueTimeComponent],
  template: `
    <div class="issue">
      <div class="grow"><ng-content /></div>
      <div class="next">
        <div class="s muted" [style.visibility]="nextIssue() ? null : 'hidden'">
          距离<b>{{ nextIssue()?.issueNO }}</b
          >期开奖:
        </div>
        <new-game-issue-time [isOwn]="isOwnTime()" />
      </div>
    </div>
    @if (both()) {
      <div class="kinds">
        @for (kind of kinds; track kind.type) {
          <button
            type="button"
            [class.on]="kind.type === type()"
            [attr.aria-pressed]="kind.type === type()"
            (click)="changeType.emit(kind.type)"
          >
            {{ kind.name }}
          </button>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      padding: 0 12px;
    }
    /* Where both issues don't fit into one line, the next one and its time go below. */
    .issue {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0 8px;
      min-height: 70px;
      padding-block: 8px;
    }
    .grow {
      flex: 1000 0 auto;
    }
    .next {
      display: flex;
      flex: 1 0 min-content;
      flex-wrap: wrap;
      align-items: center;
      justify-content: flex-end;
      gap: 0 8px;
    }
    .next .muted {
      font-size: min(12px, 3.1vw);
      white-space: nowrap;
    }
    .next b {
      margin: 0 2px;
      color: var(--brand-text);
    }
    .kinds {
      display: grid;
      grid-template-columns: 1fr 1fr;
      margin-bottom: 8px;
      padding: 2px;
      border-radius: var(--r-s);
      background: var(--quiet);
    }
    .kinds button {
      height: 32px;
      border-radius: 6px;
      font-size: 13px;
      color: var(--text-2);
    }
    .kinds .on {
      font-weight: 600;
      color: var(--brand-text);
      background: var(--card);
      box-shadow: var(--shadow);
    }
  `,
})
export class NewGameTimeComponent {
  /**
   * While it is missing, the line is made invisible but not removed, so it keeps its height.
   */
  readonly nextIssue = input<{ issueNO: string } | null>();
  /**
   * While false, the countdown shows empty boxes and starts no sound.
   */
  readonly isOwnTime = input(true);
  /** The way to play that is shown: 1 is official play, 2 chip play. */
  readonly type = input<number>();
  /** The lottery can be played in either way. */
  readonly both = input(false);
  /**
   * Pressing the lit button emits as well, so the parent can receive the type it already has.
   */
  readonly changeType = output<1 | 2>();

  /**
   * Templates reach members of the class, not constants of the module.
   */
  protected readonly kinds = kinds;
}
