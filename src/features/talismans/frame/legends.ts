/*
 * Defines how legends grow: where their state lies, what they wait for and which request wakes
 * them. The red dot rule and the server's book both work from this one definition.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConditionTemplate } from '#core/gates/CondHelp';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { ConditionTemp } from '#core/tables/templates';
import { TalismanOp } from './requests.ts';

export interface Legends {
  tailsmanLegendInfos: Record<string, number>;
}

/** What a legend waits for. */
export function conditionOf(legend: number): ConditionTemp | undefined {
  // A legend without a template or a usable p6 looks for condition 0.
  const id = Number(templateOf(legends, legend)?.p6) || 0;
  return TemplateManager.getConditionTempByconditionId(id)[0];
}

/** Talismans of legend. They cost nothing, and wake for whoever has come far enough. */
export const legends: Growth<Legends> = {
  master: MasterType.TALISMAN_LEGEND,
  state: () => App.talisman,
  // A legend that isn't in the record has grade 0. With a top of 1 it is either asleep or awake.
  grade: ({ tailsmanLegendInfos }, legend) => tailsmanLegendInfos[legend] ?? 0,
  top: () => 1,
  cost: () => undefined,
  gates(who, legend) {
    const condition = conditionOf(legend);
    // Without a condition the gate stays shut, so a gap in the templates never wakes a legend.
    const isMet = () => !!condition && ConditionTemplate.checkCompleted(condition, who);
    return [gate(isMet, 'talisman03', condition?.desc ?? '')];
  },
  send: [Outgoing.TalismanMsgProxy.sendTalisman, TalismanOp.LEGEND, thePart],
  event: GEvent.TALISMAN_LEGEND_INFO_UPDATE,
};
