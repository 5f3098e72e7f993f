/*
 * Checks that another try at a boss or a mine is sold while there is still time to use it today,
 * and refused later. Each row names two hours: at the first the purchase has to cost something, at
 * the second nothing. For both, the clock is moved on, the purse refilled and the row's own
 * preparation run before the purchase is sent.
 */
import { expect, it } from 'vitest';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import type { Player } from '#server/Player';
import { CampaignMsgProxy } from '../src/features/campaign/state/CampaignMsgProxy.ts';
import { HarmonyMsgProxy } from '../src/features/harmony/state/HarmonyMsgProxy.ts';
import { DragonMsgProxy } from '../src/features/wars/mines/DragonMsgProxy.ts';
import { miner } from '../src/features/wars/mines/sample/mines.ts';
import { startGame } from './startGame.ts';

const HOUR = 3600;
const SEASON_BEAST = 30516;

/**
 * When no such season is found, the id sent is 0.
 */
const buyHunt = () =>
  FunnyMsgProxy.sendReceiveReward(App.funny.getCurrSeasnFunnyByType(SEASON_BEAST, 1)?.bagList[0]?.id ?? 0);

/** All of them have fallen, and come back after their rest. */
const bossesFall = (player: Player) => {
  const { game, realm } = player;
  const now = game.clock.second();
  // Half an hour from now, in seconds. A boss that falls at 21:45 is back at 22:15, which the test
  // takes as too late for a sale.
  const bosses = App.campaign.turnupBossInfo.boss.map(({ bid }) => [bid, now + HOUR / 2]);
  Object.assign(
    player.slice('turnupFallen', () => ({})),
    Object.fromEntries(bosses),
  );
  Object.assign(
    realm.slice('harmonyBosses', () => ({})),
    { backAt: now + HOUR / 2 },
  );
};

type Row = [what: string, hours: number[], buy: () => void, before: (player: Player) => void];

it.each<Row>([
  ['the beast of the season', [15, 23], buyHunt, () => {}],
  ['the boss of harmony', [15, 23], () => HarmonyMsgProxy.sendHarmonyBoss(2), () => {}],
  ['one that has fallen', [15, 21.75], () => HarmonyMsgProxy.sendHarmonyBoss(2), bossesFall],
  ['the bosses of the reborn', [15, 20], () => CampaignMsgProxy.sendTurnupBossBuy(2), bossesFall],
  ['the bosses who stand', [15, 23.9], () => CampaignMsgProxy.sendTurnupBossBuy(2), () => {}],
  ['the mines', [15, 23], DragonMsgProxy.buyAttack, (player) => Object.assign(miner(player), { left: 0 })],
])('sells another try at %s only as long as it can be used today', async (_what, hours, buy, before) => {
  const game = await startGame({ startAs: { day: 16, chapter: 300, vip: 20 } });
  const { player } = game;
  const paid: boolean[] = [];
  for (const hour of hours) {
    const now = player.game.clock.second();
    const at = dayStart(now) + hour * HOUR;
    // The clock goes only forward: an hour that has passed today is taken from tomorrow. At 16:00
    // with 15 wanted the difference is -3600, and with a day added 82,800 seconds.
    player.game.moveBy((at - now + (at < now ? DAY_SECONDS : 0)) * 1000);
    await game.advance(1000);
    // Refilled for both hours, since the first purchase is expected to spend some.
    await game.hold(StaticData.TID_JADE_ID, 1000);
    await game.hold(StaticData.TID_POINT_ID, 1000);
    before(player);
    buy();
    await game.advance(300);
    // Both currencies hold 1000 before the purchase, so a sum under 2000 shows that one of them
    // has paid.
    paid.push(App.playerVo.fjade + App.playerVo.point < 2000);
  }
  expect(paid).toEqual([true, false]);
});
