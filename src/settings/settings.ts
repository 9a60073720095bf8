/** Set by the build: true for a build that runs on a developer's machine against the local platform. */
declare const LOCAL_BUILD: boolean;

const here = LOCAL_BUILD ? globalThis.location.origin : '';

export const environment = {
  production: true,
  /** Bodies, and the path parameters that name lotteries, travel compressed. */
  encrypt: true,
  /** Lists the server lines; in test mode it is the line itself. */
  baseDomainUrl: LOCAL_BUILD ? `${here}/api/domain` : 'https://lines.qorvane.example/api/domain',
  /** Every junior's first login password, before each got one of their own. */
  defaultJuniorPwd: 'q123456',
};

/** Members who log in with one of these are asked to change it. */
export const weakPasswords: readonly string[] = [environment.defaultJuniorPwd, 'a111111', '123456'];

export const AppIdentity = {
  appName: 'Qorvane',
  CLIENT_ID: 'qorvane-client',
  /** Stands in the name of each member's chat database. */
  DB_PREFIX: 'qorvane_',
  /** Used when the line list cannot be had. */
  DEFAULT_DOMAINS: LOCAL_BUILD ? [here] : ['https://line1.qorvane.example', 'https://line2.qorvane.example'],
};

/** Who stands behind the platform, for the page about it. */
export const operator = { name: '专业运营团队', seat: '海外', licensor: '注册地博彩监管机构', laboratory: '第三方检测机构' };

export const fingerprintSettings = { clientId: 'mwmikboxclo-rgog', clientSecret: 'quillbex' };

/** Lets the browser play the phone when the address asks for it. */
export const phoneInBrowser = LOCAL_BUILD;
