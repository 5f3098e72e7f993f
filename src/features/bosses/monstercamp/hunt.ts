import { type Amount, amountsOf, type Cost } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { Deed, deed } from '#server/core/deed';
import type { Standing, WarRoom } from '#server/core/warRoom';
import type { Warrior } from '#server/core/warriors';
import type { Player } from '#server/Player';
import type { HuntResult } from './MonsterCampMsgProxy.ts';

const { MonsterCampMsgProxy: Tell } = Incoming;

interface Spoils {
  /** For the owner of the boss, and for all who have struck it. */
  owner: Cost;
  all: Cost;
}

const items = (goods: readonly Amount[]) => goods.map(({ tid, count: ct }) => ({ tid, ct }));

/** A hunt for a single boss is over, with its fall or without: everybody has his share, and goes home. */
export function closeHunt(
  war: WarRoom,
  kind: HuntResult['kind'],
  post?: Standing,
  owner?: Warrior,
  spoils?: Spoils,
): Player[] {
  const hunters = post ? war.strikersOf(post) : [];
  if (owner?.player && !hunters.includes(owner.player)) hunters.push(owner.player);
  for (const player of war.fighters) {
    const isHunter = hunters.includes(player);
    const [own, shared] = [owner?.player === player, isHunter].map((wins, index) =>
      wins && spoils ? amountsOf([spoils.owner, spoils.all][index]) : [],
    );
    war.reward(player, [...own, ...shared]);
    if (isHunter) deed(player, Deed.BOSS);
    player.send(Tell.monsterDevilEnd, { kind, items1: items(own), items2: items(shared) });
  }
  war.close();
  return hunters;
}

/** Whose the bosses of a map are. */
export const tellOwners =
  (name: 'bosses' | 'devils') =>
  (war: WarRoom): void =>
    war.tell(Tell.monscampBelongUpdate, {
      [name]: Object.fromEntries(war.posts.map(({ id, owner }) => [id, owner])),
    });

/** Who is there, by families. A player without one counts himself. */
export function tellCounts(war: WarRoom, devil?: { falls: number }): void {
  const there = [...war.warriors.values()].filter(({ player, present }) => !player || present);
  const pvpFamilyCountDict: Record<string, number> = {};
  for (const { family } of there)
    if (family) pvpFamilyCountDict[String(family)] = (pvpFamilyCountDict[String(family)] ?? 0) + 1;
  for (const player of war.players) {
    const memberCount = there.length;
    const familyCount = pvpFamilyCountDict[String(war.warriors.get(player.id)?.family)] ?? 1;
    const devilMapInfo = devil && { count: memberCount, fcount: familyCount, fnum: devil.falls };
    player.send(Tell.monsterMemberCount, {
      memberCount,
      familyCount,
      pvpFamilyCountDict,
      ...(devilMapInfo && { devilMapInfo }),
    });
  }
}
