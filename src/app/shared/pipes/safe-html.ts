import { Pipe, PipeTransform, inject } from '@angular/core';
import { DomSanitizer, SafeHtml } from '@angular/platform-browser';
import DOMPurify, { type Config } from 'dompurify';
import { readAddress } from '../../core/nav/page-address';

const textOnly: Config = {
  USE_PROFILES: { html: true },
  FORBID_TAGS: ['style', 'form', 'input', 'select', 'textarea', 'button'],
  // The app and the browser find their own parts by these.
  FORBID_ATTR: ['id', 'name', 'class', 'role', 'slot', 'for', 'tabindex', 'popover'],
  ALLOW_ARIA_ATTR: false,
  ALLOW_DATA_ATTR: false,
};

// A link opens beside the app instead of replacing it. One like "#", which names no page, would open the app itself there.
DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  const address = element.getAttribute('href')?.trim();
  if (address === undefined) return;
  if (/^(#|$)/.test(address) && !readAddress(address)) return element.removeAttribute('href');
  element.setAttribute('target', '_blank');
  element.setAttribute('rel', 'noopener');
});

/** Server HTML with nothing but text, pictures and their looks: notices are written with styles. `cc-html` keeps it in its place. */
@Pipe({ name: 'safeHtml' })
export class SafeHtmlPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(html: string | null | undefined): SafeHtml {
    return this.sanitizer.bypassSecurityTrustHtml(DOMPurify.sanitize(html ?? '', textOnly));
  }
}
