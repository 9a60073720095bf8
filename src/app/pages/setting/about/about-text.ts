/*
 * Renders a titled page of indented paragraphs whose pieces alternate between plain and bold.
 * Callers hand over plain strings and no markup: the position of a piece alone decides its weight.
 * The numbering helper builds on that rule to turn bare clauses into paragraphs with a bold
 * number.
 */
import { Component, input } from '@angular/core';
import { PageComponent } from '../../../shared/components/page';

/** A paragraph in pieces: every second one is bold. */
export type Paragraph = readonly string[];

/** One of the operator's own texts. */
@Component({
  selector: 'about-text',
  imports: [PageComponent],
  template: `
    <cc-page [title]="title()">
      <div class="stack">
        <article class="card">
          @for (paragraph of paragraphs(); track $index) {
            <p>
              <span class="indent">{{ ' '.repeat(indent()) }}</span>
              @for (piece of paragraph; track $index) {
                @if ($odd) {
                  <b>{{ piece }}</b>
                } @else {
                  <span>{{ piece }}</span>
                }
              }
            </p>
          }
        </article>
      </div>
    </cc-page>
  `,
  host: { '[attr.title]': 'null' },
  styles: `
    :host {
      display: contents;
    }
    article {
      line-height: 1.7;
      text-align: justify;
    }
    p:first-child {
      margin-top: 0;
    }
    p:last-child {
      margin-bottom: 0;
    }
    /* Justified lines would stretch it, each by another width. */
    .indent {
      display: inline-block;
    }
  `,
})
export class AboutTextComponent {
  /**
   * A page writes the title as a plain attribute, which would also stay on the host element as a
   * browser tooltip, so the host binding to null removes it.
   */
  readonly title = input.required<string>();
  readonly paragraphs = input.required<readonly Paragraph[]>();
  /** No-break spaces before each paragraph. */
  readonly indent = input(5);
}

/**
 * The empty first piece takes the plain slot, so the number lands on the bold one: the first
 * clause gives '', '1.' and the clause behind two no-break spaces.
 */
export const numbered = (clauses: readonly string[]): Paragraph[] =>
  clauses.map((clause, index) => ['', `${index + 1}.`, `\u00a0\u00a0${clause}`]);
