import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';

/** A war order belongs to a growth system: raising that brings the experience of its levels. */
export interface Order {
  /** The number in `jumps` of the way there. */
  way: number;
  /** The screen, or a tab by its id. */
  screen: string;
  /** What counts, by the master types of its growths. */
  masters: readonly number[];
  relic: string;
}

const M = MasterType;
const order = (way: number, screen: string, relic: string, ...masters: number[]): Order => ({
  way,
  screen,
  relic,
  masters,
});

/** By the types that the growth screens ask for. */
export const orders: Readonly<Record<number, Order>> = {
  1: order(247, UIConst.IMM_PET, 'paw', M.PET, M.PET_SKIN, M.PET_ADVANCE),
  2: order(248, UIConst.IMM_FERE, 'heart', M.PARTNER, M.PARTNER_SKIN, M.PARTNER_ADVANCE),
  3: order(167, UIConst.IMM_FIRE, 'flame', M.FIRE, M.FIRE_SKIN, M.FIRE_ADVANCE),
  4: order(169, UIConst.IMM_ZEDLING, 'sparkles', M.ZEDLING, M.ZEDLING_SKIN, M.ZEDLING_ADVANCE),
  5: order(24, 'ArtifactView', 'sword', M.WEAPON, M.WEAPON_SKIN),
  6: order(30, 'PinionView', 'wings', M.WINGS, M.WING_SKIN),
  7: order(121, 'FashionView', 'robe', M.FASHION),
  8: order(398, 'SpiritPages', 'orb', M.SPIRIT, M.SPIRIT_SKIN),
  9: order(399, UIConst.NINE_IMMORTAL, 'swords', M.WEAPON_SKIN),
  10: order(400, 'TenMountView', 'saddle', M.MOUNT),
  11: order(401, 'KnifeView', 'knot', M.WEAPON_SKIN),
  12: order(402, 'WingView', 'feather', M.WING_SKIN),
  13: order(403, 'DarkClothView', 'kimono', M.DARK_CLOTH_PART),
  14: order(197, UIConst.MAGIC_PRACTICE, 'meridian', M.MAGIC_PRACTICE_STAGE),
  15: order(111, 'MountView', 'saddle', M.MOUNT),
  16: order(397, 'CombatTalismanView', 'seal', M.COMBAT_TALISMAN_SMELTING),
  17: order(404, 'TendonsView', 'meditation', M.TENDON),
  18: order(405, 'FlashMainView', 'stars', M.FLASH_COMPANION),
  19: order(406, 'MythicalAniView', 'dragon-claw', M.MYTHICAL_ANIMAL_PART),
};

/** The lines of the levels, and how their conditions number them. */
export const Row = { FREE: 1, PAID: 2 } as const;
export type Row = (typeof Row)[keyof typeof Row];
export const ROWS = [Row.FREE, Row.PAID] as const;
/** Marks the free bag of a level that is worth a look ahead. */
export const SPECIAL = 2;

/** What a claim of the level record asks for. */
export const Claim = { ONE: 1, ALL: 2 } as const;

/** What a level takes and brings, as its preview says. */
export function levelOf(system: number | string, row: Row, level: number): { need: number; goods: string } {
  const [terms = '', ...goods] = (TemplateManager.getPreviewByKey(`${system}_${row}_${level}`) ?? '').split(
    '|',
  );
  const [[need = Number.POSITIVE_INFINITY] = []] = parseNotation(terms, 'rows');
  return { need, goods: goods.join('|') };
}
