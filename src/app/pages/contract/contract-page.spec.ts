/*
 * Runs the contract page against the real store reducers, with UtilProvider replaced. The first
 * test feeds rows in by actions and looks at the sums and the pay button. The others add the real
 * contract effects on top of a fake HttpClient, whose answers each test can change, to see what is
 * asked for and who gets signed or paid while data is still on its way.
 */
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { NEVER, type Observable, of } from 'rxjs';
import { PageStack } from '../../core/nav/page-stack';
import { UtilProvider } from '../../core/util.provider';
import { ContractActions } from '../../store/contract/actions';
import { ContractEffects } from '../../store/contract/effects';
import * as reducers from '../../store/reducers';
import { ContractPage } from './contract-page';

it('tells what comes in and goes out, and pays by another button when the amount is another one', () => {
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideStore({ ...reducers }),
      provideEffects(),
      { provide: UtilProvider, useValue: { isNative: () => false } },
    ],
  });
  const store = TestBed.inject(Store);
  TestBed.inject(PageStack).pages = [{ page: 'MoonDividendPage' }];
  const fixture = TestBed.createComponent(ContractPage);
  fixture.componentRef.setInput('contractType', 21);
  fixture.detectChanges();
  store.dispatch(ContractActions.ChangeSegment(2));
  const contractSummary = { contractAmount: 9.5, juniorContractAmount: 4, overJuniorContractAmount: 3, notJuniorContractCount: 2 } as never;
  // The same junior arrives three times, as a new object each time, with the amounts 263.4, 263.4
  // and 0. The button found after each arrival is kept, so that the elements themselves can be
  // compared.
  const [lottery, same, casino] = [263.4, 263.4, 0].map((contractAmount) => {
    const row = { userName: 'anan', createTime: '2026-12-01', contractAmount, contractStatus: 0 };
    store.dispatch(ContractActions.LoadContractHistSuccess({ contractHist: [row as never], totalPage: 1, contractSummary }));
    fixture.detectChanges();
    return (fixture.nativeElement as HTMLElement).querySelector('.pay');
  });
  const sums = (fixture.nativeElement as HTMLElement).querySelector('.sums')!.textContent;
  expect(sums.match(/[\d.]+/g)).toEqual(['9.50', '4.00', '3.00', '2']);
  // An unchanged amount must keep the very same element, and a changed one must not: a tap aimed
  // at the old amount then cannot land on a button that has quietly taken on a new one.
  expect([lottery !== null, same === lottery, casino === lottery]).toEqual([true, true, false]);
});

describe('with requests', () => {
  // The first pattern that fits decides: game types, then a list with one unsigned junior, and for
  // any other address a status of 1. That status stands for the agent's own contract, without
  // which no junior could be offered one.
  const there = (url: string) =>
    /type/.test(url) ? [{ name: '彩票', value: 'LOTTERY' }] : /list/.test(url) ? [{ userName: 'anan', contractStatus: 0 }] : { status: 1 };
  const util = { isNative: () => false, doCheckNetwork: () => true, startLoading: () => () => null, scrollToTop: () => null };
  let answer: (url: string, body?: object) => Observable<object>;
  let store: Store;
  let page: HTMLElement;
  let buttons: () => NodeListOf<HTMLButtonElement>;

  beforeEach(() => {
    answer = (url) => of({ success: true, items: there(url) });
    // Looks up `answer` at each request, so a test can assign another one after the page has been
    // set up.
    const ask = (url: string, body?: object) => answer(url, body);
    TestBed.configureTestingModule({
      providers: [
        provideIonicAngular(),
        provideStore({ ...reducers }),
        provideEffects(ContractEffects),
        { provide: UtilProvider, useValue: { ...util, scrollToComplete: () => null } },
        { provide: HttpClient, useValue: { get: ask, post: ask } },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(PageStack).pages = [{ page: 'DailyDividendPage' }];
    const fixture = TestBed.createComponent(ContractPage);
    fixture.componentRef.setInput('contractType', 1);
    page = fixture.nativeElement;
    // Draws first and then queries, so the result matches the state of the store. The returned
    // list does not follow later drawings: a button taken from it stays the element it was.
    buttons = () => {
      fixture.detectChanges();
      return page.querySelectorAll('.card .btn');
    };
    // The first drawing, with its requests, is over before a test begins.
    buttons();
  });

  // DailyDividendPage lies on the stack, and the words expected for type 1 are those of the daily
  // dividend, on the button as well as on the tab.
  it('keeps its own words for a type of contract that an address has brought', () => {
    store.dispatch(ContractActions.ChangeSegment(2));
    expect([...buttons()].map(({ textContent }) => textContent.trim())).toEqual(['发日分红']);
    expect(page.querySelector('[aria-selected=true]')!.textContent.trim()).toBe('日分红明细');
  });

  // 'toString' stands for names that every plain object inherits: a simple lookup by key would
  // find a function there and take the type for a known one.
  it.each(['99', 'toString'])('asks for nothing where an address brings "%s" for a type of contract', (type) => {
    const asked: string[] = [];
    // Assigned after `beforeEach` has drawn its own page, so only the requests of the second page
    // are collected.
    answer = (url) => (asked.push(url), NEVER);
    const fixture = TestBed.createComponent(ContractPage);
    fixture.componentRef.setInput('contractType', type);
    fixture.detectChanges();
    expect(asked).toEqual([]);
  });

  // Each segment starts with one button. From then on no request is answered, so the zeros show
  // that choosing another game removes the old rows at once and does not wait for new ones. Array
  // items are evaluated in order, so segment 2 is looked at before segment 1.
  it('signs and pays nobody by the rows of other games while those of the chosen ones are on the way', () => {
    const shown = (segment: number) => {
      store.dispatch(ContractActions.ChangeSegment(segment));
      return buttons().length;
    };
    const before = [shown(1), shown(2)];
    answer = () => NEVER;
    store.dispatch(ContractActions.SelectContractHistGameType('CASINO'));
    store.dispatch(ContractActions.SelectContractContractGameType('CASINO'));
    expect([...before, shown(2), shown(1)]).toEqual([1, 1, 0, 0]);
  });

  // The store already holds bobo and coco while the screen still shows anan, bobo and coco. The
  // second button was drawn for bobo, but the second row is now coco, so paying by position would
  // reach the wrong junior.
  it('pays no other junior when the tap comes before the rows that have just arrived are drawn', () => {
    const due = (...names: string[]) => {
      const contractHist = names.map((userName) => ({ userName, contractStatus: 0 }));
      store.dispatch(ContractActions.LoadContractHistSuccess({ contractHist, totalPage: 1 }));
    };
    store.dispatch(ContractActions.ChangeSegment(2));
    due('anan', 'bobo', 'coco');
    const [, bobo] = buttons();
    const paid: unknown[] = [];
    // Notes the row only for addresses that end in 'pay', and leaves every request open.
    answer = (url, row) => (url.endsWith('pay') && paid.push(row), NEVER);
    due('bobo', 'coco');
    // Clicked without drawing in between; a call of `buttons()` here would bring the screen up to
    // date and miss the case.
    bobo.click();
    expect(paid).toEqual([]);
    // Once the new rows are drawn, the first button belongs to bobo, and the tap pays exactly that
    // row.
    buttons()[0].click();
    expect(paid).toEqual([{ userName: 'bobo', contractStatus: 0 }]);
  });
});
