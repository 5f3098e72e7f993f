import { hash } from '#content/define';
import { powerAt } from '#content/powers';
import { Bag } from '#core/goods/bags';
import { chapterOfRival, rankingOf } from '#core/ranks/world';
import { seededRandom } from '#core/seededRandom';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { goodsTemplate, stacksOf } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { strengthAt } from '#server/core/foes';
import { mounts } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { lendTitle } from '../../character/titles/world.ts';
import { RANK_LISTS } from './rankLists.ts';

/** How much of their power made-up players have from each thing that is ranked. */
const SHARES: Record<string, number> = {
  [RankType.cap]: 1,
  [RankType.rank_magic]: 0.05,
  [RankType.rank_celestial]: 0.16,
  [RankType.rank_wing]: 0.04,
  [RankType.rank_mount]: 0.04,
  [RankType.rank_pet]: 0.05,
  [RankType.rank_soul]: 0.04,
  [RankType.rank_fire]: 0.03,
  [RankType.rank_zedling]: 0.03,
  [RankType.rank_fere]: 0.05,
  [RankType.rank_divine]: 0.08,
  [RankType.rank_child]: 0.02,
  [RankType.rank_combat]: 0.03,
  [RankType.godwill_rank]: 0.03,
};

const LEVELS_A_CHAPTER = 1.5;
/** In a fight of many everybody takes the life of as many bosses of his chapter. */
const BOSSES_A_FIGHT = 2;

/** The most harm that a player has done in such a fight. */
const feats = slice('rankedFeats', () => ({ harm: 0 }));

/** Nobody is equally good at everything. */
const talent = (type: string, strength: number) =>
  seededRandom(hash(`${type} ${strength}`)).between(0.8, 1.2);

const ofPower = Object.entries(SHARES).map(([type, share]) => [
  type,
  (strength: number, day: number) =>
    Math.round(share * powerAt(chapterOfRival(strength, day)) * talent(type, strength)),
]);

/** The more power somebody has, the less of it is gear. */
const gear = (power: number) => 40 * power ** 0.445;

/** What worn pieces are worth by themselves. */
const worn = (bag: number) => (player: Player) =>
  stacksOf(player, bag).reduce((sum, { tid }) => sum + Number(goodsTemplate(tid)?.p2 ?? 0), 0);

/** The titles that first places bring, by their rankings: also those of the practice. The arena awards its own. */
const titles = new Map<string, number>([
  ...RANK_LISTS.flatMap(({ type, title }) =>
    title && type !== RankType.rank_arena ? [[type, title] as const] : [],
  ),
  ...StaticData.MAGIC_PRACTICE_APPELL.map((title, index) => [`rank_mxxxmain_${index + 1}`, title] as const),
]);

export default defineWorld({
  ranks: {
    [RankType.rank_mount]: (player) => mounts(player).mount_cap,
    [RankType.faction_boss]: (player) => feats(player).harm,
    [RankType.rank_equip]: worn(Bag.EQUIPMENT),
    [RankType.rank_divine]: worn(Bag.COLOR_EQUIPMENT),
  },
  deeds: (player, kind, harm) => {
    if (kind === Deed.HARM && harm > feats(player).harm) feats(player).harm = harm;
  },
  leads: (player, type) => {
    const title = titles.get(type);
    if (title) lendTitle(player, title);
  },
  keepsTitle: (player, title) =>
    [...titles].some(([type, own]) => own === title && rankingOf(player, type).place === 1),
  rivals: {
    ...Object.fromEntries(ofPower),
    [RankType.rank_equip]: (strength, day) =>
      Math.round(gear(powerAt(chapterOfRival(strength, day))) * talent(RankType.rank_equip, strength)),
    [RankType.grade]: (strength, day) => Math.round(LEVELS_A_CHAPTER * chapterOfRival(strength, day)),
    [RankType.faction_boss]: (strength, day) =>
      Math.round(
        BOSSES_A_FIGHT *
          strengthAt(chapterOfRival(strength, day)).hp *
          talent(RankType.faction_boss, strength),
      ),
    [RankType.rank_demonsupTower]: (strength, day) => Math.round(chapterOfRival(strength, day) / 2),
  },
});
