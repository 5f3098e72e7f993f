import { expect, test } from 'vitest';
import { contributedTable } from '#core/contributions';
import { GObj } from '#core/GObj';
import { partsOf } from '#core/growth/attributes';
import { give } from '#server/core/bag';
import { startGame } from '#test/startGame';
import { RaiseButton } from './RaiseButton.ts';

/** Enough to meet every kind of part, while the table grows. */
const PARTS = 5;

test('whatever can be raised rises where its dot is lit, and only there', async () => {
  const game = await startGame({ startAs: { day: 60, chapter: 400, level: 300, vip: 8 } });
  const button = game.stage.addChild(GObj.create(RaiseButton));
  for (const [name, growth] of Object.entries(contributedTable('growth'))) {
    for (const part of partsOf(growth).slice(0, PARTS)) {
      const poor = button.raise(growth, part);
      if (poor.is === 'short') {
        give(game.player, poor.cost);
        await game.advance(100);
      }
      const { grade, is } = button.raise(growth, part);
      const isLit = !!button.icon;
      game.sent.length = 0;
      button.press();
      await game.advance(100);
      const rose = growth.grade(growth.state(), part) - grade;
      const expected =
        is === 'ready' ? { isLit: true, rose: 1, sent: 1 } : { isLit: false, rose: 0, sent: 0 };
      expect({ name, part, is, isLit, rose, sent: game.sent.length }).toEqual({
        name,
        part,
        is,
        ...expected,
      });
    }
  }
  expect(game.warnings).toEqual([]);
});
