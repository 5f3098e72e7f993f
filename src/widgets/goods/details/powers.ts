/*
 * Works out the fighting power that the details show for each kind of goods. The base comes from
 * templates, and what the player has reached comes from other features through neighbours, whose
 * defaults of level 0 or rate 0 stand for a feature that is absent. Where a bonus is a percentage,
 * the value already includes it and the addition is there to be shown beside it.
 */
import { getGragonArtifactFighting } from '#core/data/fightingPower';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { int } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import type { Power } from './goodsKinds.ts';

type Levels = Record<string, number | undefined>;

/** The devil suit's goods ids / 1000 count its parts from here. */
const DEVIL_SUIT = 343000;
const PERCENT = 100;

const talisman = neighbour('talisman', { tailsmanAuxTypeInfos: {} as Levels });
const knight = neighbour('knight', { knightTypeInfos: {} as Levels });
const handbook = neighbour('handbook', {
  bookSkillDict: {} as Levels,
  // Without the feature the power stays as it is.
  getAddCap: (_skill: number | string, power: number): number => power,
});
const bags = neighbour('goods', { getEquipTotalFight: (_goods: GoodsInfo): number => 0 });
const forge = neighbour('superSuit', { devilMasterAddVal: (): number => 0 });

/**
 * The row of grade 1, or undefined while the table is not there or has no such row; callers fall
 * back to 0.
 */
const first = (master: number, part: number | string): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(master, part, 1);
/**
 * A missing p2, or one that is no number, counts as 0.
 */
const ownPower = ({ templateInfo }: GoodsInfo) => Number(templateInfo?.p2) || 0;
/** Talismans and knights carry their type in the goods id. */
const typeOf = ({ tid }: GoodsInfo) => int(tid / 1_000_000) % 10;

export function gearPower(goods: GoodsInfo): Power {
  return { value: bags.getEquipTotalFight(goods) };
}

export function talismanAidPower(goods: GoodsInfo): Power {
  const type = typeOf(goods);
  const { attrid = 0 } = first(MasterType.AUXILIARY_TALISMAN_TYPE, type) ?? {};
  const level = talisman.tailsmanAuxTypeInfos[type] ?? 0;
  // The attribute rows of the levels follow one another: with attrid 9001, level 2 reads row 9003.
  // Here the addition is a plain amount.
  const addition = Number(TemplateManager.getAttriTempsById(attrid + level)?.p1) || 0;
  return { value: ownPower(goods) + addition, addition };
}

export function knightPower(goods: GoodsInfo): Power {
  const type = typeOf(goods);
  const level = knight.knightTypeInfos[type] ?? 0;
  // The template's p2 is in tenths of a percent for each level: 25 at level 3 gives 7.5.
  const addition = ((Number(first(MasterType.KNIGHT_TYPE, type)?.p2) || 0) * level) / 10;
  return { value: int((1 + addition / PERCENT) * ownPower(goods)), addition, isPercent: true };
}

export function handbookPower({ templateInfo, quality }: GoodsInfo): Power {
  const card = first(MasterType.HANDBOOK_CARD, templateInfo?.p1 ?? 0);
  const skill = card?.p5 ?? 0;
  const level = handbook.bookSkillDict[skill] ?? 0;
  const { p2, p3 } = first(MasterType.HANDBOOK_SET_SKILL, skill) ?? {};
  const power = getGragonArtifactFighting(card, 1, MasterType.HANDBOOK_SET);
  // Level 1 adds p2 and each further level p3: with 50 and 20, level 3 shows 50 + 20 * 2 = 90. At
  // level 0 it is 0, not p2 less one step.
  return {
    value: handbook.getAddCap(skill, power),
    addition: level > 0 ? (Number(p2) || 0) + (Number(p3) || 0) * (level - 1) : 0,
    isPercent: true,
    sign: `framehd_json.handbook_name_${quality}_png`,
  };
}

export function devilSuitPower({ tid }: GoodsInfo): Power {
  const { attrid = 0 } = first(MasterType.DEVIL_SUIT_PART, int(tid / 1000) - DEVIL_SUIT) ?? {};
  // A fraction, not a percentage: 0.255 turns a power of 30 into 37 and is shown as 26.
  const rate = forge.devilMasterAddVal();
  const power = Number(TemplateManager.getAttriTempsById(attrid)?.p1) || 0;
  return { value: int((rate + 1) * power), addition: Math.round(PERCENT * rate), isPercent: true };
}
