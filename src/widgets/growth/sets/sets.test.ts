/*
 * Runs a small page of nine cards in a started game, with `PartSetLook` as its skin. The bag gets
 * goods for card 4 before the page is made, so the page should open on group 2. Taps then open a
 * card and change the group, while `opened` and `shown` record what the page called.
 */
import { expect, test } from 'vitest';
import { contributedTable } from '#core/contributions';
import { GObj } from '#core/GObj';
import type { Growth } from '#core/growth/Growth';
import { type SkinData, theme } from '#engine';
import { give } from '#server/core/bag';
import { startGame } from '#test/startGame';
import { type PartSet, PartSetPage } from './PartSetPage.ts';
import { PartSetLook } from './partSetLook.tsx';

/**
 * Group 2 has the cards 3 * (2 - 1) + 1 to 3, which are 4, 5 and 6.
 */
const cards = (group: number) => [1, 2, 3].map((place) => 3 * (group - 1) + place);

/** Nine cards of three kinds, whose kind rises with them. */
class CardPage extends PartSetPage {
  opened = 0;
  shown = 0;
  protected override readonly set: PartSet = {
    ways: [contributedTable('growth').soulGuides as Growth],
    group: contributedTable('growth').guideSuits as Growth,
    groups: () => [1, 2, 3],
    partsOf: cards,
    // The same for each group; `conditionLab` shows it below as 1/3.
    reach: () => ({ have: 1, need: 3, all: false }),
    signOf: (group) => ({ text: `Kind ${group}` }),
    cardOf: (card) => ({ name: `Card ${card}` }),
  };

  protected override openPart(card: number): void {
    this.opened = card;
  }

  protected override showGroup(group: number): void {
    this.shown = group;
  }
}

test('a set opens where something can be done, and raises its groups with their parts', async () => {
  const game = await startGame({ startAs: { chapter: 25 } });
  theme.add({ 'ui/CardPage.exml': PartSetLook({ words: true }) as SkinData });
  const [, second] = [1, 4].map((card) => contributedTable('growth').soulGuides.cost(card, 0, {} as never));
  // The later `count` replaces the one in the cost, so one piece is given.
  give(game.player, { ...(second as { tid: number }), count: 1 });
  await game.advance(100);
  const page = game.stage.addChild(GObj.create(CardPage));
  page.width = 444;
  page.height = 500;
  await game.advance(100);
  expect([page.group, page.shown]).toEqual([2, 2]);
  const read = () =>
    [...page.partList.dataProvider!.source].map((card) => {
      const { name, locked, dot } = card as { name: string; locked: boolean; dot: boolean };
      return [name, locked, dot];
    });
  expect(read()).toEqual([
    ['Card 4', true, true],
    ['Card 5', true, false],
    ['Card 6', true, false],
  ]);
  game.tap('partList.1');
  // Index 1 in group 2 is card 5; -1 says that the tapped cell doesn't stay chosen.
  expect([page.opened, page.partList.selectedIndex]).toEqual([5, -1]);
  game.tap('groupList.0');
  await game.advance(100);
  expect([page.group, page.conditionLab.text]).toEqual([1, 'Ready: 1/3']);
  expect(game.warnings).toEqual([]);
});
