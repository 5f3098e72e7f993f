import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { Color } from '#core/tables/Color';
import type { AttrTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import type { Section } from './goodsKinds.ts';

type Titles = 'role3' | 'store145' | 'role57' | 'role58';

/** Crystals whose template says it all; the others grow with their age. */
const FINISHED_CRYSTALS = 11;
const FUSED = 10;

const forge = neighbour('superSuit', { devilMasterAddVal: (): number => 0 });

/** A text without content has no title either. */
function section(title: Titles, content: string | undefined): Section | undefined {
  return content ? { title: Language.getString(title), content } : undefined;
}

const attributesOf = ({ p1 }: { p1?: string | number }) => TemplateManager.getAttriTempsById(p1 ?? 0);

export function gearAttributes(goods: GoodsInfo): Section | undefined {
  if (!attributesOf(goods)) return undefined;
  const text = AttributeUtil.getAttrAsStringByAttrId(Number(goods.p1), false, false, 0, true);
  return section('role3', AttributeUtil.addColor(text, Color.F_S));
}

/** Each attribute of a piece of the devil suit, and what the suit's master adds to it. */
export function devilSuitAttributes(goods: GoodsInfo): Section | undefined {
  const record = attributesOf(goods);
  const rate = forge.devilMasterAddVal();
  const addition: AttrTemp = AttributeUtil.computeAttrByFun(record, (value) => Math.round(value * rate));
  const more = AttributeUtil.getAttrStringArrByAttrTemp(addition, 'attrType7', 0, true);
  const lines = AttributeUtil.getAttrStringArrByAttrTemp(record, 'attrType3');
  return section('role3', lines.map((line, i) => `${line} ${more[i] ?? ''}`).join('\n'));
}

/** What this piece alone has; some of it comes from an element. */
export function randomAttributes({ p8 }: GoodsInfo): Section | undefined {
  const entries = StringUtil.getObjByEqSplit(String(p8 ?? '')).sort(AttributeUtil.sortEquipP8Handler);
  const lines = entries.map(([factor, attribute, element]) =>
    Language.getString(
      element > 0 ? 'role65' : 'role62',
      AttributeUtil.getAttrAsStringByAttrId(attribute, false, false, factor),
    ),
  );
  return section('store145', lines.join('\n'));
}

export function crystalAttributes(goods: GoodsInfo): Section | undefined {
  const lines = [crystalText(goods, 1), goods.fight && Language.getString('soul40', goods.fight)];
  return section('role58', written(lines));
}

/** What the crystal is worth once it is fused. */
export function fusedAttributes(goods: GoodsInfo): Section | undefined {
  const { fight, year } = goods;
  const least = leastYears(goods);
  const lines = [
    crystalText(goods, FUSED),
    fight && Language.getString('soul43', FUSED * fight),
    year ? Language.getString('soul41', year) : least && Language.getString('crystal_at_least', least),
  ];
  return section('role57', written(lines));
}

/** Nobody knows the age and the power of a crystal that is only shown: it tells what it has at least. */
const leastYears = ({ templateInfo }: GoodsInfo) => Number(templateInfo?.p4) || 0;

/** Without attributes there is nothing to tell. */
const written = ([attributes, ...more]: readonly (string | number | undefined)[]) =>
  attributes ? [attributes, ...more.filter(Boolean)].join('\n') : undefined;

function crystalText(goods: GoodsInfo, count: number): string | undefined {
  const { templateInfo, masterType } = goods;
  if (!templateInfo || !attributesOf(templateInfo)) return undefined;
  if (masterType !== FINISHED_CRYSTALS) {
    const year = goods.year || leastYears(goods);
    const text = AttributeUtil.getAttrAsStringByAttrId1({ templateInfo, year }, count);
    return AttributeUtil.addColor(text, Color.A_S);
  }
  const text = AttributeUtil.getAttrAsStringByAttrId(Number(templateInfo.p1));
  return AttributeUtil.AddMultiply(text, Color.A_S, count);
}
