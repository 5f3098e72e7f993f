import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { cpOutput1, cpOutput2, cpOutput3 } from '#scene/formulas/outputs';

const OUTPUTS = [cpOutput1, cpOutput2, cpOutput3];

/** What a run brings that has ended in a wave. */
export const prizesAt = (wave: number): Amount[] =>
  amountsOf(TemplateManager.getPreviewByTypeId(79, 1)).map(({ tid }, index) => ({
    tid,
    count: OUTPUTS[index]?.(Math.max(0, wave - 1)) ?? 1,
  }));
