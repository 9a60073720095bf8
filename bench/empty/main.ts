/*
 * Starts an Angular app with Ionic, an HTTP client and an NgRx store without state or effects, and
 * shows one page with a button. EmptyRoot hands HelloPage to ion-nav, and HelloPage makes a toast
 * on a click. The button's text 登录 matters: the start benchmark waits for a button with just this
 * text before it takes the time.
 */
import { provideHttpClient } from '@angular/common/http';
import { Component, inject } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { IonApp, IonContent, IonHeader, IonNav, IonTitle, IonToolbar, ToastController, provideIonicAngular } from '@ionic/angular';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';

/** The least that this stack can start: what the real app's start is compared with. */
@Component({
  selector: 'hello-page',
  imports: [IonContent, IonHeader, IonTitle, IonToolbar],
  template: `
    <ion-header>
      <ion-toolbar><ion-title>Hello</ion-title></ion-toolbar>
    </ion-header>
    <ion-content><button (click)="toasts.create({ message: 'Hello', duration: 2000 })">登录</button></ion-content>
  `,
})
class HelloPage {
  protected readonly toasts = inject(ToastController);
}

@Component({ selector: 'app-root', imports: [IonApp, IonNav], template: '<ion-app><ion-nav [root]="page" /></ion-app>' })
class EmptyRoot {
  protected readonly page = HelloPage;
}

void bootstrapApplication(EmptyRoot, {
  providers: [provideIonicAngular({ mode: 'ios' }), provideHttpClient(), provideStore({}), provideEffects()],
});
