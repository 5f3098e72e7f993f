/*
 * Answers the draw on the server: play checks the player, settles on one or ten notes and lets the
 * book draw, then adds the points. The book gets its prizes from the tier the melody is on. Its
 * hook won relies on taken having run before it, because taken stores the tier that the places
 * belong to.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { freeRolls } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { drawBook } from '#server/core/drawBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { HarmonyGoods } from '../state/goods.ts';
import { isHarmonyReady } from '../state/sample/isHarmonyReady.ts';
import { earnTreasure } from '../treasure/world.ts';
import { drawCosts, NOTES, POINTS, poolCount, poolKey, TEN } from './rules.ts';
import { weights } from './sample.ts';

const { harmonyDrawInfo } = Incoming.HarmonyMsgProxy;

/** The line that the melody is on, and the one of the last draw. */
const melodies = slice('harmonyMelody', () => ({ step: 1, last: 1 }));
const luck = freeRolls();

const poolOf = (tier: number) => (TemplateManager.getPreviewByKey(poolKey(tier)) ?? '').split('|');

const book = drawBook({
  name: 'harmony',
  // Weights go by place, so a pool needs as many prizes as there are weights. Place 7 is the great
  // one.
  prizes: (player) =>
    poolOf(melodies(player).step).map((goods, place) => ({
      goods,
      weight: weights[place],
      great: place === NOTES - 1,
    })),
  price: (_player, count) => drawCosts()[count === TEN ? 1 : 0],
  taken(player, places) {
    const melody = melodies(player);
    melody.last = melody.step;
    // With five tiers, step 4 gives 4 % 5 + 1 = 5 and step 5 gives 5 % 5 + 1 = 1.
    if (places.length >= TEN || luck.chance(50)) melody.step = (melody.step % poolCount()) + 1;
  },
  won(player, places) {
    const { step, last } = melodies(player);
    player.send(harmonyDrawInfo, { step, won: places.map((place) => [last, place] as const) });
  },
});

function play(player: Player, count: unknown): void {
  if (!isHarmonyReady(player)) player.notice('dsa_2');
  else {
    // Whatever the client sends, anything but the number 10 plays one note.
    const notes = count === TEN ? TEN : 1;
    if (book.draw(player, notes)) earnTreasure(player, POINTS * notes);
  }
}

export default defineWorld({
  requests: { [Outgoing.HarmonyMsgProxy.sendHarmonyDraw]: play },
  login: { player: (player) => player.send(harmonyDrawInfo, { step: melodies(player).step }) },
  grown(player) {
    if (isHarmonyReady(player)) give(player, [{ tid: HarmonyGoods.REED, count: 12 }]);
  },
});
