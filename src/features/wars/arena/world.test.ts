import { expect, it } from 'vitest';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { mailBook } from '#server/core/mailBook';
import ground from '#server/core/world';
import { GameServer } from '#server/GameServer';
import { WIN_BOX } from './rules.ts';
import { claimWins } from './sample/ladder.ts';
import { climber } from './sample/season.ts';
import arena from './world.ts';

const DAY = 86_400_000;

it('sends by mail the boxes that the victories of a day have opened and nobody has fetched', () => {
  const game = new GameServer({ features: [ground, arena] });
  const player = game.createRole(1, 'Wanderer', 1, { day: 20, chapter: 90 });
  game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  // Enough for two boxes, of which he takes the first.
  climber(player).victory = 3;
  claimWins(player, 0);
  game.moveBy(DAY);
  const goods = mailBook(player).mails.flatMap((mail) => mail.goods);
  game.stop();
  expect(goods).toEqual(amountsOf(TemplateManager.getPreviewByTypeId(WIN_BOX, 2)));
});
