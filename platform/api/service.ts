import { Content, refuse, unreadAnswer, type Call, type Routes } from './call.ts';

/** What the operator offers to everybody: help, downloads and new versions of the app. */
export const service: Routes = {
  'GET app/health': { anyone: unreadAnswer },
  'GET app/merchant': { anyone: () => ({ name: 'Qorvane' }) },
  'GET app/merchant/cs': { anyone: ({ origin }) => `${origin}/outside/service` },
  'GET app/download/info': { anyone: ({ origin }) => ({ android: `${origin}/outside/android`, iphone: '' }) },
  'GET update/app/info/:platform/:version': { anyone: newerVersion },
  'GET outside/:page': { anyone: outsidePage },
};

/** The newest version of the installed app. */
export const release = () => ({ version: '1.0.0' });

function newerVersion({ world, origin, params }: Call): string {
  const newer = world.state(release).version.localeCompare(params.version, undefined, { numeric: true }) > 0;
  return newer ? `${origin}/outside/${params.platform}` : refuse('已是最新版本！');
}

/** Pages of others, to which the app sends its members' browser. */
const outsidePages: Record<string, string> = {
  service: '在线客服',
  authenticator: '下载谷歌验证器',
  android: '下载安卓版',
  iphone: '下载苹果版',
  casino: '游戏平台',
  vr: 'VR彩票',
  transaction: '链上交易查询',
};

function outsidePage({ params }: Call): Content {
  const title = outsidePages[params.page] ?? '外部页面';
  return new Content(
    'text/html',
    `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
<body style="font:16px/1.6 sans-serif;text-align:center;padding:20vh 24px"><h1>${title}</h1><p>本页代替应用之外的网站，仅用于本机测试。</p></body></html>`,
  );
}
