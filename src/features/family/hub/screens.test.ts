/*
 * Checks the family's screens and rules, mostly by playing: a test starts a game, opens a screen,
 * presses its buttons, and compares what the client shows with what the sample families hold. The
 * first two need no screen and put `memberOrder` and `joinGates` to the test directly. Time passes
 * only as far as a test advances it or waits for something, so the pauses between presses are part
 * of each course.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Button, TextInput } from '#engine';
import { openSdk } from '#platform/game/openSdk';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { startGame } from '#test/startGame';
import { joinGates } from '../join/joinGates.ts';
import { memberOrder } from '../members/memberOrder.ts';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { type FamilyEntry, type Member, Office } from '../state/protocol.ts';
import { admit, familyOf, kin } from '../state/sample/families.ts';

const { FamilyMsgProxy: Ask } = Outgoing;
const HOUR = 3600;
const DAY = 24 * HOUR;

it('sorts members by who is there, then by how long they are away, office and power', () => {
  const now = 100 * DAY;
  // The seconds away serve as the uid too, so the expected order can be read as a list of times.
  const away = (seconds: number, jobType = 0, cap = 1) =>
    ({ uid: seconds, isOnline: false, lastOt: now - seconds, jobType, cap }) as Member;
  const here = (uid: number, jobType: number, cap: number) => ({
    ...away(0, jobType, cap),
    uid,
    isOnline: true,
  });
  const members = [
    away(30 * DAY),
    away(61 * 60),
    away(7 * DAY, 8),
    away(59 * 60),
    here(1, 0, 9),
    here(2, 0, 10),
    here(3, 10, 1),
  ];
  const order = members.sort(memberOrder(now)).map(({ uid }) => uid);
  // Among those present, office 10 beats power, then power 10 beats 9. Among the absent time comes
  // first: 61 minutes stand before seven days, although the latter hold office 8.
  expect(order).toEqual([3, 2, 1, 59 * 60, 61 * 60, 7 * DAY, 30 * DAY]);
});

it('lets players wait who have left families today, and the weak go elsewhere', async () => {
  await startGame();
  const { info } = App.family;
  const wait = 86_400;
  const may = (entry: Partial<FamilyEntry> = {}) =>
    joinGates(entry as FamilyEntry).every(({ test }) => test());
  const proud = { isLimitCap: true, limitCap: 1e9 };
  // The border of the wait: after two exits, exactly 86,400 seconds are still too few, and one
  // more is enough. After a single exit there is no wait, even in the same second.
  info.exitTime = App.clock.serverSecond - wait;
  info.dayExitCount = 2;
  expect(may()).toBe(false);
  info.exitTime--;
  expect(may()).toBe(true);
  Object.assign(info, { exitTime: App.clock.serverSecond, dayExitCount: 1 });
  // The limit of 1e9 bars the player only while `isLimitCap` is set; the same number with the flag
  // off lets him in.
  expect([may(), may(proud), may({ ...proud, isLimitCap: false })]).toEqual([true, false, true]);
});

it('leaves a notice alone while the leader is writing it', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 10 } });
  await game.open(UIConst.FAMILY_FUNC);
  const notice = game.part('noticeInput') as TextInput;
  notice.text = '';
  // The platform doesn't let others read everything.
  vi.spyOn(openSdk(), 'checkDirty').mockImplementationOnce((_text, _passes, fails) => {
    // Refuses the first text alone, as the mock holds for one call. The notice typed later goes
    // through the check as usual.
    fails();
    return true;
  });
  notice.type('Rude words');
  notice.blur();
  expect(game.sent.map(([id]) => id)).not.toContain(Ask.sendNewNotice);
  notice.text = '';
  notice.type('Soup at six');
  // An update arrives between typing and leaving the field. If it wrote the stored notice into the
  // input, the typed words would be lost before `blur` could send them.
  DispatcherManager.dispatch(GEvent.FAMILY_INFO_UPDATE);
  notice.blur();
  await game.advance(100);
  expect([App.family.info.notice, notice.text]).toEqual(['Soup at six', 'Soup at six']);
});

it('loses neither a notice with the connection nor the terms of another officer', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 10 } });
  const own = familyOf(game.player)!;
  await game.open(UIConst.FAMILY_FUNC);
  const notice = game.part('noticeInput') as TextInput;
  notice.text = '';
  notice.type('Soup at six');
  // Silenced before `blur`, so the notice goes out while requests are mute. It must still be there
  // on both sides once the connection has been lost.
  game.silence('requests');
  notice.blur();
  await game.loseConnection();
  expect([own.notice, notice.text]).toEqual(['Soup at six', 'Soup at six']);

  const friend = await game.friend({ family: 0 });
  admit(game.player, own, friend.player.id, Office.DEPUTY);
  await game.press('applyBtn');
  await game.advance(300);
  // The other officer changes the terms while the player has the form open. Saving the untouched
  // form afterwards must leave 5000 in place.
  friend.does(() => FamilyMsgProxy.sendTerms(5000, 0));
  await game.advance(300);
  await game.press('saveBtn');
  expect(own.limitCap).toBe(5000);
});

it('leads a member from the hub to gifts, welfare and skills, and says where there is something to do', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  await game.hold(StaticData.TID_GOLD_ID, 1_000_000);
  await game.hold(StaticData.TID_GOODS_104001601, 500);
  expect(RedPointUtils.checkFamilyRedPoint()).toBe(true);
  await game.open(UIConst.FAMILY);
  game.tap('larBtn');
  await game.until(() => App.ui.getUIById(UIConst.FAMILY_FUNC), 'the altar');
  await game.advance(300);
  await game.press('giftList.0.giveBtn');
  expect([App.family.larInfo.weekOffer, App.family.info.gifts[0]]).toEqual([expect.any(Number), 1]);
  expect(App.family.larInfo.weekOffer).toBeGreaterThan(0);

  await game.press('FamilyMemberViewBtn');
  await game.advance(300);
  await game.press('welfareBtn');
  await game.press('getBtn');
  expect([App.family.info.frgs, RedPointUtils.checkFamilyWelfare()]).toEqual([1, false]);

  await game.press('closeBtn');

  const [before] = Object.values(kin(game.player).skills);
  await game.press('FamilySkillViewBtn');
  await game.advance(300);
  // Set just before the press, so that the first recorded call is the raise and not one of the
  // gifts or the welfare before it.
  const sent = vi.spyOn(App.socket, 'sendArgs');
  await game.press('raiseBtn');
  expect(sent.mock.calls[0][0]).toBe(Ask.message31034);
  expect(Object.values(kin(game.player).skills)[0]).toBe(before + 1);
});

it('lets whoever has asked a family wait for its answer', async () => {
  const game = await startGame({ startAs: { day: 1, chapter: 30, family: 0 } });
  await game.open(UIConst.FAMILY_SELECT);
  await game.advance(300);
  const rows = App.family.applyList.map((_, index) => `familyList.${index}.joinBtn`);
  const button = (path: string) => game.part(path) as Button;
  // A row may have no button to find, so the icon is read with care: such a row counts as unlit.
  const lit = () => rows.filter((path) => button(path)?.icon);
  const [taking] = lit();
  await game.press(taking);
  await game.advance(300);
  // One request puts out every lit button in the list, not just the one that was pressed.
  expect([button(taking).label, button(taking).enabled, lit()]).toEqual(['Asked', false, []]);
  // Whoever reads on isn't taken away when it says yes.
  await game.advance(5000);
  expect([App.ui.hasUI(UIConst.FAMILY_SELECT), button(taking).label]).toEqual([true, 'Go home']);
  await game.press(taking);
  await game.until(() => App.ui.hasUI(UIConst.FAMILY), 'the family');
});

it('lets a member leave whose connection is gone already', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } });
  await game.open(UIConst.FAMILY_FUNC);
  await game.press('exitBtn');
  game.silence('requests');
  await game.press('yesBtn');
  await game.loseConnection();
  // Both sides must agree: the client no longer counts as joined, and the player's record names no
  // family.
  expect([App.family.info.isJoin, kin(game.player).family]).toEqual([false, '']);
});
