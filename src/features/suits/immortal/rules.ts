/*
 * Tells the client whether merging, steps or enchanting in the immortal suit has something to do
 * now, from App and the goods held. Merging has no gate of its own here, steps need module 1, and
 * enchanting needs its chapter and module 2.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { heldCount } from '#core/goods/held';
import { canRaise } from '#core/growth/raiseState';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { PLACES, STONES } from './enchanting.ts';
import { IMMORTAL_PARTS, immortalMerge, immortalStepMaster, immortalSteps } from './growth.ts';

const isStepOpen = () => App.superSuit.isModuleOpen(1);
const isMasterDue = () => isStepOpen() && canRaise(immortalStepMaster, 1);

/** An empty place calls for stones. What is there already may please its owner. */
export const canEnchant = (part: number, place: number): boolean =>
  !App.superSuit.immorEnchantInfo[part]?.[place] && heldCount(StaticData.ENCHANT_STONE) >= STONES;

export const isAnyMerged = () => IMMORTAL_PARTS.some((part) => canRaise(immortalMerge, part));

/**
 * isMasterDue asks for the open module by itself as well, because immortalRules hands it out
 * alone.
 */
export const isAnyStepped = () =>
  isStepOpen() && (isMasterDue() || IMMORTAL_PARTS.some((part) => canRaise(immortalSteps, part)));

/**
 * One empty place on one part is enough, provided the stones for a roll are held.
 */
export const isAnyEnchanted = () =>
  standing.chapter() >= StaticData.IMMORTAL_SUIT &&
  App.superSuit.isModuleOpen(2) &&
  IMMORTAL_PARTS.some((part) => PLACES.some((place) => canEnchant(part, place)));

export const immortalRules: Partial<RedPointRules> = { checkEvoluMaster: isMasterDue };
