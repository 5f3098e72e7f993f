/*
 * Decides where red dots appear for both kinds of tendons, with canRaise as the common test. The
 * rules for a single cell ask only that, while those for a whole tab also need the screen to be
 * open.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { standing } from '#core/gates/standing';
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { tendons, wildTendons } from './tendons.ts';

/** As far as the screen asks. */
const isOpen = () =>
  standing.chapter() >= StaticData.TENDONS_CH && standing.godScript() >= StaticData.GODSCRIPT_TOTEM_LV;

export const tendonRules: Partial<RedPointRules> = {
  checkOneTendonsFramePoint: (template) =>
    canRaise(tendons, UpgradeTemplate.getSubTypeByTid((template as { tid: number }).tid)),
  // Stays dark as well while the current task has no template or no step.
  checkTendonsFrameRedPoint: () =>
    isOpen() &&
    !!App.task.taskVo.taskTemplate?.step &&
    partsOf(tendons).some((tendon) => canRaise(tendons, tendon)),
  checkWildTendonsRedPoint: (tendon) => canRaise(wildTendons, tendon),
  checAllkWildTendonsRedPoint: () =>
    isOpen() && partsOf(wildTendons).some((tendon) => canRaise(wildTendons, tendon)),
};
