import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { DOUBLED, TEAM_COPY } from './scene.ts';

const PER_PURCHASE = 20;

/** What the n-th purchase of a day costs, in points. */
export const getPrice = (purchase: number): number => PER_PURCHASE * purchase;

/** The preview is what so many waves bring. */
const WAVES = 3;

/** What a run brings that has come to a pass. */
export const prizesAt = (pass: number, isDouble: boolean): Amount[] =>
  amountsOf(TemplateManager.getPreviewByTypeId(TEAM_COPY, 1)).map(({ tid, count }) => ({
    tid,
    count: count * Math.max(1, Math.ceil(pass / WAVES)) * (isDouble && tid === DOUBLED ? 2 : 1),
  }));
