/*
 * Tests whether the juniors' page closes itself when it has nothing to show, and how a balance is
 * written in a row. The first part runs the page class against the real member list reducer,
 * filled through actions; the second renders the row component alone.
 */
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { MemberListActions } from '../../store/member-list/actions';
import { memberListReducer } from '../../store/member-list/reducer';
import { MemberListItemComponent } from './member-list-item';
import { MemberListJuniorPage } from './member-list-junior';

describe('the page of a member’s juniors', () => {
  it.each([
    ['stays with them', [{ userID: 1, userName: 'anan' }], 0],
    ['closes itself when they were asked for again and couldn’t be had', null, 1],
  ])('%s', (_, juniorMembers, pops) => {
    TestBed.configureTestingModule({ providers: [provideStore({ memberList: memberListReducer })] });
    // Leaves just the class under test, so the page's child components and their needs stay out of
    // it.
    TestBed.overrideComponent(MemberListJuniorPage, { set: { imports: [], template: '' } });
    const store = TestBed.inject(Store);
    store.dispatch(MemberListActions.UpdateJuniorName('li'));
    // Skipped in the second case: the request is then never answered, and there are no juniors for
    // li.
    if (juniorMembers) store.dispatch(MemberListActions.UpdateJuniorNameSuccess({ key: 'li', juniorMembers, totalPage: 1 } as never));
    // Set up after the two actions above, so they don't count among the recorded calls.
    const dispatch = vi.spyOn(store, 'dispatch');
    const page = TestBed.createComponent(MemberListJuniorPage);
    page.componentRef.setInput('juniorName', 'li');
    page.componentInstance.ngOnInit();
    // With pops at 0 the expected array is empty, so any dispatch at all fails that case.
    expect(dispatch.mock.calls.flat()).toEqual(Array.from({ length: pops }, () => AppActions.NavPop()));
  });
});

it.each([
  [null, '-- 元'],
  [0, '0.00 元'],
  [1234.5, '1,234.50 元'],
])('a junior’s balance of %s is shown as %s', (balanceAmount, shown) => {
  const row = TestBed.createComponent(MemberListItemComponent);
  row.componentRef.setInput('item', { userName: 'anan', rebate: 7, userDesc: '会员', balanceAmount });
  row.detectChanges();
  expect((row.nativeElement as HTMLElement).textContent).toContain(`账户总余额：${shown}`);
});
