let view: HTMLElement | null = null;

/** What a phone opens inside the app lies over it until it is closed. */
export function openView(url: string, closeCaption = '关闭'): void {
  closeView();
  view = document.createElement('div');
  view.style.cssText = 'position: fixed; inset: 0; z-index: 100001; display: flex; flex-direction: column; background: #fff;';
  const close = document.createElement('button');
  close.type = 'button';
  close.textContent = closeCaption;
  close.style.cssText = 'height: 44px; padding: 0 16px; text-align: left; font-size: 16px; background: #f2f3f5;';
  close.addEventListener('click', closeView);
  const page = document.createElement('iframe');
  page.src = url;
  page.style.cssText = 'flex: 1; border: 0;';
  view.append(close, page);
  document.documentElement.append(view);
}

/** False when there is none. */
export function closeView(): boolean {
  const open = view !== null;
  view?.remove();
  view = null;
  return open;
}
