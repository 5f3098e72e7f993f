import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { FRAME } from './goals.ts';

const REVELRY = 626;
const LEVELS = 802;

let game: TestGame;

beforeAll(async () => {
  game = await startGame({ startAs: { day: 2, chapter: 70 } });
});

it('takes only what a message names, and tells who listens', () => {
  const heard: string[] = [];
  const events = [GEvent.REVELRY_BOSS_UPDATE, GEvent.MARTAIL_FRISTWIN_UPDATE, GEvent.REVELRY_REDPOINT_UPDATE];
  for (const event of events) game.hear(event, () => heard.push(event));
  const { revelry } = App;
  revelry.killMultiBossCount = 3;
  game.receive(REVELRY, { _multiboss: 0, 5: 0, 1: { 61001: 2 } });
  expect([revelry.killMultiBossCount, revelry.martailState]).toEqual([0, 0]);
  expect(heard).toEqual([GEvent.REVELRY_BOSS_UPDATE, GEvent.REVELRY_REDPOINT_UPDATE]);
  game.receive(REVELRY, { 1: { 62001: 1 }, '8_key': { le: { 1: 2 } } });
  expect([61001, 62001, 63001].map(revelry.getbossState)).toEqual([2, 1, 0]);
  expect([revelry.getPointRewState(1), revelry.revelryPointCnt]).toEqual([2, 0]);
  game.receive(LEVELS, { get_status_0: 5 });
  expect(revelry.upgradeRewStateDict).toEqual({ award_state_0: 5, award_state_1: 0 });
});
