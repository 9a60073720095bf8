import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Type, reflectComponentType } from '@angular/core';
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideEffects } from '@ngrx/effects';
import { type Action, Store, provideStore } from '@ngrx/store';
import { removePage } from '../../core/nav/page-life';
import { PageStack } from '../../core/nav/page-stack';
import type { PageName } from '../../core/nav/page-table';
import { CREDENTIALS } from '../../core/token.provider';
import { CasionListActions } from '../../store/casion-list/actions';
import { offered } from '../../store/deposit/testing/offered';
import { EventSignDetailActions } from '../../store/event-sign-detail/actions';
import { MailNewActions } from '../../store/mail-new/actions';
import { OpenCodeDetailActions } from '../../store/open-code-detail/actions';
import * as slices from '../../store/reducers';
import { UnlockActions } from '../../store/unlock/actions';
import { provideIonic } from '../ionic';
import { pageLoaders } from './page-loaders';

const read = (file: string) => (existsSync(file) ? readFileSync(file, 'utf8') : '');

/** Whether a page or one of its parts has something to fill in. Lists have one frame for all, which clears them. */
function isForm(file: string, seen = new Set<string>()): boolean {
  if (seen.has(file) || !/pages|components\/(?!list-)/.test(file)) return false;
  seen.add(file);
  const source = read(`${file}.ts`);
  if (/<(input|textarea|cc-select|cc-tab-status)\b/.test(source + read(`${file}.html`))) return true;
  return [...source.matchAll(/from '(\..+)'/g)].some(([, part]) => isForm(join(file, '..', part), seen));
}

/**
 * A chase keeps its plan, and the login what was typed. A bet belongs to its game, or to the order that is
 * bet again. What is written in a mail that came can't be changed.
 */
const others = ['AddOrderAgainPage', 'AddOrderPage', 'BettingPage', 'LoginPage', 'MailDetailPage'];

/** What else a page must not show of the last one. */
const arrived: Partial<Record<PageName, Action>> = {
  CasionListPage: CasionListActions.LoadSuccess({ casionList: [{ gameName: 'seven', enableStatus: 1 }] } as never),
  EventSignDetailPage: EventSignDetailActions.LoadSuccess({ betAmount: 'seven' } as never),
  OpenCodeDetailPage: OpenCodeDetailActions.LoadSuccess({ lotteryName: 'seven', openCodeDetail: [] } as never),
  MailNewPage: MailNewActions.ChangeRecipient(['seven']),
  VerifyPage: UnlockActions.UnlockFail('seven'),
};

/** By their components: all kinds of contracts have the same two. */
const pages = new Map<string, PageName>();
const loaders = read('src/app/root/nav/page-loaders.ts').matchAll(/(\w+): \(\) =>\s*import\('(.+)'\)\.then\(\s*\(m\) => m\.(\w+)/g);
for (const [, name, file, component] of loaders) {
  if (name in arrived || (!others.includes(name) && isForm(join('src/app/root/nav', file)))) pages.set(component, name as PageName);
}

const params: Record<string, unknown> = {
  arg: offered.arg,
  contractType: 21,
  userName: 'anan',
};
const initialState: object = {
  userInfo: { userName: 'demo', userType: 1, cashPwdStatus: 0 },
  // The first card is chosen by itself.
  withdraw: { cardOptions: [], memberCardID: 7 },
  payList: { payTypeGroups: offered.list.payload },
};

beforeEach(() => {
  vi.stubGlobal('IntersectionObserver', ResizeObserver);
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }, { initialState }),
      provideEffects(),
      provideIonic({ useSetInputAPI: true }),
      { provide: CREDENTIALS, useValue: { entries: {} } },
      { provide: HttpClient, useValue: {} },
    ],
  });
});

afterEach(() => vi.unstubAllGlobals());

it.each(Object.keys(pageLoaders) as PageName[])('as a tab, %s can be left before it has been drawn and knows its inputs', async (name) => {
  removePage(TestBed.createComponent((await pageLoaders[name]!()) as Type<unknown>).nativeElement);
});

it.each([...pages.values()])('%s forgets what was filled in when it is left', async (name) => {
  const page = (await pageLoaders[name]!()) as Type<unknown>;
  const inputs = reflectComponentType(page)!.inputs.filter(({ propName }) => propName in params);
  TestBed.inject(PageStack).pages = [{ page: name }];

  /** Opens the page, fills in whatever stands under each of its tabs, and leaves. Tells what it had found. */
  function visit() {
    const fixture = TestBed.createComponent(page);
    for (const { propName } of inputs) fixture.componentRef.setInput(propName, params[propName]);
    const all = (css: string) => {
      fixture.detectChanges();
      return fixture.debugElement.queryAll(By.css(css));
    };
    const [, ...tabs] = all('[role=tab], [role=radio]');
    const looks: string[] = [];
    const fields = [undefined, ...tabs].flatMap((tab) => {
      tab?.nativeElement.click();
      fixture.detectChanges();
      looks.push(fixture.nativeElement.innerHTML);
      return all('input, textarea, cc-select').map((field) => {
        const { componentInstance: select, name, nativeElement: input } = field;
        const value = name === 'cc-select' ? select.value() : input.value;
        input.value = '7';
        if (name === 'cc-select') field.triggerEventHandler('choose', 7);
        else input.dispatchEvent(new Event('input'));
        return value;
      });
    });
    if (arrived[name]) TestBed.inject(Store).dispatch(arrived[name]);
    removePage(fixture.nativeElement);
    return { looks, fields, tabs: tabs.length };
  }

  const found = visit();
  expect(found.tabs || found.fields.length || arrived[name], 'it needs more to show its fields').toBeTruthy();
  expect(visit()).toEqual(found);
});
