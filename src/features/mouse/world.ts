/*
 * Runs the copies on the server: when each one opens, who may fight or sweep a stage, what that
 * brings, and which prizes are drawn. The counts of a player lie in the tunnels slice and are
 * reached through own, which empties them when a new run is on. A fight or a sweep names only a
 * map, so copyAt works out the copy from the map and the cleared counts. Refusal, foes, power and
 * spoils all follow from the present stage, and clear alone moves it on after a win or a sweep.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { hasBit, withBits } from '#core/hasBit';
import { freeRolls } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { TextKey } from '#core/text/TextTable';
import { activityBook } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { attributesOf, role } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { goldMouse } from './activity.ts';
import {
  COPIES,
  drawPrice,
  EARLY,
  guardOf,
  MOUSE_MAP,
  opensAt,
  powerOf,
  prizeKey,
  SECOND,
  STAGES,
  spoilsKey,
  stageOf,
  sweepConf,
} from './rules.ts';
import { madeFor } from './sample.ts';

const { GoldMouseMsgProxy: Ask } = Outgoing;
const { GoldMouseMsgProxy: Tell } = Incoming;

/**
 * The sum of first and every also decides the variant: 2 + 14 = 16, so a player on day 15 still
 * has variant 1 and one on day 16 has SECOND.
 */
const RUNS = { first: 2, days: 7, every: 14 };
const luck = freeRolls();

/** Server days before this one belong to the first run. */
const variantOf = ({ day }: Player): number => (day < RUNS.first + RUNS.every ? 1 : SECOND);

const book = activityBook(goldMouse, {
  runs: RUNS,
  describe: 'mouse_title',
  bags: [],
  own: (player) => ({ p1: variantOf(player) }),
});

const tunnels = slice('goldMouse', () => ({
  /** The run that it belongs to. The next one begins anew; until then whoever still fights has his stage. */
  start: 0,
  cleared: {} as Record<number, number>,
  drawn: {} as Record<number, number>,
}));

/**
 * Read the counts through this and not through tunnels, or those of an earlier run turn up in a
 * new one.
 */
function own(player: Player) {
  const { start } = book.state(player);
  const state = tunnels(player);
  if (state.start !== start && book.isRunning(player))
    Object.assign(state, { start, cleared: {}, drawn: {} });
  return state;
}

const copies = Array.from({ length: COPIES }, (_, index) => index + 1);

/**
 * Both records begin empty, so a copy without an entry is sent as 0 and the client gets a number
 * for each copy.
 */
function tell(player: Player): void {
  const { cleared, drawn } = own(player);
  const all = (counts: Record<number, number>) =>
    Object.fromEntries(copies.map((copy) => [copy, counts[copy] ?? 0]));
  player.send(Tell.message1099, all(cleared));
  player.send(Tell.goldMouseLuckInfo, all(drawn));
}

function isOpen(player: Player, copy: number): boolean {
  const { start } = book.state(player);
  const early = EARLY[copy - 1];
  const isDue = opensAt(start, copy) <= player.game.clock.second();
  // A 0 in EARLY means that no grade opens the copy before its time. Neither the time nor the
  // grade helps once the run is over.
  return book.isRunning(player) && (isDue || (early > 0 && role(player).vipGrade >= early));
}

/** The copy whose next stage lies on this map. */
const copyAt = (player: Player, mapId: number): number | undefined =>
  copies.find((copy) => {
    // A copy with all stages cleared must drop out here, because stageOf still names a stage for
    // it and its map would go on matching.
    const cleared = own(player).cleared[copy] ?? 0;
    return cleared < STAGES && guardOf(stageOf(copy, cleared))?.mapid === mapId;
  });

const stageAt = (player: Player, copy: number) => stageOf(copy, own(player).cleared[copy] ?? 0);

function refusalOf(player: Player, mapId: number): TextKey | undefined {
  const copy = copyAt(player, mapId);
  if (!copy) return 'gold_mouse_11';
  return isOpen(player, copy) ? undefined : 'public134';
}

/**
 * From here on stageAt and copyAt speak of the next stage, so spoils have to be worked out before
 * this is called.
 */
function clear(player: Player, copy: number): void {
  const { cleared } = own(player);
  cleared[copy] = (cleared[copy] ?? 0) + 1;
  tell(player);
  deed(player, Deed.BOSS);
}

const spoilsAt = (player: Player, copy: number) =>
  amountsOf(TemplateManager.getPreviewByKey(spoilsKey(stageAt(player, copy))));

/** A piece that nobody has had yet. */
function draw(player: Player, copy: number): void {
  const { drawn } = own(player);
  const mask = drawn[copy] ?? 0;
  const left = Array.from({ length: STAGES }, (_, place) => place).filter((place) => !hasBit(mask, place));
  // Payment is tried last, so a closed or emptied copy costs the player nothing.
  if (!isOpen(player, copy)) player.notice('public134');
  else if (!left.length) player.notice('gold_mouse_3');
  else if (!pay(player, drawPrice(copy))) player.notice('public015');
  else {
    // With places 0 and 2 drawn, left begins 1, 3, 4; index 1 of it gives place 3, whose prize is
    // number 4, as prizes count from 1.
    const place = left[luck.index(left.length)];
    drawn[copy] = withBits(mask, [place]);
    give(player, TemplateManager.getPreviewByKey(prizeKey(variantOf(player), copy, place + 1)));
    player.send(Tell.goldMouseLuckInfo, { [copy]: drawn[copy] });
  }
}

function sweep(player: Player, mapId: number): void {
  const copy = copyAt(player, mapId);
  const grade = copy ? sweepConf(variantOf(player), stageAt(player, copy)) : 0;
  // Whoever stands in a room of this kind is refused first: a sweep would move the stage on in the
  // middle of the fight.
  const refusal = roomOf(player)?.map.type === MOUSE_MAP ? '35' : refusalOf(player, mapId);
  if (refusal || !copy) player.notice(refusal ?? 'gold_mouse_11');
  else if (!grade || role(player).vipGrade < grade) player.notice('507', grade);
  else {
    give(player, spoilsAt(player, copy), { show: true });
    clear(player, copy);
  }
}

export default defineWorld({
  activities: [book],
  login: { counters: tell },
  newDay: tell,
  requests: {
    // Copies count from 1, which fits the keys of cleared and drawn and the copy - 1 in isOpen.
    [Ask.message980]: (player, copy) => draw(player, whole(copy, 1, COPIES)),
    [Ask.message1011]: (player, _op, mapId) => sweep(player, whole(mapId)),
  },
  rooms: {
    [MOUSE_MAP]: {
      refusal(player, { mapId }) {
        const refusal = refusalOf(player, mapId);
        if (refusal) return refusal;
        // The copy is certain here, since refusalOf has already turned away a map without one.
        const need = powerOf(variantOf(player), stageAt(player, copyAt(player, mapId)!));
        return (attributesOf(player).cap ?? 0) >= need ? undefined : '406';
      },
      foes(player, { mapId }) {
        const stage = stageAt(player, copyAt(player, mapId)!);
        return [foeOf(guardOf(stage)!, madeFor(variantOf(player), stage))];
      },
      reward: (player, { mapId }) => spoilsAt(player, copyAt(player, mapId)!),
      won: (player, { mapId }) => clear(player, copyAt(player, mapId)!),
    },
  },
  /** `mouse:7`: so many stages of each copy cleared. */
  starts: {
    mouse(player, count) {
      const cleared = whole(Number(count), 0, STAGES);
      own(player).cleared = Object.fromEntries(copies.map((copy) => [copy, cleared]));
    },
  },
});
