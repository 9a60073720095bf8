/*
 * Lists the operator's events and pays out their rewards, at most once per member and event.
 * Listing and looking up go through one shape that drops internal fields, fills in the request's
 * origin and adds whether this member has had the reward. Claiming works on the same seed records,
 * so the amount comes from here and not from the request. What has been claimed is kept in the
 * world's state as a set of text keys, and the money itself goes through the book.
 */
import type { World } from '../world.ts';
import { move } from './book.ts';
import { refuse, type MemberCall, type Routes } from './call.ts';
import type { Member } from './members.ts';

/** What the operator offers, each with a picture and a text of its own. */
export const events: Routes = {
  'GET app/event/static/list': (call) => seedEvents.map((event) => recordOf(call, event)),
  'GET app/event/static/:id': (call) => recordOf(call, eventOf(call.params.id)),
  'PUT app/event/receive/:id': ({ world, member, params }) => {
    const event = eventOf(params.id);
    if (event.enableStatus !== 1) refuse('未达到领取条件！');
    if (hasReceived(world, member, event)) refuse('您已经领取过！');
    // Noted before the money moves. Nothing waits between the check above and this line, so two
    // quick requests can't both pass.
    world.state(rewards).add(`${member.userName} ${event.eventID}`);
    move(world, member, { type: '活动优惠', amount: event.reward, reference: String(event.eventID) });
  },
};

/** Members with the events whose rewards they have had. */
const rewards = () => new Set(['demo 301']);

/**
 * The key is the name, a space and the ID, as in "demo 301". The seed and the claim write it the
 * same way; a change in one place alone would let rewards be claimed twice.
 */
const hasReceived = (world: World, { userName }: Member, { eventID }: Event) => world.state(rewards).has(`${userName} ${eventID}`);

function recordOf({ world, member, origin }: MemberCall, event: Event) {
  // Taken apart so that neither the picture's name nor the amount is sent as such: the picture
  // goes out as an address.
  const { picture, reward, ...record } = event;
  return {
    ...record,
    eventIcon: `${origin}/outside/banner/${picture}`,
    appContents: record.appContents.replaceAll('{origin}', origin),
    receiveStatus: hasReceived(world, member, event) ? 1 : 0,
  };
}

/**
 * Path values are text and the IDs are numbers, so they are compared as text.
 */
const eventOf = (id: string) => seedEvents.find(({ eventID }) => String(eventID) === id) ?? refuse('活动不存在或已结束！');

type Event = (typeof seedEvents)[number];
const seedEvents = [
  {
    eventID: 301,
    eventType: 'static',
    eventName: '新人首充礼',
    picture: 'welcome',
    enableStatus: 1,
    reward: 18,
    appContents: `<p>新会员首次充值满 100 元，即可领取首充礼金。<b>每位会员只能领取一次。</b></p>
<img src="{origin}/outside/banner/welcome" alt="新人首充礼">
<table><tr><th>首充金额</th><th>礼金</th><th>流水要求</th></tr><tr><td>100 元起</td><td>18 元</td><td>3 倍</td></tr>
<tr><td>1,000 元起</td><td>88 元</td><td>5 倍</td></tr><tr><td>10,000 元起</td><td>588 元</td><td>8 倍</td></tr></table>
<p>礼金存入余额，可在“账变记录”里查到。</p>`,
  },
  { eventID: 302, eventType: 'czs', eventName: '网银充值送', picture: 'deposit', enableStatus: 0, reward: 0, appContents: '' },
  {
    eventID: 303,
    eventType: 'static',
    eventName: '推荐有礼',
    picture: 'friends',
    enableStatus: 0,
    reward: 28,
    // Somebody got hold of an editor's account: nothing of this may run on a member's phone.
    appContents: `<p onclick="document.title = 'hacked'">推荐好友注册并充值，双方都有礼金。</p>
<img src="nothing" width="1" height="1" onerror="document.title = 'hacked'"><script>document.title = 'hacked'</script>
<a href="javascript:document.title = 'hacked'">活动规则</a>`,
  },
  // Of a kind that only newer clients know.
  { eventID: 304, eventType: 'wheel', eventName: '幸运转盘', picture: 'draws', enableStatus: 1, reward: 8, appContents: '' },
];
