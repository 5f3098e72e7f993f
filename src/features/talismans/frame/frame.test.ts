/*
 * Plays the talisman frame through a whole game with its server, by tapping and then reading what
 * was sent and shown. The first test follows a legend from asleep to awake, the second the two
 * gates of the combat tab. Both depend on the order of their steps, since later expectations count
 * what earlier taps have left behind.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { attributesOf, role } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TalismanFrame } from './TalismanFrame.ts';

/**
 * Places of the tabs as talismanTabs numbers them.
 */
const [MOUNTS, COMBAT] = [0, 3];
const { COMBAT_OPEN_DAY } = StaticData;
const DAY = 24 * 60 * 60 * 1000;

const dotOf = (game: TestGame, row: number) => findPart(game.stage, `legendList.${row}.redPointImg`);

it('wakes a legend for whoever has come far enough, and tells of the others', async () => {
  const game = await startGame({ startAs: { chapter: 12 } });
  await game.open('TalismanLegendView');
  // Chapter 12 is short of the 18 that the first legend needs, and no other legend is within reach
  // either.
  expect([RedPointUtils.checkTalismanLegend(), dotOf(game, 0)]).toEqual([false, undefined]);
  role.change(game.player, { chapter: 18 });
  await game.advance(100);
  expect(RedPointUtils.checkTalismanLegend()).toBe(true);
  expect(dotOf(game, 0)).toBeDefined();

  const { hp } = attributesOf(game.player);
  // Emptied so that what is counted below begins with the tap.
  game.sent.length = 0;
  game.tap('activeBtn');
  // The second tap comes before the answer and must not send a second request.
  game.tap('activeBtn');
  await game.advance(200);
  // Operation 2 is LEGEND, and 1 is the first legend.
  expect(game.sent).toEqual([[Outgoing.TalismanMsgProxy.sendTalisman, 2, 1]]);
  expect([App.talisman.tailsmanLegendInfos, dotOf(game, 0)]).toEqual([{ 1: 1 }, undefined]);
  expect(findPart(game.stage, 'activeBtn')).toBeUndefined();
  expect(attributesOf(game.player).hp).toBeGreaterThan(hp);

  // One that waits says for what; its skill is explained as a beginner would have it.
  const tips = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
  // Rows count from 0, so this is the fifth legend, which waits for a rebirth.
  game.tap('legendList.4');
  game.tap('activeBtn');
  expect(tips).toHaveBeenCalledWith(Language.getString('talisman03', 'The fifth rebirth'));
  game.tap('skillBtn');
  await game.advance(200);
  const { text } = findPart(game.stage, 'skillName') as Label;
  expect(text).toBe(`Zither of the White Crane   ${Language.getString('imm26', 1)}`);
  // Still the one request from waking the first legend: tapping one that waits sends nothing.
  expect(game.sent).toHaveLength(1);
  expect(game.warnings).toEqual([]);
});

it('opens the combat tab on its day, while the server has it switched on', async () => {
  const game = await startGame({ startAs: { chapter: 12, day: COMBAT_OPEN_DAY - 1 } });
  const frame = await game.open<TalismanFrame>(UIConst.TALISMAN);
  const tips: string[] = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  const tap = async () => {
    game.tap('combatBtn');
    await game.advance(100);
    return frame.tabIndex;
  };
  expect(await tap()).toBe(MOUNTS);
  expect(tips).toEqual([Language.getString('public082', COMBAT_OPEN_DAY)]);
  game.world.game.moveBy(DAY);
  await game.advance(2000);
  // A null entry turns the switch off. The day is right by now, so the second tip comes from the
  // switch.
  game.receive(Incoming.CommonMsgProxy.switch, { 1080: null });
  expect([await tap(), tips.length]).toEqual([MOUNTS, 2]);
  // Still two tips: the tab opens without another.
  game.receive(Incoming.CommonMsgProxy.switch, { 1080: { grade: 0 } });
  expect([await tap(), tips.length]).toEqual([COMBAT, 2]);
});
