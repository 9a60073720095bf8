import { AppIdentity } from '../../settings/settings';

/** The title of a browser's window or tab: the page, and whose it is. */
export function nameWindow(page: string): void {
  const { appName } = AppIdentity;
  document.title = !page || page === appName ? appName : `${page} - ${appName}`;
}
