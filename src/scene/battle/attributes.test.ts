/*
 * Compares the attributes that `BattleAttr` declares with those that the templates or a player
 * started at chapter 300 really have.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { startGame } from '#test/startGame';
import { BattleAttr } from './BattleAttr.ts';

/** What nothing gives for good, and why. */
const NOBODY_HAS = {
  fereatkspeed: 'it counts in whole numbers, and the first would double her blows',
  fjdamp: 'it only shows more than was done',
  hurtadd: 'maps write it for as long as their own blessings last, and clear it',
  grudgeprodam: 'it takes a share of any life, also of bosses whom many fight together',
};

test('something gives each attribute that a fight reads', async () => {
  await startGame({ startAs: { chapter: 300 } });
  const { attrtemp = {} } = TemplateManager.allTemplateData ?? {};
  const given = new Set(
    [...Object.values(attrtemp), App.player.playerAttrsInfo].flatMap((record) =>
      Object.entries(record ?? {}).flatMap(([name, value]) => (Number(value) ? name : [])),
    ),
  );
  // The prototype's keys are just the attribute names, since methods of a class aren't enumerable.
  const missing = Object.keys(BattleAttr.prototype).filter((name) => !given.has(name));
  // Equality works both ways: an attribute that gains a source must leave the list.
  expect(missing.sort()).toEqual(Object.keys(NOBODY_HAS).sort());
});
