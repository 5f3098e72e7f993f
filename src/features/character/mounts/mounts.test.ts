/*
 * Plays the mounts through a started test game, from the tapped button or sent message to the
 * player's resulting state. The cases cover winning and raising a mount, the secret one, the limit
 * on pills, and the lesson from its entry to its last button. Since answers arrive later, the
 * cases wait with until, or advance the clock where nothing is expected to change.
 */
import { expect, it } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { canRaise } from '#core/growth/raiseState';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { lessonTask } from '#core/tasks/sample/lessons';
import type { DisplayObject, Scroller } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { BottomBtnBar } from '#hud/bottom/BottomBtnBar';
import type { MapData } from '#scene/MapData';
import { startGame, type TestGame } from '#test/startGame';
import type { TalismanFrame } from '../../talismans/frame/TalismanFrame.ts';
import type { MountView } from './MountView.ts';
import { mounts } from './mounts.ts';
import { bridleOf } from './sample.ts';

const { PlayerMsgProxy: Ask } = Outgoing;
const { TID_MOUNT, MOUNT_PCTPILL, MOUNT_CH } = StaticData;

async function openMounts(game: TestGame): Promise<MountView> {
  // The frame opens before its tab's page is there, so the page is waited for.
  const frame = await game.open<TalismanFrame>(UIConst.TALISMAN);
  return game.until(() => frame.currView as MountView | null, 'the page');
}

it('activates a mount by one bridle, rides it, and raises it by several', async () => {
  const game = await startGame({ startAs: { goods: `${bridleOf(3)}x5` } });
  App.playerVo.chapter = MOUNT_CH;
  const page = await openMounts(game);
  // The mount that can be won is chosen on opening, although Gold Tiger is third in the stable.
  expect(page.currSelectedTemp?.name).toBe('Gold Tiger');
  expect([page.itemList.dataProvider?.getItemAt(0), page.pillBtn.label]).toEqual([
    expect.objectContaining({ owned: '5/1', dot: true }),
    'Pills 0/5',
  ]);

  game.sent.length = 0;
  game.tap(page.activationBtn);
  await game.until(() => App.player.mountUse === 3, 'the ride');
  // One tap sends a single request, and the new mount is ridden at once; '40003' is the model of
  // the third mount.
  expect([game.sent, App.playerVo.m]).toEqual([[[Ask.sendMountActive, 3]], '40003']);

  game.sent.length = 0;
  // Gold Tiger has quality 4, so a raise takes ceil(4 / 2) = 2 bridles. An offer of one is refused
  // and the grade stays 1.
  App.socket.sendArgs(Ask.sendMountUpState, 3, 1);
  await game.advance(100);
  expect(App.player.mountInfo[3]).toBe(1);
  App.socket.sendArgs(Ask.sendMountUpState, 3, 2);
  await game.until(() => App.player.mountInfo[3] === 2, 'the second grade');
  // Of five bridles, one went on winning the mount and two on the raise; the refused offer cost
  // nothing.
  expect(App.goods.getGoodsCount(bridleOf(3))).toBe(2);
  expect(game.warnings).toEqual([]);
});

it('keeps a secret mount in the shadows, and the last choice with its buttons', async () => {
  const game = await startGame({ startAs: { goods: `${bridleOf(1)}x1` } });
  App.playerVo.chapter = MOUNT_CH;
  const page = await openMounts(game);
  const secret = page.itemList.dataProvider?.length ?? 0;
  // Scrolls far down and lays out anew, so that the last cell can be found and tapped.
  (page.itemList.parent as Scroller).scrollV = 1000;
  game.stage.layoutNow();
  game.tap(page.itemList.getRendererAt(secret - 1) as DisplayObject);
  // The tap on the secret mount changes nothing: Chestnut stays chosen.
  expect([page.currSelectedTemp?.name, page.itemList.selectedIndex]).toEqual(['Chestnut', 0]);
});

it('lets more pills be eaten the further the mounts are', async () => {
  const game = await startGame({ startAs: { goods: `${bridleOf(1)}x40|${MOUNT_PCTPILL}x40` } });
  // With 40 pills in the bag but no mount won, there is still no room for one.
  expect(canRaise(mounts.pctPills, 1)).toBe(false);
  const eat = (count: number) => App.socket.sendArgs(Ask.sendMountPill, 1, 2, count);
  App.socket.sendArgs(Ask.sendMountActive, 1);
  await game.until(() => App.player.mountInfo[1] === 1, 'the mount');
  // Six are over the limit at grade 1 and are refused as a whole; the five sent next fit, so the
  // count ends at 5 and not at 11.
  eat(6);
  eat(5);
  await game.until(() => App.player.mountInfo.snumc_1 === 5, 'the first pills');
  // Nine raises lead from grade 1 to 10. Chestnut has quality 2, so each takes one bridle, and 40
  // are plenty.
  for (let grade = 2; grade <= 10; grade++) App.socket.sendArgs(Ask.sendMountUpState, 1, 1);
  await game.until(() => App.player.mountInfo[1] === 10, 'the tenth grade');
  const { hp } = App.player.playerAttrsInfo;
  // At grade 10 the limit has grown to 15, and 5 + 10 fills it exactly.
  eat(10);
  await game.until(() => App.player.mountInfo.snumc_1 === 15, 'ten more');
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp);
  expect(canRaise(mounts.pctPills, 1)).toBe(false);
});

// At chapter 7 the player already rides a mount, while at 6 one must be won, which puts the
// activation button ahead of the common path.
it.each([
  ['to feed the mount that the player rides', 7, []],
  ['to win one first', 6, ['activationBtn']],
])('teaches %s', async (_, chapter, first) => {
  const game = await startGame({ startAs: { chapter, goods: `${TID_MOUNT}x3|${bridleOf(1)}x1` } });
  App.scene.watched = false;
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  await game.advance(200);
  // Marks the other tasks of the dictionary as complete, which leaves the mount lesson's task as
  // the open one.
  const done = Object.keys(App.task.turnupTaskDict).map((tid) => ({ tid: Number(tid), isComp: 1 }));
  game.receive(4, { turnup: [...done, { tid: lessonTask.mount, pro: 0, isComp: 0 }] });
  const pointed = () => NoviceArrowManager.instance.arrowView?.target as DisplayObject;
  await game.advance(500);
  expect(pointed()).toBe(BottomBtnBar.instance.talismanBtn);
  const seen: string[] = [];
  // Opening the page and winning a mount get longer waits, because MountView delays before it
  // shows the ridden cell.
  for (const wait of [600, ...first.map(() => 600), 200, 200, 200, 200]) {
    const last = pointed();
    game.tap(last);
    await game.until(() => App.ui.getUIById(UIConst.TALISMAN), 'the mounts');
    await game.advance(wait);
    // The arrow has to move on after each tap. The last two targets share the name closeBtn yet
    // are different buttons: the popup's, then the one that leaves the mounts.
    expect(pointed()).not.toBe(last);
    seen.push(pointed()?.name || pointed()?.constructor.name);
  }
  expect(seen).toEqual([...first, 'GalleryCell', 'pillBtn', 'useBtn', 'closeBtn', 'closeBtn']);
  // The tap on useBtn really fed one pill to the first mount.
  expect(App.player.mountInfo.snum_1).toBe(1);
});
