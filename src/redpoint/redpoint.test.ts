/*
 * Tests the three ways in which dots are worked out: rules asked by name, work queued for a later
 * frame, and numbered rules with their registered targets. Before each test a new game starts and
 * three mock rules are brought in as a feature: one is lit, one throws and one answers by its
 * argument.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { collectFeatures } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Button } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { anyRed } from './anyRed.ts';
import { RedManager } from './RedManager.ts';
import { RedPointUtils } from './RedPointUtils.ts';

let game: TestGame;
const checkExclusiveRed = vi.fn(() => true);
const checkCombineRedPoint = vi.fn(() => {
  throw new Error('no data yet');
});
const checkArtifact = vi.fn((line: number) => line === 45);

beforeEach(async () => {
  vi.clearAllMocks();
  game = await startGame();
  const rules = { checkExclusiveRed, checkCombineRedPoint, checkArtifact };
  collectFeatures({ './features/some/feature.ts': { rules } });
});

it('asks the rules that features bring; a missing or failing one lights nothing', () => {
  expect(RedPointUtils.checkExclusiveRed()).toBe(true);
  expect(RedPointUtils.checkPavilion()).toBe(false);
  expect([RedPointUtils.checkCombineRedPoint(), RedPointUtils.checkCombineRedPoint()]).toEqual([
    false,
    false,
  ]);
  // Two failing asks leave one warning, because the rule book remembers the names that have
  // failed.
  expect(game.warnings.filter((line) => line.includes('checkCombineRedPoint'))).toHaveLength(1);

  const joined = anyRed(
    'checkPavilion',
    'checkCombineRedPoint',
    ['checkArtifact', 41],
    ['checkArtifact', 45],
    () => {
      throw new Error('asked in vain');
    },
  );
  expect(joined()).toBe(true);
  expect(checkArtifact.mock.calls).toEqual([[41], [45]]);
});

it('runs queued work once, when its first request has waited, two a frame', async () => {
  const done: string[] = [];
  const ask = (key: string, run = () => void done.push(key)) => App.rq.addQueue(key, run);
  ask('young');
  await game.advance(100);
  // The key is still waiting, so this function is dropped and the first request keeps its time: at
  // 200 ms it has waited long enough.
  ask('young', () => void done.push('a later request'));
  await game.advance(100);
  expect(done).toEqual(['young']);

  ask('broken', () => {
    throw new Error('broken');
  });
  for (const key of ['a', 'b', 'c']) ask(key);
  done.length = 0;
  await game.advance(200);
  // `broken` and `a` take the two places of the first frame, for failed work counts too; `b` and
  // `c` follow on a later one.
  expect(done).toEqual(['a']);
  await game.advance(100);
  expect(done).toEqual(['a', 'b', 'c']);
  await game.advance(300);
  expect(done).toHaveLength(3);

  // A clock that is set back holds nothing up.
  ask('patient');
  // The entry's time is drawn back to the new clock, so it waits 200 ms from there and not a
  // further minute.
  App.clock.serverTime -= 60_000;
  await game.advance(300);
  expect(done).toContain('patient');
});

it('shows the answer of a numbered rule to all who registered for it', async () => {
  const [first, second] = [new Button(), new Button()];
  const registry = RedManager.instance;
  registry.register(first, 1);
  expect(first.icon).toBe(StaticData.RED_POINT_PNG);

  checkExclusiveRed.mockReturnValue(false);
  const told = vi.fn();
  registry.register(told, 1, 2);
  registry.register(second, 1);
  // The callback hears false twice: at its own registration and again when `second` registers.
  expect([first.icon, second.icon, told.mock.calls]).toEqual([null, null, [[false], [false]]]);
  expect([registry.check(1, true), registry.check(2)]).toEqual([false, false]);
  // One ask for each registration; the cached check and the unknown rule 2 add none.
  expect(checkExclusiveRed).toHaveBeenCalledTimes(3);

  registry.clear(first, 1);
  checkExclusiveRed.mockReturnValue(true);
  for (let i = 0; i < 50; i++) DispatcherManager.dispatch(GEvent.GOODS_UPDATE);
  await game.advance(400);
  // Fifty events are joined into a single ask, the fourth.
  expect(checkExclusiveRed).toHaveBeenCalledTimes(4);
  expect([first.icon, second.icon]).toEqual([null, StaticData.RED_POINT_PNG]);
});
