import { Component } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { IonApp, IonNav, provideIonicAngular } from '@ionic/angular';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';

/** The least that this stack can start: what the real app's start is compared with. */
@Component({ selector: 'hello-page', template: '<button>登录</button>' })
class HelloPage {}

@Component({ selector: 'app-root', imports: [IonApp, IonNav], template: '<ion-app><ion-nav [root]="page" /></ion-app>' })
class EmptyRoot {
  protected readonly page = HelloPage;
}

void bootstrapApplication(EmptyRoot, { providers: [provideIonicAngular({ mode: 'ios' }), provideStore({}), provideEffects()] });
