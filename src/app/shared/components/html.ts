import { Component, ElementRef, Injector, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { readAddress } from '../../core/nav/page-address';
import { mainPages, standAlone } from '../../core/nav/page-table';
import { getStoredDomain } from '../../core/stored-lines';
import { UtilProvider } from '../../core/util.provider';
import { SafeHtmlPipe } from '../pipes/safe-html';

/** Text that the platform's editors wrote. Whatever it says and however it is styled, it stays in its place. */
@Component({
  selector: 'cc-html',
  imports: [SafeHtmlPipe],
  template: '<div [innerHTML]="of() | safeHtml"></div>',
  host: { '(click)': 'follow($event)' },
  styles: `
    :host {
      display: block;
      contain: content;
      /* What is too wide is pulled. */
      overflow: auto hidden;
      line-height: 1.7;
      text-align: justify;
      overflow-wrap: anywhere;
    }
    div ::ng-deep {
      > :first-child {
        margin-top: 0;
      }
      > :last-child {
        margin-bottom: 0;
      }
      img {
        max-width: 100%;
        height: auto;
      }
      table {
        width: 100%;
        border-collapse: collapse;
        text-align: center;
      }
      th,
      td {
        padding: 6px;
        border: 1px solid var(--line);
      }
    }
  `,
})
export class HtmlComponent {
  readonly of = input<string | null>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly store = inject(Store);

  /** A browser opens links beside the app by itself. Phones may open them in its place, and have no address for a page of ours. */
  protected follow(event: Event): void {
    const link = (event.target as Element).closest('a');
    const util = this.injector.get(UtilProvider);
    if (!link?.href || !util.isNative()) return;
    event.preventDefault();
    const address = link.getAttribute('href')!.trim();
    const own = address.startsWith('#') && readAddress(address);
    // The server's own pages are written without its name.
    if (!own) return util.toBrowser(new URL(address, getStoredDomain() ?? location.href).href);
    if (this.host.closest('ion-modal')) this.store.dispatch(AppActions.ModalDismiss());
    const { page, params } = own;
    // From a login page no way leads back for who is logged in.
    const lone = mainPages.includes(page) ? { page, params } : { page: mainPages[0] };
    this.store.dispatch(standAlone.includes(page) ? AppActions.NavSetPages([lone]) : AppActions.NavPush({ page, param: params }));
  }
}
