/*
 * Runs a GameServer with the ground and arena worlds and checks what the arena has mailed once a
 * day has passed. The tests move the game's clock themselves with moveBy, and read the outcome
 * from the player's mail book.
 */
import { expect, it } from 'vitest';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { mailBook } from '#server/core/mailBook';
import ground from '#server/core/world';
import { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { WIN_BOX } from './rules.ts';
import { arenaRanking, challenge, duelist, endDuel } from './sample/duels.ts';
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
  // Takes the first box, counted from 0 here, which leaves only the second for the mail. The
  // preview expected below counts from 1 and is therefore number 2.
  claimWins(player, 0);
  game.moveBy(DAY);
  const goods = mailBook(player).mails.flatMap((mail) => mail.goods);
  game.stop();
  expect(goods).toEqual(amountsOf(TemplateManager.getPreviewByTypeId(WIN_BOX, 2)));
});

it('pays whoever was first at midnight, also if he comes back when another one has taken his place', () => {
  // Nobody else can take the place of the strongest.
  const strong = { attributes: () => ({ cap: 1e9 }) };
  const game = new GameServer({ features: [ground, arena, strong] });
  const come = (player: Player) =>
    game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  const beats = (player: Player, uid: number) => {
    // Sets the rival by hand, so the duel doesn't depend on whom a search would offer.
    duelist(player).rivals = [uid];
    challenge(player, uid);
    game.moveBy(2000);
    endDuel(player, true);
  };
  const [best, other] = ['Best', 'Other'].map((name) =>
    game.createRole(1, name, 1, { day: 20, chapter: 90 }),
  );
  const session = come(best);
  beats(best, arenaRanking(best).list[0].uid as number);
  // Best has to be away when the day changes and also when he loses his place, so that his mail
  // can't come from his being there.
  session?.lost();
  come(other);
  game.moveBy(DAY);
  // Comes after the change of day: Other is first now, but wasn't at midnight.
  beats(other, best.id);
  come(best);
  const places = mailBook(best).mails.map(({ params }) => params);
  game.stop();
  // Exactly one letter, and it names place 1. A letter for the place he has since lost would fail
  // here too.
  expect(places).toEqual([[1]]);
});
