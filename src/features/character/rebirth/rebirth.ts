import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import type { Growth, Raiser } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';

/** The one part that the rebirths have. */
export const LIFE = 1;
/** The most conditions that a grade has. */
export const CONDITIONS = 4;
const PEAK_SWITCH = 1178;
/** What the request says: to be reborn, or to set out for the peak. */
const [REBORN, TO_PEAK] = [1, 2];

/** Kinds of conditions that goods in the bag meet. */
const keepsakes: Record<number, number | undefined> = {
  18: StaticData.FENG_HUANG_HUO,
  19: StaticData.QIAN_CHENG_MENG,
};

export interface RebirthState {
  grade: number;
  /** How far the conditions of the next grade are, in their order. */
  progress: readonly number[];
  isPeak: boolean;
}

export interface Condition {
  kind: number;
  need: number;
}

export function rebirthTemplate(grade: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.REBIRTH_GRADE, LIFE, grade);
}

/** What a grade asks for. */
export function conditionsOf(template: UpgradeTemp | undefined): Condition[] {
  const rows = parseNotation(template?.p5, 'rows') as number[][];
  return rows.slice(0, CONDITIONS).map(([kind, need = 0]) => ({ kind, need }));
}

/** How far a condition is; goods count as they lie in the bag. */
export function progressOf(
  who: Pick<Raiser, 'held'>,
  { progress }: RebirthState,
  kind: number,
  place: number,
) {
  const keepsake = keepsakes[kind];
  return (keepsake ? who.held(keepsake) : progress[place]) ?? 0;
}

const isMet = (who: Raiser, grade: number) =>
  conditionsOf(rebirthTemplate(grade)).every(
    ({ kind, need }, place) => progressOf(who, who.stateOf(rebirths), kind, place) >= need,
  );

const hasPeak = () => isopen(PEAK_SWITCH);

/** The player is reborn once all conditions of the next grade are met. That spends nothing. */
export const rebirths: Growth<RebirthState> = {
  master: MasterType.REBIRTH_GRADE,
  parts: [LIFE],
  state: () => {
    const { grade, cond_prog_1, cond_prog_2, cond_prog_3, cond_prog_4 } = App.player.revolveLifeInfo;
    const progress = [cond_prog_1, cond_prog_2, cond_prog_3, cond_prog_4];
    return { grade: grade || 0, progress, isPeak: App.player.isPeak };
  },
  grade: ({ grade }) => grade,
  top: () => MaxLevel.REVOLVE_LIFE_MAX_LEVEL,
  limit: () => (hasPeak() ? MaxLevel.REVOLVE_LIFE_MAX_LEVEL : MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL),
  cost: () => undefined,
  gates: (who, _part, grade) => [
    gate(() => grade !== MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL || !hasPeak() || who.stateOf(rebirths).isPeak),
    // The screen leads to what is missing. Beyond the last grade nothing is.
    gate(() => isLast(grade) || isMet(who, grade + 1)),
  ],
  attributes: (_part, grade) => TemplateManager.getAttriTempsById(rebirthTemplate(grade)?.attrid ?? 0),
  send: [Outgoing.PlayerMsgProxy.sendRevolveLife, REBORN],
  event: GEvent.REVOLVELIFE_UPDATE,
};

/** Beyond the last rebirth lies the peak. The way there is taken once. */
export const peak: Growth<RebirthState> = {
  master: MasterType.REBIRTH_GRADE,
  parts: [LIFE],
  state: rebirths.state,
  grade: ({ isPeak }) => (isPeak ? 1 : 0),
  top: () => 1,
  cost: () => undefined,
  gates: (who) => [
    gate(() => hasPeak() && who.stateOf(rebirths).grade === MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL),
    gate(() => isMet(who, MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL + 1), 'rebirth_peak_unready'),
  ],
  attributes: () => undefined,
  send: [Outgoing.PlayerMsgProxy.sendRevolveLife, TO_PEAK],
  event: [GEvent.REVOLVELIFE_UPDATE, GEvent.ACTIVE_PEAK],
};

/** The player stands before the peak, and has not set out yet. */
export function isBeforePeak(): boolean {
  const { grade, isPeak } = rebirths.state();
  return hasPeak() && grade === MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL && !isPeak;
}

/** There is no grade beyond this one. */
export function isLast(grade: number): boolean {
  return grade >= (rebirths.limit?.({} as Raiser, LIFE) ?? 0);
}
