import { TemplateManager } from '../data/TemplateManager.ts';
import { NumberUtil } from '../text/NumberUtil.ts';
import type { Amount } from './enough.ts';

/** What something costs, within a question: "50 Jade". */
export const costText = ({ tid, count }: Amount): string =>
  `${NumberUtil.grouped(count)} ${TemplateManager.getGoodsTempsById(tid)?.name ?? ''}`;
