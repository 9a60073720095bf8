import { TestBed } from '@angular/core/testing';
import { AlertController } from '@ionic/angular/alert-controller';
import { LoadingOverlay } from './loading-overlay';
import { ViewProvider } from './view.provider';

it('what can’t be read again is marked before the way back, which waits for each window to open, could close it', async () => {
  const alert = Object.assign(document.createElement('div'), {
    present: async () => undefined,
    onWillDismiss: () => new Promise(() => undefined),
  });
  TestBed.configureTestingModule({ providers: [{ provide: AlertController, useValue: { create: async () => alert } }] });
  void TestBed.inject(ViewProvider).createCopyTwo('开户成功', 'anan&a123456&https://a');
  await TestBed.inject(LoadingOverlay).opened;
  expect(alert.dataset).toHaveProperty('shownOnce');
});
