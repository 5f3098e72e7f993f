import { type Gate, gate } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import type { RankKey } from '#core/ranks/records';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';

const MAGIC_SWITCH = 45;

/** A list of the rank screen. */
export interface RankList {
  type: RankKey;
  /** The key of its name, and the sign of its tab. */
  label: TextKey;
  sign: string;
  /** The title that the first place brings. */
  title?: number;
  /** The key of what its players are ranked by, with a place for the number. */
  counts: TextKey;
  /** The member of the first one's record with the companion whose list it is. */
  companion?: 'pet' | 'fere' | 'fire' | 'sword';
  gates?: () => Gate[];
}

const byPower = (
  type: RankKey,
  label: TextKey,
  sign: string,
  title?: number,
  more?: Partial<RankList>,
): RankList => ({ type, label, sign, title, counts: 'rank30', ...more });

const T = RankType;
const S = StaticData;
const byScore = { counts: 'godKingRank_1' } as const;
const magicGates = () => [gate(() => isopen(MAGIC_SWITCH))];

/** All of them, in the order of their tabs. */
export const RANK_LISTS: readonly RankList[] = [
  byPower(T.grade, '433', 'mountain-road', S.APPELL_GRADE, { counts: 'rank_level' }),
  byPower(T.cap, '434', 'crown', S.APPELL_CAP),
  byPower(T.rank_magic, 'rank19', 'magic-swirl', S.APPELL_PK, { gates: magicGates }),
  byPower(T.faction_boss, '437', 'minotaur', undefined, byScore),
  byPower(T.rank_arena, 'rank25', 'crossed-swords', S.APPELL_ARENA),
  byPower(T.rank_equip, 'rank12', 'breastplate', S.APPELL_EQUI),
  byPower(T.rank_celestial, 'rank13', 'star-formation', S.APPELL_CELESTIAL),
  byPower(T.rank_wing, 'rank14', 'feathered-wing', S.APPELL_WINGS),
  byPower(T.rank_mount, 'rank15', 'horse-head', S.APPELL_MOUNT),
  byPower(T.rank_pet, 'rank17', 'paw', S.APPELL_PET, { companion: 'pet' }),
  byPower(T.rank_soul, 'rank55', 'soul', S.APPELL_SOUL),
  byPower(T.rank_fire, 'rank_fires', 'flame', S.APPELL_FIRE, { companion: 'fire' }),
  byPower(T.rank_zedling, 'rank_swords', 'sword-array', S.APPELL_ZEDLING, { companion: 'sword' }),
  byPower(T.rank_fere, 'rank16', 'shaking-hands', S.APPELL_FERE, { companion: 'fere' }),
  byPower(T.rank_divine, 'rank18', 'anvil', S.APPELL_DIVINE),
  byPower(T.rank_demonsupTower, 'rank28', 'pagoda', S.APPELL_DEMONTOWER, { counts: 'rank_floor' }),
  byPower(T.rank_child, 'rank_children', 'baby-face', S.APPELL_CHILD),
  byPower(T.rank_combat, 'rank_talismans', 'scroll-unfurled', S.APPELL_COMBAT),
  byPower(T.godwill_rank, 'rank_gods', 'prayer', S.APPELL_GODWILL),
];
