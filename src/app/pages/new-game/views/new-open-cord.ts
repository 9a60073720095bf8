import { Component, DestroyRef, computed, effect, inject, input, output, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { timer } from 'rxjs';
import { familyOf } from '../../../rules/families';
import { DrawnCodesComponent } from '../../../shared/components/drawn-codes';

/** What a new draw takes to roll into its place. */
const ROLL = 1500;

/** The last draw of the lottery. The first one stands there at once, every later one rolls in like the drums of a counter. */
@Component({
  selector: 'new-open-cord',
  imports: [DrawnCodesComponent],
  templateUrl: './new-open-cord.html',
  styleUrl: './new-open-cord.scss',
  host: { '[style.--codes]': 'places()' },
})
export class NewOpenCordComponent {
  readonly lotteryGroupID = input<string>('');
  readonly issueNO = input<string | null>(null);
  readonly codes = input<{ codes: string[]; _status?: number }>({ codes: [] });
  /** A tap asks for the recent draws. */
  readonly showOpenCodes = output();

  private readonly destroyed = inject(DestroyRef);
  private readonly _issueNOShow = signal(false);
  private readonly _isInit = signal(false);
  /** What stood there before. */
  protected readonly _issueNOB = signal('');
  private readonly _isCodesB = signal<string[]>([]);

  /** The signs of a sum take room, too. */
  protected readonly places = computed(() => this.codes().codes.length * (familyOf(this.lotteryGroupID()).look === 'sum' ? 1.4 : 1) || 1);
  protected readonly rolls = computed(() => this._issueNOShow() && this._isInit());
  protected readonly draw = computed(() => this.drawOf(this.codes().codes));
  protected readonly drawB = computed(() => this.drawOf(this._isCodesB()));

  constructor() {
    effect(() => {
      const issueNO = this.issueNO();
      if (issueNO) untracked(() => this.roll(issueNO));
    });
    effect(() => {
      const { codes } = this.codes();
      this.later(() => this._isCodesB.set(codes));
    });
  }

  /** One that is running goes on, and ends when it would have. */
  private roll(issueNO: string): void {
    this._issueNOShow.set(true);
    this.later(() => {
      this._issueNOB.set(issueNO);
      this._issueNOShow.set(false);
      this._isInit.set(true);
    });
  }

  private drawOf(codes: string[]) {
    return { lotteryGroupID: this.lotteryGroupID(), codes, codeStatus: this.codes()._status };
  }

  private later(act: () => void): void {
    timer(ROLL).pipe(takeUntilDestroyed(this.destroyed)).subscribe(act);
  }
}
