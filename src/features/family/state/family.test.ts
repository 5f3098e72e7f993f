/*
 * Plays the family's life through a started game with its own server and clock. The tests send
 * requests by `FamilyMsgProxy`, advance the clock by milliseconds and then read `App.family` for
 * what the client knows, or `familyOf` and `kin` for what the server holds. Often they write into
 * the server's records first, to reach a state without playing up to it. A wait of 100 suffices
 * for a direct answer; longer ones give other people time to act. Further players come from
 * `game.friend` and send their requests within `does`.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { Channel } from '#core/chat/channels';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { areOpen } from '#core/gates/passes';
import { partsOf } from '#core/growth/attributes';
import { raiseState } from '#core/growth/raiseState';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import { mailBook } from '#server/core/mailBook';
import { readTalk, talkFor } from '#server/core/news';
import { attributesOf, role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { callFamily } from '#widgets/teams/callFamily';
import { joinGates } from '../join/joinGates.ts';
import { FamilyMsgProxy } from './FamilyMsgProxy.ts';
import { familySkills } from './growth.ts';
import { Log, Office } from './protocol.ts';
import {
  admit,
  contribute,
  familiesOf,
  familyOf,
  kin,
  liveOn,
  release,
  strangersTo,
  WEEK_DAYS,
} from './sample/families.ts';
import { WELFARE } from './sample/templates.ts';
import family from './world.ts';

const In = Incoming.FamilyMsgProxy;

/**
 * The list has to be asked for and needs a moment to arrive. Each answer replaces `applyList`, so
 * the array returned is the one of this request.
 */
const listed = async (game: TestGame) => {
  CommonMsgProxy.getUiData('family_list');
  await game.advance(100);
  return App.family.applyList;
};

it('asks who wants to join, for strength where a family is proud', async () => {
  const game = await startGame({ startAs: { day: 3, chapter: 6, family: 0 } });
  const { info } = App.family;
  const families = await listed(game);
  const proud = families.find(({ isLimitCap }) => isLimitCap)!;
  const open = families.find(({ isLimitCap }) => !isLimitCap)!;
  expect(proud.limitCap).toBeGreaterThan(attributesOf(game.player).cap);
  // A copy with as many members as its grade allows, so the gate for full families is tried
  // without filling a real one.
  const full = { ...open, membersNum: App.family.getMaxMemberCountByGrade(open.grade) };
  expect([open, full, proud].map((one) => areOpen(...joinGates(one)))).toEqual([true, false, false]);
  FamilyMsgProxy.joinFamily(proud.familyId);
  // As long as the open family below gets in total, 1000 and 5000, so an answer that is merely
  // late can't pass for a refusal.
  await game.advance(6000);
  expect(info.isJoin).toBe(false);
  FamilyMsgProxy.joinFamily(open.familyId);
  await game.advance(1000);
  // Still outside after one second: people take their time to answer, even where nothing stands
  // against the player.
  expect(info.isJoin).toBe(false);
  await game.advance(5000);
  expect(info).toMatchObject({ isJoin: true, name: open.name, membersNum: open.membersNum + 1 });
  expect(info.logs.at(-1)).toEqual({ type: Log.JOINED, name: game.player.name });
  CommonMsgProxy.getUiData('family_member_list');
  await game.advance(100);
  // Equal lengths are also what `refreshMembers` looks at before it spares a request.
  expect(info.memberList).toHaveLength(info.membersNum);
  expect(info.leaderInfo?.name).toBe(info.bossName);

  ChatMsgProxy.sendChatMsg(Channel.FAMILY, 'Hello!');
  await game.advance(4000);
  // Exactly two lines in this order: the player's own, then a reply from somebody whose name
  // doesn't matter.
  expect(App.chat.familyChatList.map(({ name }) => name)).toEqual([game.player.name, expect.any(String)]);
});

it('lives on while the player is away, and survives the loss of its leader', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: Office.LEADER } });
  const own = familyOf(game.player)!;
  // Copied as plain numbers, since `own` is the live record and changes under the test.
  const { funds, grade } = own;
  game.player.openServerOnDay(13);
  liveOn(game.player);
  expect(own.funds).toBeGreaterThan(funds);
  // A leader who is played raises his family himself.
  expect(own.grade).toBe(grade);
  // More than enough, so that the price can't be what stops the raise.
  own.funds = 100_000;
  FamilyMsgProxy.sendRaiseFamily();
  await game.advance(100);
  // The limit of the skills follows the grade by five levels each: from grade 3 to 4 it would
  // become 20.
  expect([App.family.info.grade, App.family.info.skillLimit]).toEqual([grade + 1, 5 * (grade + 1)]);

  FamilyMsgProxy.sendExitFamily();
  await game.advance(100);
  expect([App.family.info.isJoin, kin(game.player).exits]).toEqual([false, 1]);
  // Whoever leaves a second family on the same day waits, whatever his client says.
  const other = Object.values(familiesOf(game.player.realm)).find((one) => one !== own)!;
  // Taken without a question, so 100 ms decide the case and only the number of exits can stand in
  // the way.
  other.autoPermit = 1;
  const joins = async (exits: number) => {
    kin(game.player).exits = exits;
    FamilyMsgProxy.joinFamily(other.id);
    await game.advance(100);
    return App.family.info.isJoin;
  };
  // The refused attempt must come first, as the other one leaves the player inside a family. The
  // count is set on the server before each try.
  expect([await joins(2), await joins(1)]).toEqual([false, true]);
  // The family that was left behind must have one leader again, neither none nor two.
  expect(Object.values(own.offices).filter((office) => office === Office.LEADER)).toHaveLength(1);
});

it('keeps what is said for a member who is away, until he leaves', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: Office.LEADER } });
  const friend = game.world.game.createRole(1, 'Absent Friend', 0, { chapter: 60 });
  const own = familyOf(game.player)!;
  // Membership is kept on both sides, the family's offices and the player's own record, so a
  // member made by hand needs both entries.
  own.offices[friend.id] = Office.MEMBER;
  kin(friend).family = own.id;
  ChatMsgProxy.sendChatMsg(Channel.FAMILY, 'Who comes to the hunt?');
  await game.advance(100);
  // A function, so that each call fetches the talk anew. Calling it twice below shows that
  // fetching alone marks nothing as read.
  const heard = () => talkFor(friend).map(({ text, read }) => [text, read]);
  // It is read once he has opened the tab, not by a log-in.
  expect([heard(), heard()]).toEqual([
    [['Who comes to the hunt?', false]],
    [['Who comes to the hunt?', false]],
  ]);
  readTalk(friend, Channel.FAMILY);
  expect(heard()).toEqual([['Who comes to the hunt?', true]]);
  release(game.player, own, friend.id);
  expect(heard()).toEqual([]);
});

it('tells members of their offices, and all officers who asks and who has been answered', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } });
  const leader = await game.friend({ chapter: 60, family: 0 }, 'SuLing');
  const guest = await game.friend({ chapter: 60, family: 0 }, 'Reed');
  const own = familyOf(game.player)!;
  // Nobody else answers in this family.
  for (const id of Object.keys(own.offices)) own.offices[Number(id)] = Office.MEMBER;
  admit(game.player, own, leader.player.id, Office.LEADER);
  own.limitCap = 0;
  // Asked before the player holds any office. The list he finds below must therefore reach him
  // through his appointment, not through the request itself.
  guest.does(() => FamilyMsgProxy.joinFamily(own.id));
  const tips = vi.spyOn(App.msgtip, 'show');
  leader.does(() => FamilyMsgProxy.sendOffice(game.player.id, Office.DEPUTY));
  await game.advance(100);
  expect([App.family.info.jobType, App.family.requestList.map(({ name }) => name)]).toEqual([
    Office.DEPUTY,
    ['Reed'],
  ]);
  expect(tips).toHaveBeenCalledWith(`You are now a deputy of ${own.name}`);
  // Gives the later expulsion something to close; with no screen open, the last expectation would
  // hold in any case.
  await game.open(UIConst.FAMILY_FUNC);
  leader.does(() => FamilyMsgProxy.sendRefuse(guest.player.id));
  await game.advance(100);
  // The leader has answered, not this player, whose list has to lose the entry all the same.
  expect(App.family.requestList).toEqual([]);
  leader.does(() => FamilyMsgProxy.sendExpel(game.player.id));
  await game.advance(100);
  expect(App.ui.existUI).toBe(false);
});

it('is founded by whoever can pay, and grows by those who knock', async () => {
  const game = await startGame({ startAs: { chapter: 30, family: 0 } });
  role.change(game.player, { point: 0 });
  FamilyMsgProxy.sendFound('Morning Dew');
  await game.advance(100);
  expect(App.family.info.isJoin).toBe(false);
  role.change(game.player, { point: 5000 });
  // The player can pay now, so only the name can be the reason for the refusal. The next attempt
  // with another name succeeds.
  FamilyMsgProxy.sendFound('nine peaks');
  await game.advance(100);
  expect(App.family.info.isJoin).toBe(false);
  FamilyMsgProxy.sendFound('Morning Dew');
  await game.advance(100);
  expect(App.family.info).toMatchObject({ name: 'Morning Dew', jobType: Office.LEADER, membersNum: 1 });
  // Friends who wait keep nobody from asking.
  const friends = ['Reed', 'Moss', 'Fern'].map((name) => game.world.game.createRole(1, name).id);
  for (const id of friends) familyOf(game.player)!.requests[id] = game.player.game.clock.second();
  // These 100 seconds outlast the minute and a half between two strangers, so somebody besides the
  // three friends has knocked.
  await game.advance(100_000);
  const applicant = App.family.requestList.find(({ uid }) => !friends.includes(uid))!;
  FamilyMsgProxy.sendAgree(applicant.uid);
  await game.advance(100);
  // The founder and the stranger make two members, while the three friends go on waiting.
  expect([App.family.info.membersNum, App.family.requestList.length]).toEqual([2, friends.length]);
});

it('has a place for a friend of its members, however many others have been taken', async () => {
  const game = await startGame({ startAs: { chapter: 30, family: 0 } });
  const [leader, late] = [await game.friend({ family: 0 }), await game.friend({ family: 0 }, 'Reed')];
  // Stays open during what follows, because this test never asks for the list itself.
  await game.open(UIConst.FAMILY_SELECT);
  role.change(leader.player, { point: 5000 });
  leader.does(() => FamilyMsgProxy.sendFound('Morning Dew'));
  leader.does(() => FamilyMsgProxy.sendTerms(0, 1));
  // Whoever has the list open sees it come.
  await game.advance(15_000);
  const own = familyOf(leader.player)!;
  expect(App.family.applyList.find(({ name }) => name === own.name)?.membersNum).toBe(1);
  // A stranger knocks each minute and a half.
  await game.advance(1_800_000);
  // The half hour has room for 20 knocks of 90 seconds. The test asks for more than 4 and counts
  // from what it finds, so it doesn't depend on the exact number.
  const taken = Object.keys(own.offices).length;
  expect(taken).toBeGreaterThan(4);
  FamilyMsgProxy.joinFamily(own.id);
  late.does(() => FamilyMsgProxy.joinFamily(own.id));
  await game.advance(300);
  expect([App.family.info.name, kin(late.player).family]).toEqual([own.name, own.id]);
  // Both the player and the late friend are in, and the open list shows it without being asked
  // for.
  expect(App.family.applyList.find(({ name }) => name === own.name)?.membersNum).toBe(taken + 2);

  // Whoever is called takes any place. Others wait for an answer, but not for good, unless somebody plays them.
  const places = App.family.getMaxMemberCountByGrade(own.grade);
  const [stranger] = strangersTo(leader.player, own);
  // One second more than a day old, just past the time for which a stranger waits.
  own.requests[stranger.id] = leader.player.game.clock.second() - DAY_SECONDS - 1;
  await game.advance(100_000);
  // The request must be gone on the server, and the leader must have been told of it by an empty
  // list.
  expect([own.requests, leader.told(In.familyMemberAplly)]).toEqual([{}, { list: [] }]);
  // One call for each person, with five seconds to come. `call(0)` sends nothing and just counts
  // the members.
  const call = async (people: number) => {
    for (let one = 0; one < people; one++) {
      leader.does(() => FamilyMsgProxy.sendFamilyRecruit());
      await game.advance(5000);
    }
    return Object.keys(own.offices).length;
  };
  // There are `taken + 2` members by now, and each call adds one. With 8 taken and 30 places, 18
  // calls lead from 10 to 28, which leaves two places free.
  expect(await call(places - taken - 4)).toBe(places - 2);
  // Also if he came while the leader wanted to be asked.
  leader.does(() => FamilyMsgProxy.sendTerms(0, 0));
  // Nobody is let in without an answer now, so the two who are called wait and the count stays.
  expect(await call(2)).toBe(places - 2);
  leader.does(() => FamilyMsgProxy.sendTerms(0, 1));
  // No call and no wait: the change of terms alone takes in the two who wait, which fills the
  // family.
  expect(await call(0)).toBe(places);
});

it('takes of the altar only what a message tells', async () => {
  const game = await startGame();
  const { larInfo, info } = App.family;
  Object.assign(larInfo, { larGrade: 2, offer: 9 });
  game.receive(In.familylarInfoUpdate, { wfc: 40 });
  expect(larInfo).toMatchObject({ larGrade: 2, offer: 9, weekOffer: 40 });
  // Far beyond the highest grade. `isMax` compares with `>=`, so the altar counts as finished, and
  // `nextTemp` looks up the same grade as `currTemp`.
  larInfo.larGrade = 500;
  expect([larInfo.isMax, larInfo.nextTemp]).toEqual([true, larInfo.currTemp]);
  // With grade 0 there is no template, and each of the four limits falls back to 0 instead of
  // `NaN`.
  expect([info.memberLimit, info.leaderMaxCount, info.skillLimit, info.larAdd]).toEqual([0, 0, 0, 0]);
});

it('calls the family once in a while, if there is one', async () => {
  await startGame();
  const said = vi.spyOn(App.msgtip, 'show');
  // A last call at 0 lies long ago, so the first one isn't held back by the wait.
  const [record, send] = [{ last: 0 }, vi.fn()];
  const call = () => callFamily({ wait: 60, record, field: 'last', send });
  App.family.info.isJoin = false;
  expect(call()).toBe(false);
  App.family.info.isJoin = true;
  // The first call notes its time in `record`, which makes the second one, at the same moment, too
  // early. The tip names the wait of 60 seconds.
  expect([call(), call()]).toEqual([true, false]);
  expect(send).toHaveBeenCalledTimes(1);
  expect(said.mock.lastCall?.[0]).toContain('60');
  // Moves the last call back by the whole wait, which does the same as letting 60 seconds pass.
  record.last -= 60;
  expect(call()).toBe(true);
});

it('teaches skills as far as the family has come', async () => {
  await startGame({ startAs: { day: 10, chapter: 60 } });
  const { info, familySkillInfo } = App.family;
  // A skill at the family's limit is closed, whatever the player owns. Back at level 0 below, it
  // lacks nothing but the stones.
  familySkillInfo[1] = info.skillLimit;
  expect(raiseState(familySkills, 1).is).toBe('closed');
  familySkillInfo[1] = 0;
  Object.assign(App.playerVo, { skill_spirit_stone: 0 });
  expect(raiseState(familySkills, 1).is).toBe('short');
});

it('makes newcomers of an old family hardly stronger, with all that their first welfare buys', async () => {
  const game = await startGame({ startAs: { chapter: 4, family: 1 } });
  // Starts from no skills at all, so what is measured comes from the purchases below alone.
  kin(game.player).skills = {};
  await game.hold(StaticData.TID_GOODS_104001601, WELFARE.max);
  const skills = partsOf(familySkills);
  for (const skill of skills) App.socket.sendArgs(Number(familySkills.send), skill);
  await game.advance(100);
  // Proves that something was bought. Without it, the share below would be 0 and pass for nothing.
  expect(Object.keys(kin(game.player).skills).length).toBeGreaterThan(0);
  const { cap = 0 } = family.attributes?.(game.player) ?? {};
  // Less than two percent of the player's power: 150 of 10,000 would be 0.015 and pass, 200 would
  // not.
  expect(cap / attributesOf(game.player).cap).toBeLessThan(0.02);
});

it('rewards a week in the ranking by mail', async () => {
  const game = await startGame({ startAs: { day: 6, chapter: 40 } });
  const mails = mailBook(game.player).mails.length;
  kin(game.player).week = 50;
  // Days count from 1, so day 8 opens the second week. That is why `weeks` ends at 2 and the
  // week's points are back at 0.
  game.player.openServerOnDay(8);
  family.newDay?.(game.player);
  expect(mailBook(game.player).mails).toHaveLength(mails + 1);
  expect(kin(game.player)).toMatchObject({ week: 0, weeks: 2 });
});

it('shows everybody what a member puts into the treasury, and whether he is there', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: Office.LEADER } });
  const friend = await game.friend({ family: 0 });
  const own = familyOf(game.player)!;
  admit(game.player, own, friend.player.id);
  await game.advance(100);
  const isThere = () => App.family.info.memberList.find(({ uid }) => uid === friend.player.id)?.isOnline;
  const seen = [isThere()];
  for (const goes of [() => friend.leave(), () => friend.enter()]) {
    goes();
    await game.advance(5500);
    seen.push(isThere());
  }
  expect(seen).toEqual([true, false, true]);
  // Many who go together are told of once. Whoever asks meanwhile reads the truth.
  const tells = vi.spyOn(game.player, 'send');
  // Counts member lists sent since the spy was set, so those of the comings and goings above are
  // left out.
  const lists = () => tells.mock.calls.filter(([id]) => id === In.familyMemberListInfo).length;
  friend.leave();
  friend.enter();
  friend.leave();
  CommonMsgProxy.getUiData('family_member_list');
  await game.advance(300);
  // The friend has left, come back and left again, so he is away. The one list so far is the
  // answer to the request.
  expect([isThere(), lists()]).toEqual([false, 1]);
  await game.advance(20_000);
  // Just one more after 20 seconds: the three changes were gathered into a single message.
  expect(lists()).toBe(2);
  friend.enter();
  const before = App.family.info.funds;
  contribute(friend.player, 100);
  await game.advance(100);
  // The treasury must have grown, by whatever the gift is worth there, and the client must show
  // the very sum that the server holds.
  expect([App.family.info.funds > before, App.family.info.funds]).toEqual([true, own.funds]);
});

it('leaves an officer the time to answer, and takes back what has been answered elsewhere', async () => {
  const game = await startGame({ startAs: { day: 7, chapter: 60, family: Office.LEADER } });
  const own = familyOf(game.player)!;
  const other = Object.values(familiesOf(game.player.realm)).find((one) => one !== own)!;
  Object.assign(other, { autoPermit: 1, limitCap: 0 });
  // Nobody else answers.
  for (const id of Object.keys(own.offices).map(Number))
    if (own.offices[id] === Office.DEPUTY) own.offices[id] = Office.MEMBER;
  const [friend, member] = [await game.friend({ family: 0 }), await game.friend({ family: 0 }, 'Reed')];
  friend.does(() => FamilyMsgProxy.joinFamily(own.id));
  await game.open(UIConst.FAMILY_FUNC);
  await game.advance(300);
  await game.press('applyBtn');
  await game.advance(300);
  await game.press('applyList.0.editBtn');
  // A new member and a gift both change the family while the first row is being edited. The button
  // to agree must still be there afterwards.
  admit(game.player, own, member.player.id);
  member.does(() => FamilyMsgProxy.sendGift(0));
  await game.advance(300);
  expect(game.part('applyList.0.agreeBtn')).toBeDefined();
  // This family takes him at once, so his request to the first one is settled without its leader,
  // and both list and count must follow.
  friend.does(() => FamilyMsgProxy.joinFamily(other.id));
  await game.advance(300);
  expect([App.family.requestList, App.family.info.joinMsgNum]).toEqual([[], 0]);
});

it('has no deputy too many when its leader steps back', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: Office.LEADER } });
  const own = familyOf(game.player)!;
  const most = App.family.info.leaderMaxCount;
  const others = Object.keys(own.offices)
    .map(Number)
    .filter((id) => id !== game.player.id);
  // Fills every deputy's seat and leaves the rest plain members. If `most` is 3, places 0 to 2 are
  // deputies and `others[3]`, the heir, is the first without an office. The family needs more than
  // `most` other members for this.
  for (const [place, id] of others.entries()) own.offices[id] = place < most ? Office.DEPUTY : Office.MEMBER;
  const heir = others[most];
  FamilyMsgProxy.sendOffice(heir, Office.LEADER);
  await game.advance(100);
  // All seats of deputies are taken, so the old leader becomes a plain member and the number of
  // deputies stays at the limit.
  expect([own.offices[heir], App.family.info.jobType]).toEqual([Office.LEADER, Office.MEMBER]);
  expect(App.family.info.managerNum).toBe(most);
});

it('lets nobody wait for an answer that could be given', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 0 } });
  const leader = await game.friend({ family: Office.LEADER });
  const led = familyOf(leader.player)!;
  // Without a demand for power, so nothing but the missing answer keeps the player out.
  const other = Object.values(familiesOf(game.player.realm)).find((one) => one !== led && !one.limitCap)!;
  // The server has stopped before anybody there could answer.
  other.requests[game.player.id] = game.player.game.clock.second();
  await game.open(UIConst.FAMILY_SELECT);
  await game.advance(5000);
  expect(App.family.info.name).toBe(other.name);

  FamilyMsgProxy.sendExitFamily();
  for (const id of Object.keys(led.offices).map(Number))
    if (led.offices[id] === Office.DEPUTY) led.offices[id] = Office.MEMBER;
  // Back to asking, with power 0 and no automatic entry. The leader is a played friend who never
  // answers, and nobody else may.
  leader.does(() => FamilyMsgProxy.sendTerms(0, 0));
  FamilyMsgProxy.joinFamily(led.id);
  await game.advance(5000);
  expect(App.family.info.isJoin).toBe(false);
  // Made-up people would have given up after a day.
  led.requests[game.player.id] -= DAY_SECONDS + 1;
  // Time enough for old requests to be cleared. The player's own must survive it, since he is
  // taken in below without asking again.
  await game.advance(100_000);
  // Whoever hasn't played for a week takes nobody's place.
  const gone = game.world.game.createRole(1, 'Gone');
  // Created a second more than a week ago and never played since, so the role counts as gone
  // although its request is new.
  gone.record.created -= WEEK_DAYS * DAY_SECONDS + 1;
  led.requests[gone.id] = game.player.game.clock.second();
  // From now on everybody is taken without a question.
  leader.does(() => FamilyMsgProxy.sendTerms(0, 1));
  await game.advance(100);
  expect([App.family.info.name, gone.id in led.offices]).toEqual([led.name, false]);

  // Also who has become strong enough only after that.
  FamilyMsgProxy.sendExitFamily();
  // Entry is automatic, but hardly anybody has this much power, so the request below stays
  // unanswered.
  leader.does(() => FamilyMsgProxy.sendTerms(999_999_999, 1));
  led.requests[game.player.id] = game.player.game.clock.second();
  const isIn = async () => {
    await listed(game);
    await game.advance(5000);
    return App.family.info.isJoin;
  };
  expect(await isIn()).toBe(false);
  // Written straight into the record, so no message of new terms sets anything off. For the player
  // it is the same as having grown strong enough, and it has to be noticed when he looks at the
  // list.
  led.limitCap = 0;
  expect(await isIn()).toBe(true);
});

it('is led by somebody who comes, once its leader has stayed away for a week', async () => {
  const game = await startGame({ startAs: { day: 5, chapter: 60, family: 10 } });
  const friend = await game.friend({ family: 0 });
  const own = familyOf(game.player)!;
  admit(game.player, own, friend.player.id, Office.LEADER);
  own.offices[game.player.id] = Office.MEMBER;
  friend.leave();
  const offices = [];
  // The days add up: after 5 the leader keeps his office, after 5 + 4 = 9 he has been away for
  // more than a week and the player leads in his place.
  for (const days of [5, 4]) {
    game.world.game.moveBy(days * DAY_SECONDS * 1000);
    await game.advance(5000);
    offices.push([own.offices[game.player.id], own.offices[friend.player.id]]);
  }
  expect(offices).toEqual([
    [Office.MEMBER, Office.LEADER],
    [Office.LEADER, Office.MEMBER],
  ]);
});
