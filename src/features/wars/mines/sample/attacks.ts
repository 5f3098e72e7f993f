import { personOf } from '#core/chat/sample/people';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { mirrorOf } from '#features/campaign/mirror/sample/image';
import { pay } from '#server/core/bag';
import { canHaveEnded, isForsaken } from '#server/core/duel';
import { attributesOf } from '#server/core/records';
import type { Player } from '#server/Player';
import { Attack, type AttackNews, MineLog, Outcome } from '../protocol.ts';
import { floors, getCapCoe, getValueFromConfig, minesOf, mineTemplate, PROTECTIONS } from '../rules.ts';
import {
  earn,
  type Holding,
  holdingAt,
  holdingOf,
  isClosed,
  isRelative,
  isWar,
  liveOn,
  miner,
  note,
  release,
  seize,
  spoils,
  tellAll,
  tellOwn,
  tellWatchers,
  WEAR,
  wear,
} from './mines.ts';
import { count } from './scores.ts';

// How players come by mines: at once, or by a fight against the holder's mirror image.

/** What counts for the score: a fight that was won, and a mine that lay free. */
const [VICTORY, FREE] = [25, 10];
/** Minutes of its income that a raid brings, and that lie ready for whoever takes a mine. */
const [SPOILS, FIRST_CART] = [30, 15];

const answer = (player: Player, news: AttackNews): void =>
  player.send(Incoming.DragonMsgProxy.message31061, news);

interface Target {
  floor: number;
  index: number;
  /** Whom the player has seen there. */
  holder: number;
  kind?: number;
}

/** Why somebody can't attack a mine, as the key of a text. */
function refusal(player: Player, { floor, index, holder }: Target): TextKey | undefined {
  const template = mineTemplate(floor, index);
  if (!isWar(player) || !template) return 'dragoncraft50';
  const uid = holdingAt(player, floor, index)?.uid ?? 0;
  if (uid && isRelative(player, uid)) return 'mines_kin';
  if (!uid && isClosed(player, template)) return 'dragoncraft44';
  if (uid !== holder) return 'mines_changed';
  return miner(player).left > 0 ? undefined : 'dragoncraft42';
}

/** Whoever is much stronger needs no fight, unless the mine is protected. */
function isCrushed(player: Player, { uid, ptype }: Holding): boolean {
  const power = personOf(player, uid)?.power ?? 0;
  return !ptype && attributesOf(player).cap >= power * getCapCoe();
}

export function attack(player: Player, target: Target): void {
  liveOn(player);
  const closed = refusal(player, target);
  if (closed) {
    player.notice(closed);
    tellAll(player);
    return;
  }
  // Whoever goes for the next one has left the last one.
  endFight(player, false);
  const { floor, index, holder: uid } = target;
  // Nobody gives up his own mine without having chosen to.
  const { kind = holdingOf(player) ? Attack.RAID : Attack.MOVE } = target;
  const own = miner(player);
  own.left--;
  own.fight = { floor, index, uid, kind, from: player.game.clock.second() };
  const at = holdingAt(player, floor, index);
  const person = personOf(player, uid);
  if (!at || !person || isCrushed(player, at)) {
    conclude(player, true);
    return;
  }
  tellOwn(player);
  const copy = mirrorOf(person, player);
  const stronger = 1 + (PROTECTIONS.find(({ type }) => type === at.ptype)?.stronger ?? 0) / 100;
  const attr = Object.fromEntries(
    Object.entries(copy.attr).map(([name, value]) => [name, Math.round(Number(value) * stronger)]),
  );
  answer(player, { copy: { ...copy, attr } });
}

/** Each fight ends once. Whoever has lost the mine meanwhile has nothing to lose any more. */
export function endFight(player: Player, won: boolean): void {
  const { from, uid } = miner(player).fight;
  const rival = personOf(player, uid)?.power ?? 0;
  if (!from || !canHaveEnded(player, { from, rival }, won)) return;
  liveOn(player);
  conclude(player, won);
}

/** A page that was lost at somebody's door never told how that has ended. */
export function endForsaken(player: Player): void {
  if (isForsaken(player, miner(player).fight)) endFight(player, false);
}

function conclude(player: Player, won: boolean): void {
  const own = miner(player);
  const { floor, index, uid, kind } = own.fight;
  own.fight = { floor: 0, index: 0, uid: 0, kind: 0, from: 0 };
  const at = holdingAt(player, floor, index);
  const hasChanged = !isWar(player) || (at?.uid ?? 0) !== uid;
  let type: number = Outcome.LOST;
  if (won && hasChanged) {
    own.left++;
    type = Outcome.LATE;
  } else if (won && kind === Attack.RAID) {
    raid(player, at ?? { floor, index, uid: player.id, since: 0, hp: 100, ptype: 0 });
    type = Outcome.RAIDED;
  } else if (won) {
    count(player, at ? VICTORY : FREE);
    seize(player, floor, index);
    earn(player, spoils(player, holdingAt(player, floor, index)!, FIRST_CART));
    type = Outcome.TAKEN;
  } else if (at && !hasChanged) {
    const holder = player.game.players.get(uid);
    if (holder) note(holder, MineLog.DEFENDED, at, player.id);
    at.hp = Math.max(at.hp - WEAR.attack, WEAR.attack);
  }
  tellAll(player);
  tellWatchers(player);
  answer(player, { type });
}

/** Only the spoils: the mine stays with its holder, for as long as it has any strength left. */
function raid(player: Player, at: Holding): void {
  count(player, at.uid === player.id ? FREE : VICTORY);
  earn(player, spoils(player, at, SPOILS));
  note(player, MineLog.RAIDED, at, at.uid);
  if (at.uid === player.id) return;
  const holder = player.game.players.get(at.uid);
  if (holder) {
    note(holder, MineLog.RAID_ON, at, player.id);
    tellOwn(holder);
  }
  wear(player, at, WEAR.raid);
}

/** The best mine within reach, better than `least`. Of those as good a free one comes first, and players come last. */
function bestMine(
  player: Player,
  least: number,
): { floor: number; index: number; holder: number } | undefined {
  const power = attributesOf(player).cap;
  const reachable = floors().flatMap((floor) =>
    minesOf(floor).flatMap((template, place) => {
      const at = holdingAt(player, floor, place + 1);
      const holder = at?.uid ?? 0;
      const isOpen = at ? !isRelative(player, holder) : !isClosed(player, template);
      const strength = holder ? (personOf(player, holder)?.power ?? 0) : 0;
      const { qua = 1 } = template;
      const isWithin = isOpen && !at?.ptype && strength <= power && qua > least;
      const isPlayed = Number(!!player.game.players.get(holder));
      return isWithin ? { floor, index: place + 1, holder, qua, isPlayed, strength } : [];
    }),
  );
  return reachable.sort(
    (one, other) => other.qua - one.qua || one.isPlayed - other.isPlayed || one.strength - other.strength,
  )[0];
}

/** Looks for a mine, and with `take` goes for it at once. Whoever holds the best one finds another to raid. */
export function find(player: Player, take: boolean): void {
  liveOn(player);
  const own = holdingOf(player);
  const least = (own && mineTemplate(own.floor, own.index)?.qua) ?? 0;
  const better = isWar(player) ? bestMine(player, least) : undefined;
  const mine = better ?? (isWar(player) && !take ? bestMine(player, 0) : undefined);
  if (!mine) player.notice(isWar(player) ? 'mines_none' : 'dragoncraft50');
  else if (take) attack(player, { ...mine, kind: Attack.MOVE });
  else {
    tellAll(player);
    answer(player, { found: { floor: mine.floor, index: mine.index } });
  }
}

export function giveUp(player: Player, floor: number, index: number): void {
  liveOn(player);
  const own = holdingOf(player);
  if (own?.floor === floor && own.index === index) release(player, own);
  tellAll(player);
  tellWatchers(player);
}

export function protect(player: Player, kind: number): void {
  liveOn(player);
  const own = holdingOf(player);
  const protection = PROTECTIONS.find(({ type }) => type === kind);
  if (!own || !protection) player.notice('dragoncraft80');
  else if (own.ptype >= kind) player.notice('mines_protected');
  else if (!pay(player, { tid: protection.tid, count: protection.count })) player.notice('public015');
  else own.ptype = kind;
  tellAll(player);
}

export function buyAttack(player: Player): void {
  const own = miner(player);
  const price = { tid: StaticData.TID_JADE_ID, count: getValueFromConfig(3) };
  if (!isWar(player)) player.notice('dragoncraft50');
  else if (own.left >= getValueFromConfig(1)) player.notice('dragoncraft41');
  else if (own.bought >= getValueFromConfig(2)) player.notice('arena8');
  else if (!pay(player, price)) player.notice('moneyType6');
  else {
    own.left++;
    own.bought++;
  }
  tellOwn(player);
}
