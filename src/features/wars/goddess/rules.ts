/*
 * Decides when the red dots of the feature are lit. One check is made for each kind of growth, and
 * these are joined first for one goddess, then for all of them.
 */
import { isopen } from '#core/gates/switches';
import { partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { type GoddessRecord, goddesses, goddessPieces, goddessSkills, piecesOf } from './growth.ts';

const SWITCH = 1129;

/** What changes the dots. */
export const GODDESS_EVENTS = [
  GEvent.GODDESS_WAR_BODY,
  GEvent.GODDESS_WAR_EQUIP,
  GEvent.GODDESS_WAR_SKILL,
  GEvent.GOODS_UPDATE,
];

/**
 * The switch is asked first, so canRaise doesn't run while the feature is closed.
 */
const mayRise = (growth: Growth<GoddessRecord>) => (part: number) => isopen(SWITCH) && canRaise(growth, part);

/**
 * Names and growths must stand in the same order. The checks have one type, so the compiler
 * wouldn't notice a swap.
 */
const [checkGoddess, checkGoddessSkill, checkGoddessEquip] = [goddesses, goddessSkills, goddessPieces].map(
  mayRise,
);

/** Something can be done for a goddess. */
const checkGoddessWarAllRedPoint = (goddess: number): boolean =>
  checkGoddess(goddess) || checkGoddessSkill(goddess) || piecesOf(goddess).some(checkGoddessEquip);

export const goddessRules = {
  checkGoddess,
  checkGoddessSkill,
  checkGoddessEquip,
  checkGoddessWarAllRedPoint,
  checkAllGoddessWarAllRedPoint: () => partsOf(goddesses).some(checkGoddessWarAllRedPoint),
} satisfies Partial<RedPointRules>;
