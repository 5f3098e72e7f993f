/*
 * Plays the looks through their pages against a test server, then checks drawing, texts and red
 * dots without one of these walks. The walks tap rows and buttons, wait until the record or the
 * view has changed, and compare the requests and notices. They rely on the order of the looks in
 * sample.ts and on the goods that firstLooks puts in the bag: row 2 of a list, counted from 0, is
 * the look with sub type 3.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { App, provide } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import type { DisplayObject, List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { heads } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { IconManager } from '#widgets/base/IconManager';
import type { TabFrame } from '#widgets/base/TabFrame';
import type { ChatBubbleView } from './ChatBubbleView.ts';
import { HeadAnimationItem } from './HeadAnimationItem.ts';
import type { HeadFrameView } from './HeadFrameView.ts';
import type { HeadImageFrame } from './HeadImageFrame.ts';
import type { HeadImageItem } from './HeadImageItem.ts';
import type { HeadView } from './HeadView.ts';
import { HEAD } from './lookKinds.ts';
import { obtainText } from './obtainText.ts';
import { unlockGoods } from './sample.ts';

/**
 * Replaced before each test of the two groups, so the helpers below have to read it when they are
 * called.
 */
let game: TestGame;

const notice = () => App.msgtip.msgTxt.text;
/** What the client asked for, without what the log-in did. */
const asked = () => game.sent.map(([id, ...values]) => [id, ...values]);

/** A row that the list may still have to make. */
function row(list: List, index: number): DisplayObject {
  // Rows are made during layout, so it is forced before one is asked for.
  game.stage.layoutNow();
  return list.getRendererAt(index) as DisplayObject;
}

async function openPage<View>(id: string): Promise<View> {
  const frame = await game.open<TabFrame>(id);
  const view = await game.until(() => frame.currView, `the page ${id}`);
  // Emptied in place, so that asked() begins with what the test itself does.
  game.sent.length = 0;
  return view as unknown as View;
}

describe('with a server', () => {
  beforeEach(async () => {
    // The 2 for tops becomes the number on the mark beside the name, which a later test reads as
    // '2'.
    game = await startGame({ startAs: { chapter: 5, tops: 2 } });
  });

  it('unlocks a head with its portrait, then wears it', async () => {
    const view = await openPage<HeadView>('HeadView');
    // Head 1 asks for level 1, so a new player owns it from the log-in and wears it.
    expect([view.subType, view.useImg.visible, view.sureBtn.enabled]).toEqual([1, true, false]);
    const cell = (index: number) => row(view.itemList1, index) as HeadImageItem;

    // Nothing unlocks this one.
    game.tap(cell(1));
    // Head 2 has no goods in the bag, so the tap ends in a notice and sends nothing.
    game.tap(view.sureBtn);
    expect([asked(), notice()]).toEqual([[], 'You do not have the unlock item']);

    // One portrait for head 3 is in the bag. Its grade 0 is below the highest grade 1, so it shows
    // the lock and the dot together.
    game.tap(cell(2));
    expect([view.sureBtn.label, cell(2).maskImg.visible, cell(2).redPointImg.visible]).toEqual([
      'Unlock',
      true,
      true,
    ]);
    game.tap(view.sureBtn);
    await game.until(() => view.sureBtn.label === 'Use', 'the head');
    // The single portrait is used up, and the lock goes with it.
    expect([held(game.player, unlockGoods(HEAD, 3)), cell(2).maskImg.visible]).toEqual([0, false]);
    game.tap(view.sureBtn);
    await game.until(() => App.playerVo.currentHead === 3, 'the new head');
    expect([view.useImg.visible, view.sureBtn.enabled, cell(0).useImg.visible]).toEqual([true, false, false]);
  });

  it('raises a frame while its goods last', async () => {
    const view = await openPage<HeadFrameView>('HeadFrameView');
    // Turns to the animated frames. The second of them is frame 6, with four of its goods in the
    // bag: one unlocks it and one raises it.
    game.tap(view.flashBtn);
    game.tap(row(view.itemList, 1));
    game.tap(view.sureBtn);
    await game.until(() => view.stepBtn.visible, 'the frame');
    // Read after the unlocking, so that only the step to grade 2 counts. The frame's p1 then goes
    // from 375 to 425.
    const power = view.fightView.fightCap;
    game.tap(view.stepBtn);
    await game.until(() => App.playerVo.frame[6] === 2, 'its second grade');
    expect(view.fightView.fightCap).toBeGreaterThan(power);
  });

  it('speaks in another bubble', async () => {
    const view = await openPage<ChatBubbleView>('ChatBubbleView');
    game.tap(row(view.itemList, 2));
    game.tap(view.sureBtn);
    // A grade above 0 means owned. Wearing is a second request, so it has to wait for this.
    await game.until(() => App.playerVo.chatBubble[3], 'the bubble');
    game.tap(view.sureBtn);
    await game.until(() => App.playerVo.currBubble === 3, 'its use');
  });

  it('takes head and frame together, but only owned ones, and hides the mark', async () => {
    const frame = await game.open<HeadImageFrame>('HeadImageFrame');
    game.sent.length = 0;
    expect([frame.headLab.text, frame.markLab.text, frame.markGroup.visible]).toEqual([
      'Newcomer (owned)',
      '2',
      true,
    ]);
    // Head 4 asks for level 30. The tap explains that, but the chosen head stays 1.
    game.tap(row(frame.headList, 3));
    expect([notice(), frame.type1]).toEqual(['Reach level 30 to get it', 1]);
    game.tap(frame.sureBtn);
    expect(notice()).toBe('You do not own this head image');
    // Changes the record on the server, as if the head had been earned while the frame was open.
    // The head tapped before then becomes the chosen one.
    heads.change(game.player, { head: { 1: 1, 4: 1 } });
    await game.until(() => frame.type1 === 4, 'the head that was won meanwhile');
    expect(frame.headLab.text).toContain('(owned)');
    game.tap(row(frame.headList, 0));
    game.tap(frame.sureBtn);
    // One tap on the button sends two requests, one for the head and one for the frame.
    expect(asked()).toEqual([
      [30041, 1],
      [30026, 1],
    ]);

    // The portrait for this one lies in the bag.
    game.tap(row(frame.headList, 2));
    // The notice is still the one from the tap before; choosing a head whose goods are held adds
    // none.
    expect([frame.sureBtn.label, notice()]).toEqual(['Unlock', 'Now in use']);
    game.tap(frame.sureBtn);
    await game.until(() => frame.type1 === 3, 'the head');
    expect(frame.sureBtn.label).toBe('Use');
    game.sent.length = 0;

    // The second tap comes before the answer, so it brings a notice and no second request.
    game.tap(frame.checkBox2);
    game.tap(frame.checkBox2);
    expect([asked(), notice()]).toEqual([[[30019, 2, 0]], 'Please wait a moment before trying again']);
    await game.until(() => frame.checkBox2.selected, 'the answer');
    expect(frame.markGroup.visible).toBe(false);
  });
});

describe('by itself', () => {
  beforeEach(async () => {
    game = await startGame();
  });

  // A step reads "from grade, way of drawing, what to draw". With steps at 1, 5 and 10, grade 7
  // takes the one at 5, whose x is no number and gives icon 0. Grade 12 takes the one at 10 and
  // gives icon 8, and grade 0 comes before them all and draws nothing.
  it.each([
    { p3: 2, p5: '', grade: 0, shows: IconManager.getFrameIcon(9) },
    { p3: 1, p5: '', grade: 4, shows: IconManager.getgameIcon(1, 9) },
    { p3: 5, p5: '', grade: 4, shows: IconManager.getgameIcon(1, 9) },
    { p3: 3, p5: '5,1,7', grade: 0, shows: IconManager.getFrameIcon(7) },
    { p3: 3, p5: '1,1,6|5,1,x|10,1,8', grade: 7, shows: IconManager.getFrameIcon(0) },
    { p3: 4, p5: '1,1,6|5,1,x|10,1,8', grade: 12, shows: IconManager.getFrameIcon(8) },
    { p3: 4, p5: '1,1,6|5,1,x|10,1,8', grade: 0, shows: null },
    { p3: 4, p5: '1,2,dragon', grade: 1, shows: null, movie: true },
  ])(
    'draws a frame of kind $p3 with steps "$p5" at grade $grade',
    ({ p3, p5, grade, shows, movie = false }) => {
      // The icon is the only child at first, so more than one child means that a movie was added.
      const item = GObj.create(HeadAnimationItem);
      item.setHeadBgEff({ tid: 63009000001, p3, p5 }, 9, grade);
      expect([item.icon.source, item.numChildren > 1]).toEqual([shows, movie]);
      // A row can be used again for another frame, so the reset has to remove both picture and
      // movie.
      item.resetItem();
      expect([item.icon.source, item.numChildren]).toEqual([null, 1]);
    },
  );

  // Way 12 has no text, so the answer is empty. The shop needs no number.
  it.each([
    [1, 3, 'Reach VIP 3 to get it'],
    [8, 3, 'Get it from limited events'],
    [9, undefined, 'Get it from the shop'],
    [12, 3, ''],
  ])('says how to get a look of way %i', (p1, p2, text) => {
    expect(obtainText({ tid: 1, p1, p2 })).toBe(text);
  });
});

it('lights looks whose goods are in the bag', async () => {
  await startGame();
  // The 901 inside the tid is the sub type that the rules are asked for below.
  const head = { tid: 62_901_000_001, cost: '360000001', maxgrade: 2, p3: 3 };
  TemplateManager.upgradeTempCate.setup({ [head.tid]: head });
  let count = 0;
  // Reads count at each call, so the bag can change without being provided anew.
  const getGoodsCountByGoodsId = (tid: number) => (tid === 360_000_001 ? count : 0);
  provide({ goods: () => ({ getGoodsCountByGoodsId }) as never });
  const ask = () => [
    RedPointUtils.checkHeadUpgrade(901),
    RedPointUtils.checkHeadPageRp(3),
    RedPointUtils.checkHeadPageRp(2),
    RedPointUtils.checkHeadRp(),
    RedPointUtils.checkHeadFrameEnter(),
  ];
  // The bag is empty, so the look stays dark although its grade 0 is below 2.
  expect(ask()).toEqual([false, false, false, false, false]);
  // One of the goods lights the head, its page 3 and the whole tab, but neither page 2 nor the
  // frames.
  count = 1;
  expect(ask()).toEqual([true, true, false, true, false]);
  // Grade 2 is the highest, so everything goes dark although the goods are still there.
  App.playerVo.head[901] = 2;
  expect(ask()).toEqual([false, false, false, false, false]);
});
