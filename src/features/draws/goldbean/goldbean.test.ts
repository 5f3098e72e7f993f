/*
 * Plays the bean event through the real frame against the game's own server side: drawing pods,
 * trading beans, the red packet popup and the extra day of the stall. Time moves only by
 * `advance`, so each wait has to cover the animation or the answer before it. The start day
 * decides which parts of the event are open.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { runActivity } from '#test/runActivity';
import { startGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { beanstalk, goldBean } from './activities.ts';
import type { GoldBeanFrame } from './GoldBeanFrame.ts';
import type { GoldBeanLuckyView } from './GoldBeanLuckyView.ts';
import { PACKET_BEANS, SEED } from './goods.ts';

const { GOLD_BEAN, TID_JADE_ID: JADE } = StaticData;

// Day 6 lies within the run of the stalk, so the frame opens on its first tab.
it('picks each pod once, and trades beans', async () => {
  const game = await startGame({ startAs: { day: 6, chapter: 60 } });
  const frame = await game.open<GoldBeanFrame>(UIConst.GOLDBEAN);
  const view = frame.currView as unknown as GoldBeanLuckyView;
  // The first seed is a present.
  expect(heldCount(SEED)).toBe(1);
  // Sets the number held and doesn't add to it: with the present there are still four, as the
  // counts below show.
  await game.hold(SEED, 4);
  const picked = () => view.machine.itemsList.filter(({ gone }) => gone).length;
  for (let draw = 1; draw <= 4; draw++) {
    game.tap(view.luckyBtn.drawBtn);
    await game.advance(9000);
    const result = App.layer.topLayer.children.find((one) => one instanceof TreasureResultFrame);
    // One prize, one more pod gone, one seed less: after the first draw this is 1, 1, 3, and after
    // the fourth 1, 4, 0.
    expect([result?.goodsList.dataProvider?.length, picked(), heldCount(SEED)]).toEqual([1, draw, 4 - draw]);
    // A result left open would be found again in the next round and hide a missing one.
    result?.dispose();
  }

  frame.showTab(3);
  await game.advance(500);
  await game.hold(GOLD_BEAN, PACKET_BEANS);
  // Counted only now, because a pod may have held jade too.
  const jade = heldCount(JADE);
  await game.press('getBtn');
  await game.press('yesBtn');
  expect([App.funny.goldBeanNum, heldCount(JADE) - jade]).toEqual([0, 300]);
});

// The ring has twelve places, so the last of fourteen bags, at index 13, has no pod to stop at.
// Its prize must show all the same, and the button must come back.
it('shows what was won of more bags than there are pods', async () => {
  const game = await startGame();
  await runActivity(game, goldBean);
  const bag = { rewardList: [{ tempId: SEED, count: 3 }] };
  const { bagList } = await runActivity(game, beanstalk, { id: 4800, bagList: Array(14).fill(bag) });
  const frame = await game.open<GoldBeanFrame>(UIConst.GOLDBEAN);
  const { luckyBtn } = frame.currView as unknown as GoldBeanLuckyView;
  game.receive(Incoming.FunnyMsgProxy.drawInfo, { type: beanstalk.type, levels: [bagList[13].id] });
  await game.advance(9000);
  const result = App.layer.topLayer.children.find((one) => one instanceof TreasureResultFrame);
  expect([result?.goodsList.dataProvider?.length, luckyBtn.drawBtn.enabled]).toEqual([1, true]);
});

// `op` 3 tells what the packet held, so there are goods and no button. `op` 2 comes without items
// and shows the button, which leads to the frame.
it('tells of a red packet, and what it held', async () => {
  const game = await startGame({ startAs: { day: 8, chapter: 60 }, opensAll: true });
  const { taskGoldbeanUpdate } = Incoming.TaskMsgProxy;
  game.receive(taskGoldbeanUpdate, { op: 3, items: [{ tid: StaticData.TID_JADE_ID, count: 30 }] });
  await game.advance(300);
  expect([game.part('goodsList.0'), game.part('goBtn')]).toEqual([expect.anything(), undefined]);
  game.tap('closeBtn');
  game.receive(taskGoldbeanUpdate, { op: 2 });
  await game.advance(300);
  game.tap('goBtn');
  await game.until(() => App.ui.getUIById('GoldBeanFrame'), 'the beans');
});

// The stalk runs for seven days from day 5, so day 11 is its last. On day 12 only the stall is
// left, and the frame opens on tab 3 by itself.
it('takes beans for a day more, since those for tasks that nobody has claimed come by mail', async () => {
  const game = await startGame({ startAs: { day: 12, chapter: 60 } });
  await game.hold(GOLD_BEAN, PACKET_BEANS);
  const frame = await game.open<GoldBeanFrame>(UIConst.GOLDBEAN);
  await game.advance(500);
  await game.press('getBtn');
  await game.press('yesBtn');
  expect([frame.tabIndex, App.funny.goldBeanNum]).toEqual([3, 0]);
});
