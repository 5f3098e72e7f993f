import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import type { GoodsKind } from '#widgets/goods/details/goodsKinds';
import { idsOf } from './merging.ts';
import { randomLine } from './randomLine.ts';

/** What every item of these goods gives. */
export const baseLines = ({ templateInfo }: Pick<GoodsInfo, 'templateInfo'>): string[] =>
  AttributeUtil.getAttrStringArrByAttrTemp(
    TemplateManager.getAttriTempsById(templateInfo?.p1 ?? 0),
    'attrType3',
  );

/** What this item alone gives. */
export const randomLines = ({ p5 }: Pick<GoodsInfo, 'p5'>): string[] =>
  idsOf(p5).flatMap((id) => randomLine(id)?.text ?? []);

/** What the details of a fairy item show wherever it lies. */
export const goodsOfFairies: GoodsKind = {
  power: ({ p4, templateInfo }) => ({ value: Number(p4 ?? templateInfo?.p2) || 0 }),
  sections: (item) => {
    const random = randomLines(item).join('\n');
    return [
      { title: Language.getString('store043'), content: baseLines(item).join('\n') },
      random ? { title: Language.getString('public124'), content: random } : undefined,
    ];
  },
};
