/*
 * Plays through fashions and suits with a started game: making and wearing a fashion, completing
 * and raising a suit, the rewards left over when the first days end, and the lesson. Actions go
 * out as taps or messages, and each test waits for the player's state to change before it checks
 * the screen, as the answers come later.
 */
import { expect, it } from 'vitest';
import { FIRST_FASHION, FIRST_ROBE } from '#content/looks';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { player } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { lessonTask } from '#core/tasks/sample/lessons';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Button } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { MapData } from '#scene/MapData';
import { gearGroups } from '#server/core/records';
import { templates } from '#server/core/templates';
import { isLeft } from '#test/leftGoods';
import { startGame } from '#test/startGame';
import { goodsOfSkins } from '../../companions/core/sample/carried.ts';
import { GoodsMsgProxy } from '../goods/GoodsMsgProxy.ts';
import type { RoleFrame } from '../role/RoleFrame.ts';
import type { CombinationPopUi } from './CombinationPopUi.ts';
import { SuitMsgProxy } from './collection.ts';
import type { FashionView } from './FashionView.ts';
import { silkOf } from './sample/fashions.ts';
import { THREAD } from './sample/suits.ts';
import { boxOf, suits } from './suits.ts';

// Follows one fashion from locked to worn and back, through the buttons of the page.
it('makes a fashion of silk, wears it, and shows it to everybody', async () => {
  // The first fashion has quality 2 and takes 1 + 2 = 3 pieces of silk, so nine show as "9/3".
  const game = await startGame({ startAs: { goods: `${silkOf(1)}x9` } });
  const frame = await game.open<RoleFrame>(UIConst.ROLE, 3);
  const page = await game.until(() => frame.currView as FashionView | null, 'the page');
  // A function, because the entry has to be read afresh after each change.
  const first = () => page.itemList.dataProvider?.getItemAt(0);
  expect([page.currSelectedTemp?.name, page.wearBtn.visible]).toEqual(['Willow Wayfarer', false]);
  expect(first()).toMatchObject({ locked: true, owned: '9/3', dot: true });

  game.tap(page.activationBtn);
  await game.until(() => App.player.fashionInfo[1] === 1, 'the fashion');
  // The dot stays on, as the silk left over is enough for the next grade.
  expect(first()).toMatchObject({ locked: false, grade: 1, dot: true });
  game.tap(page.showBtn);
  await game.until(() => App.chat.islt > 0, 'the world to see it');
  game.tap(page.wearBtn);
  await game.until(() => App.player.fashionUse === 1, 'the new look');
  expect([App.playerVo.b, first()]).toEqual([FIRST_FASHION, expect.objectContaining({ worn: true })]);

  game.tap(page.wearBtn);
  await game.until(() => !App.player.fashionUse, 'the old look');
  // Without a fashion the body goes back to the robe the player began with.
  expect(App.playerVo.b).toBe(FIRST_ROBE);
  expect(game.warnings).toEqual([]);
});

it('completes a suit out of the bag, raises it, and takes the reward of the first days', async () => {
  // The first goods of each kind bring the weapon and the wings that belong to the first suit.
  const [blade, feathers] = [MasterType.WEAPON_SKIN, MasterType.WING_SKIN].map(
    (master) => goodsOfSkins(master)[0],
  );
  // Day 3 lies within the days of the collection, which the last part of this test needs.
  const game = await startGame({
    startAs: { day: 3, goods: `${silkOf(1)}x9|${blade}x2|${feathers}x2|${THREAD}x9` },
  });
  const idOf = (tid: number) => App.goods.getGoodsIdByTid(tid);
  // The fashion is made by its own message, the other two members by using their goods.
  App.socket.sendArgs(Outgoing.PlayerMsgProxy.sendFashionActionOrUp, 1);
  for (const tid of [blade, feathers]) GoodsMsgProxy.useGoods(idOf(tid), 1);
  // A list of gates may hold false where a condition doesn't apply, so empty entries count as
  // passed.
  await game.until(() => suits.gates?.(player, 1, 0).every((gate) => !gate || gate.test()), 'all members');
  expect([App.playerVo.w, App.playerVo.wing]).toEqual(['10002', '30002']);

  const popup = (await App.ui.popupByName(null, 'CombinationPopUi')) as CombinationPopUi;
  // With all members there, the condition is blank.
  expect([popup.condLab.text, popup.advanceBtn.icon !== null]).toEqual(['', true]);
  const power = () => App.player.fashionInfo.scap_1;
  const before = power();
  game.tap(popup.advanceBtn);
  await game.until(() => App.player.suitInfo[1] === 1, 'the suit');
  expect(power()).toBeGreaterThan(before);
  // The suit now aims at grade 2, for which none of its three members is far enough.
  expect(popup.condLab.text).toBe('Willow +2 (0/3)');

  expect(RedPointUtils.checkSuitCollect()).toBe(true);
  SuitMsgProxy.sendSuitReward(1);
  await game.until(() => App.funny.suitCollectInfo[1] === 1, 'the reward');
  // One complete suit opens one box, so nothing is left to take after it.
  expect(RedPointUtils.checkSuitCollect()).toBe(false);
  expect(game.warnings).toEqual([]);
});

// One box is taken by hand and two are left lying, to see that only these two are sent when the
// collection ends.
it('sends the rewards for complete suits that nobody has taken in the first days', async () => {
  // Starts on the last day of the collection, so the next midnight ends it.
  const game = await startGame({ startAs: { day: StaticData.COMBIN_DAY } });
  // Written straight into the server's records, as three complete suits open all three boxes at
  // once.
  gearGroups.change(game.player, { suitInfo: { 1: 1, 2: 1, 3: 1 } });
  await game.advance(100);
  SuitMsgProxy.sendSuitReward(2);
  await game.until(() => App.funny.suitCollectInfo[2] === 1, 'the second box');
  const { clock } = game.world.game;
  // Moves the clock to one second past the coming midnight: with 36,000 seconds of the day gone,
  // that is 86,400 - 36,000 + 1 = 50,401 seconds, given in milliseconds.
  game.world.game.moveBy((clock.today() + DAY_SECONDS - clock.second() + 1) * 1000);
  await game.advance(1000);
  // Box 2 is left out, since its goods were already handed over on request.
  const goods = [1, 3].map((box) => templates.previewtemp?.[boxOf(box)]).join('|');
  // The boxes sent are also marked as taken, like the one claimed by hand.
  expect([isLeft(game.player, goods), App.funny.suitCollectInfo]).toEqual([true, { 1: 1, 2: 1, 3: 1 }]);
});

// Follows the arrow of the lesson and notes each button it points at.
it('teaches to make a fashion and to wear it', async () => {
  // Three pieces of silk are just enough to make the first fashion.
  const game = await startGame({ startAs: { goods: `${silkOf(1)}x3` } });
  App.scene.watched = false;
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  await game.advance(200);
  // All other tasks of this kind are reported as done, so the fashion lesson is the one still
  // open.
  const done = Object.keys(App.task.turnupTaskDict).map((tid) => ({ tid: Number(tid), isComp: 1 }));
  game.receive(4, { turnup: [...done, { tid: lessonTask.fashion, pro: 0, isComp: 0 }] });
  await game.advance(500);
  // The gift that welcomes him comes before all lessons.
  game.tap('receiveBtn');
  await game.advance(1000);
  const pointed = () => NoviceArrowManager.instance.arrowView?.target as Button;
  // The tab has no name of its own and is known by its label.
  const nameOf = ({ name, label }: Button) => name || label;
  const seen = [nameOf(pointed())];
  // Four taps give five names, as the first was noted before the loop. The last tap is on wearBtn;
  // closeBtn is only pointed at.
  for (let step = 0; step < 4; step++) {
    game.tap(pointed());
    const frame = await game.until(
      () => App.ui.getUIById(UIConst.ROLE) as unknown as RoleFrame,
      'the screen',
    );
    await game.until(() => frame.currView, 'its page');
    await game.advance(300);
    seen.push(nameOf(pointed()));
  }
  expect(seen).toEqual(['roleBtn', 'Fashion', 'activationBtn', 'wearBtn', 'closeBtn']);
  expect(App.player.fashionUse).toBe(1);
});
