/*
 * Two structural directives that decide once, while they are constructed, whether their template
 * is drawn; the answer isn't asked for again later.
 */
import { Directive, TemplateRef, ViewContainerRef, inject } from '@angular/core';
import { UtilProvider } from '../../core/util.provider';

/**
 * Calls `inject`, so it has to run inside a directive's constructor.
 */
function showIf(shown: (native: boolean) => boolean): void {
  const view = inject(ViewContainerRef);
  if (shown(inject(UtilProvider).isNative())) view.createEmbeddedView(inject(TemplateRef));
}

/** `*webOnly`: content of the web build. */
@Directive({ selector: '[webOnly]' })
export class WebOnlyDirective {
  constructor() {
    showIf((native) => !native);
  }
}

/** `*nativeOnly`: content of the installed app. */
@Directive({ selector: '[nativeOnly]' })
export class NativeOnlyDirective {
  constructor() {
    showIf((native) => native);
  }
}
