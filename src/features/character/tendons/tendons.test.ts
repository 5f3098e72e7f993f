/*
 * Plays both kinds of tendon through a started game: it opens the real page, taps its buttons and
 * waits until the reply has changed the player's levels. Two further tests need less, one feeding
 * in a message by hand and one checking the split of a level into series and points. Each of the
 * played tests ends by making sure that the game gave no warnings.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { ArrayCollection, DisplayObject } from '#engine';
import { startGame } from '#test/startGame';
import type { StarPoint } from './StarMap.ts';
import { beastTrail } from './sample.ts';
import type { TendonsFrame } from './TendonsFrame.ts';
import type { TendonsView } from './TendonsView.ts';
import { isBreakthrough, seriesOf, tendons, wildStage } from './tendons.ts';
import type { WildTendonsView } from './WildTendonsView.ts';

const { TENDONS_CH, TID_GOLD_ID, TID_POINT_ID } = StaticData;
const { SkillMsgProxy: Ask } = Outgoing;

it('lights a meridian point by point, and gives more for a complete series', async () => {
  const game = await startGame({ startAs: { chapter: TENDONS_CH, goods: `${TID_GOLD_ID}x900000` } });
  const frame = await game.open<TendonsFrame>(UIConst.TENDONS);
  const page = await game.until(() => frame.currView as TendonsView | null, 'the page');
  // Reads the points from the list's data and not from the level, so it checks what the page was
  // given to show.
  const lit = () =>
    (page.pointList.dataProvider as ArrayCollection<StarPoint>).source.map((point) => point.lit);
  const level = () => App.skill.tendonsGradeDict[1] ?? 0;
  expect(page.currSelectedTemp?.name).toBe('Spring Breath');

  // Climbs to the last level before a complete series, whatever level the player starts at. Each
  // tap waits for its reply, as the next pass reads the level again.
  while (level() % 8 !== 7) {
    const before = level();
    game.tap(page.activationBtn);
    await game.until(() => level() > before, 'a point');
  }
  // A level of the form 8n + 7 has all seven points lit. The eighth step completes the series and
  // the points start again dark.
  expect(lit()).toEqual(Array(7).fill(true));
  // Taken before the tap, since the attributes change with the reply.
  const { hp } = App.player.playerAttrsInfo;
  game.tap(page.activationBtn);
  await game.until(() => level() % 8 === 0, 'the series');
  expect(lit()).toEqual(Array(7).fill(false));
  // The step brings the bonus of the new series on top of the usual growth, hence the margin of
  // 40.
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp + 40);

  // The next one waits for a rebirth.
  game.tap(page.itemList.getRendererAt(1) as DisplayObject);
  // The list counts from 0 and tendons from 1, so the row at index 1 is tendon 2.
  expect([page.activationBtn.visible, page.descLab.text !== '', canRaise(tendons, 2)]).toEqual([
    false,
    true,
    false,
  ]);
  expect(game.warnings).toEqual([]);
});

it('unlocks the tendon of a beast, and asks before a breakthrough', async () => {
  const [{ tid }] = beastTrail;
  // One kind of goods for each price: the beast's own for the unlocking, coins for the grades
  // within a stage, points for the breakthrough.
  const game = await startGame({
    startAs: { chapter: TENDONS_CH, goods: `${tid}x3|${TID_GOLD_ID}x9000000|${TID_POINT_ID}x500` },
  });
  const frame = await game.open<TendonsFrame>(UIConst.TENDONS, 1);
  const page = await game.until(() => frame.currView as WildTendonsView | null, 'the page');
  const total = () => App.skill.wildTendonsGradeDict[1] ?? 0;
  game.tap(page.upgradeBtn);
  await game.until(() => total() === 1, 'the tendon');
  // Sends the request directly instead of tapping, one grade at a time, and stops at the grade
  // whose next step is a breakthrough.
  while (!isBreakthrough(total())) {
    const before = total();
    App.socket.sendArgs(Ask.sendWildTendons, 1);
    await game.until(() => total() > before, 'a grade');
  }
  // The unlocking counts as the first of the total, so this is total 11: (11 - 1) gives stage 0,
  // grade 10.
  expect(wildStage(total())).toEqual({ stage: 0, grade: 10 });

  // Emptied first, so that anything found in it later comes from the tap below.
  game.sent.length = 0;
  game.tap(page.upgradeBtn);
  await game.advance(300);
  // The tap alone must send nothing. Only the yes button lets the request go, which takes the
  // total from 11 to 12, stage 1 and grade 0.
  expect(game.sent).toEqual([]);
  game.tap('yesBtn');
  await game.until(() => total() === 12, 'the next stage');
  expect(wildStage(total())).toEqual({ stage: 1, grade: 0 });
  expect(game.warnings).toEqual([]);
});

it('says at the last level of a meridian that no series follows', async () => {
  const game = await startGame();
  // Puts the meridian at its top without playing there. The popup reads the level when it opens,
  // so this has to come first.
  game.receive(Incoming.SkillMsgProxy.tendonsInfo, { 1: MaxLevel.TENDONS_MAX_LEVEL });
  await App.ui.popupByName(null, 'TendonsOtherAttrView', templateOf(tendons, 1));
  expect([game.textOf('currStageTxt'), game.part('nextGroup')]).toEqual(['Highest stage reached', undefined]);
  expect(game.warnings).toEqual([]);
});

// Level 7 lights all points, and 8 turns them into one series with none lit. Level 80 would split
// into 10 and 0, but at the top level seriesOf keeps all seven points lit.
it.each([
  [0, 0, 0],
  [7, 0, 7],
  [8, 1, 0],
  [9, 1, 1],
  [80, 10, 7],
])('at level %i has %i series and %i points', (level, series, lit) => {
  expect(seriesOf(level)).toEqual({ series, lit });
});
