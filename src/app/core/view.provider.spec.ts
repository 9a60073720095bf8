import { TestBed } from '@angular/core/testing';
import { AlertController } from '@ionic/angular/alert-controller';
import { ViewProvider } from './view.provider';

it('what can’t be read again stays, though the member goes back just as it opens', async () => {
  const alert = document.createElement('ion-alert');
  Object.assign(alert, {
    present: async () => document.body.append(alert),
    dismiss: async () => alert.remove(),
    onWillDismiss: () => new Promise(() => undefined),
  });
  TestBed.configureTestingModule({ providers: [{ provide: AlertController, useValue: { create: async () => alert } }] });
  const view = TestBed.inject(ViewProvider);
  void view.createCopyTwo('开户成功', 'anan&a123456&https://a');
  expect([await view.closeTop(), alert.isConnected]).toEqual([true, true]);
  alert.remove();
});
