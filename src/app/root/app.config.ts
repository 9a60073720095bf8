/*
 * Builds the list of providers from the two values known only at the start, the phone and the
 * credentials. It sets up Ionic, HTTP, the store and the effects, and replaces two of NgRx's own
 * services. The effects themselves are not named here: the root component hands them to
 * EffectsStarter once their code is loaded.
 */
import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi, withXsrfConfiguration } from '@angular/common/http';
import { ApplicationConfig, inject } from '@angular/core';
import { Actions, provideEffects } from '@ngrx/effects';
import { ActionsSubject, provideStore } from '@ngrx/store';
import { AnnouncedActions } from '../core/before-change';
import { PAGE_LOADERS } from '../core/nav/page-code';
import { CREDENTIALS } from '../core/token.provider';
import type { Credentials } from '../device/device';
import { PHONE, Phone } from '../device/phone';
import { EffectsStarter } from './effects-starter';
import { AuthorizationInterceptor } from './http/authorization.interceptor';
import { BaseUrlInterceptor } from './http/base-url.interceptor';
import { CompressionInterceptor } from './http/compression.interceptor';
import { LostAnswersInterceptor } from './http/lost-answers.interceptor';
import { provideIonic } from './ionic';
import { pageLoaders } from './nav/page-loaders';
import { SlidePageTransition } from './nav/slide-page-transition';
import { rememberedState, rootReducers } from './store/reducers';

/** Everything that exists once for the whole app. Services not named here create themselves when first asked for. */
export function appConfig(phone: Phone | null, credentials: Credentials): ApplicationConfig {
  // Order matters in this list, since for a token provided twice the later entry wins:
  // AnnouncedActions has to follow provideStore, and the Actions factory has to follow
  // provideEffects, or NgRx's own would stay in use. The interceptors are multi providers, so they
  // add up instead, and withInterceptorsFromDi makes the HTTP client look for them. Answers pass
  // them in reverse, from LostAnswersInterceptor back to BaseUrlInterceptor.
  return {
    providers: [
      { provide: PHONE, useValue: phone },
      { provide: CREDENTIALS, useValue: credentials },
      { provide: PAGE_LOADERS, useValue: pageLoaders },
      provideIonic({
        mode: 'ios',
        backButtonText: '',
        swipeBackEnabled: false,
        useSetInputAPI: true,
        navAnimation: SlidePageTransition,
      }),
      provideHttpClient(withXsrfConfiguration({ cookieName: 'XSRF-TOKEN', headerName: 'X-XSRF-TOKEN' }), withInterceptorsFromDi()),
      // A request passes them in this order.
      { provide: HTTP_INTERCEPTORS, useClass: BaseUrlInterceptor, multi: true },
      { provide: HTTP_INTERCEPTORS, useClass: AuthorizationInterceptor, multi: true },
      { provide: HTTP_INTERCEPTORS, useClass: CompressionInterceptor, multi: true },
      { provide: HTTP_INTERCEPTORS, useClass: LostAnswersInterceptor, multi: true },
      provideStore(rootReducers, {
        initialState: rememberedState,
        // Actions carry functions and errors.
        runtimeChecks: { strictActionImmutability: false },
      }),
      { provide: ActionsSubject, useClass: AnnouncedActions },
      provideEffects(),
      { provide: Actions, useFactory: () => inject(EffectsStarter).actions },
    ],
  };
}
