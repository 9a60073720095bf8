import { Component } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { IonApp, provideIonicAngular } from '@ionic/angular';
@Component({ selector: 'app-root', imports: [IonApp], template: '<ion-app>hello</ion-app>' })
class Root {}
bootstrapApplication(Root, { providers: [provideIonicAngular({ mode: 'ios', useSetInputAPI: true })] });
