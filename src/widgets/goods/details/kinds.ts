/*
 * Joins the functions for powers, sections and showcases into the table by which kindOf describes
 * goods. Its keys are of several sorts, tried in a fixed order: goods 343002001 without a known
 * look are found under 3430, their id / 100000, before their kind is tried.
 */
import { MasterType } from '#core/tables/MasterType';
import type { GoodsKind } from './goodsKinds.ts';
import { devilSuitPower, gearPower, handbookPower, knightPower, talismanAidPower } from './powers.ts';
import {
  crystalAttributes,
  devilSuitAttributes,
  fusedAttributes,
  gearAttributes,
  randomAttributes,
} from './sections.ts';
import { childShowcase, companionShowcase, godShowcase, monsterShowcase } from './showcases.ts';

/**
 * Either section may be undefined when there is nothing to tell; their order here is the order in
 * the popup.
 */
const gear: GoodsKind = {
  sections: (goods) => [gearAttributes(goods), randomAttributes(goods)],
  power: gearPower,
};
/**
 * Serves both 10 and 11, which crystalText tells apart by the master type.
 */
const crystal: GoodsKind = { sections: (goods) => [crystalAttributes(goods), fusedAttributes(goods)] };

/** Goods that stand in the details before their features bring more. */
export const goodsKinds: Record<number | `growth${number}`, GoodsKind> = {
  2: gear,
  10: crystal,
  11: crystal,
  3430: { sections: (goods) => [devilSuitAttributes(goods), randomAttributes(goods)], power: devilSuitPower },

  68: { power: talismanAidPower },
  69: { power: knightPower },
  70: { power: handbookPower },

  210005: { view: companionShowcase(MasterType.PARTNER) },
  210006: { view: companionShowcase(MasterType.PET) },
  210009: { view: companionShowcase(MasterType.FIRE) },
  210012: { view: companionShowcase(MasterType.ZEDLING) },
  210011: { view: childShowcase },
  210015: { view: monsterShowcase },
  [`growth${MasterType.GOD_STEP}`]: { view: godShowcase },
};
