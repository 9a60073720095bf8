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

it('can ask again as soon as it says that a session’s end has closed the dialog', async () => {
  const create = async () => {
    let closed = () => {};
    const closes = new Promise<void>((resolve) => (closed = resolve));
    // Ionic closes a dialog only when it has slid in.
    const dismiss = () => new Promise((resolve) => setTimeout(resolve)).then(closed);
    return Object.assign(document.createElement('div'), { present: async () => undefined, onWillDismiss: () => closes, dismiss });
  };
  TestBed.configureTestingModule({ providers: [{ provide: AlertController, useValue: { create } }] });
  const view = TestBed.inject(ViewProvider);
  const opening = view.show('版本更新提示', '', []);
  view.endSession();
  expect(await opening).toBeNull();
  expect(await view.show('版本更新提示', '', [])).not.toBeNull();
});
