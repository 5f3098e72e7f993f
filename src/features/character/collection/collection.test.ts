/*
 * Plays the collection through a started game with its server side: raising a suit to the top,
 * counting gear that is put on, and the lesson that leads to the first raise. The tests tap real
 * buttons and wait for the answers, so they cover the gates on both sides as well as the messages
 * between them.
 */
import { expect, it } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { Bag } from '#core/goods/bags';
import { Outgoing } from '#core/tables/messages';
import { lessonTask } from '#core/tasks/sample/lessons';
import type { Button, DisplayObject } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { MapData } from '#scene/MapData';
import { startGame } from '#test/startGame';
import { GoodsMsgProxy } from '../goods/GoodsMsgProxy.ts';
import { gearFor } from '../goods/sample/gear.ts';
import type { GatherFramePopUi } from './GatherFramePopUi.ts';

const ASKED = Outgoing.GatherMsgProxy.sendActivate;
const grade = (suit: number) => App.gather.getGradeByIndex(suit);

it('raises a suit by the gear that is worn, and then goes on to the next one', async () => {
  // This gear gives ten counting pieces at the start, enough for the top grade, so the five raises
  // below need nothing more.
  const game = await startGame({ startAs: { chapter: 8, level: 12, gear: 3 } });
  const popup = (await App.ui.popupByName(null, 'GatherFramePopUi')) as GatherFramePopUi;
  expect([App.gather.getTotalValByIndex(1), RedPointUtils.checkGatherPointByIndex(0)]).toEqual([10, true]);
  const { hp } = App.player.playerAttrsInfo;
  for (let next = 1; next <= 5; next++) {
    game.tap(popup.activateBtn);
    await game.until(() => grade(1) === next, `grade ${next}`);
  }
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp);
  // The current index has moved on to the second suit, but the dialog still shows the first, whose
  // button is hidden now that it is complete.
  expect([App.gather.getCurrentGatherSuitIndex(), popup.activateBtn.visible]).toEqual([1, false]);

  // The next one asks for gear of the reborn, and the third one for the second.
  expect([App.gather.record.ll, App.gather.getTotalValByIndex(2)]).toEqual([[], 0]);
  expect(RedPointUtils.checkGatherPointByIndex(1)).toBe(false);
  // Forgets the messages of the five raises, so that the check below sees just what follows.
  game.sent.length = 0;
  for (const place of [1, 2]) {
    game.tap(popup.suitList.getRendererAt(place) as DisplayObject);
    game.tap(popup.activateBtn);
  }
  // The taps on suits 2 and 3 must send nothing, as their gates are closed. This request goes past
  // the button, so it is the one message logged, and the grade of 0 shows that the server refuses
  // it too.
  App.socket.sendArgs(ASKED, null, 2);
  await game.advance(200);
  expect([game.sent, grade(2)]).toEqual([[[ASKED, null, 2]], 0]);
  expect(game.warnings).toEqual([]);
});

it('counts gear as it is put on, also after it was taken off', async () => {
  const pieces = [2001, 2002, 2003].map((kind) => gearFor(kind, 10, 2));
  // Falls short of the level that the first suit asks for, so four pieces are worn but three are
  // counted.
  const plain = gearFor(2004, 1, 5);
  const goods = [...pieces, plain].map((tid) => `${tid}x1`).join('|');
  const game = await startGame({ startAs: { level: 12, goods } });
  expect(App.gather.getTotalValByIndex(1)).toBe(0);
  App.goods.onekeyWearEquip();
  await game.until(() => App.gather.getTotalValByIndex(1) === 3, 'three pieces');
  // Three pieces are more than the two that the first grade needs.
  expect(RedPointUtils.checkGatherPointByIndex(0)).toBe(true);
  const [sword] = App.goods.getGoodsListByBagAndType(Bag.EQUIPMENT, 2001);
  GoodsMsgProxy.movieItem(Bag.EQUIPMENT, Bag.MAIN, sword.id);
  await game.advance(200);
  // The sword is back in the main bag, yet its piece stays counted.
  expect(App.gather.getTotalValByIndex(1)).toBe(3);
});

it('teaches to raise the suit of the worn gear', async () => {
  const game = await startGame({ startAs: { chapter: 8, level: 12, gear: 6 } });
  App.scene.watched = false;
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  await game.advance(200);
  // Marks the running tasks as done, which leaves the collection's task as the open one that the
  // lesson needs.
  const done = Object.keys(App.task.turnupTaskDict).map((tid) => ({ tid: Number(tid), isComp: 1 }));
  game.receive(4, { turnup: [...done, { tid: lessonTask.collection, pro: 0, isComp: 0 }] });
  await game.advance(500);
  const pointed = () => NoviceArrowManager.instance.arrowView?.target as Button;
  const seen = [pointed().name];
  // Gear is worn already, so the lesson skips the wear button: the first tap opens the role's
  // screen, the second the collection.
  for (let step = 0; step < 2; step++) {
    game.tap(pointed());
    await game.advance(800);
    seen.push(pointed()?.name);
  }
  expect(seen).toEqual(['roleBtn', 'gatherBtn', 'activateBtn']);
  // What the road brings meanwhile changes nothing.
  await game.hold(gearFor(2001, 1, 2), 1);
  await game.advance(200);
  expect(pointed().name).toBe('activateBtn');
  game.tap(pointed());
  await game.until(() => grade(1) === 1, 'the first grade');
});
