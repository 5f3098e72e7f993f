/*
 * Builds the titled texts that describe a piece of gear: its base attributes, its casting, its
 * evolution and its yield in the furnace. Base and furnace sections read the piece or its
 * template, while casting and evolution read the state of the slot. A section builder answers
 * undefined when its main content is missing, so that no bare title is shown. Apart from these,
 * lineRecords turns attribute templates into records that carry both raw values and finished text.
 */
import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { toChars } from '#core/globals';
import { attributesAt } from '#core/growth/attributes';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { AttrTemp } from '#core/tables/templates';
import { AttrDataItem } from '#core/text/AttributeTemplate';
import { AttributeUtil } from '#core/text/AttributeUtil';
import {
  ATTACK,
  type AttributeLine,
  attackMean,
  attributeLines,
  shownValue,
} from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { marked } from '#core/text/marked';
import type { Section } from '#widgets/goods/details/goodsKinds';
import { SLOTS } from '../core/slots.ts';
import { starTemplate } from '../strengthen/growth.ts';

/** What the details have room for. */
const BASE_LINES = 2;
const BRIGHT = '#2bff21';
const EVOLVED = '#fe9142';

const coloured = (text: string, colour: string) => `<font color='${colour}'>${text}</font>`;

/** How much the stars of a slot add to the attributes of the piece in it, in percent. */
export function starPercent(slot: number): number {
  // A slot without an entry counts as starless and gives 0. The template holds tenths of a
  // percent, so a p1 of 150 gives 15.
  const star = App.store.upstarInfo[slot] ?? 0;
  return star > 0 ? (Number(starTemplate(star)?.p1) || 0) / 10 : 0;
}

/** What the piece itself gives, and its stars on top. */
export function baseSection(piece: GoodsInfo, percent: number): Section | undefined {
  const lines = attributeLines(TemplateManager.getAttriTempsById(piece.p1 ?? 0), { attack: attackMean });
  // Only this label drops the fraction. The amounts below use the full percentage: at 12.5, the
  // label gets 12, but a value of 200 still gains 25.
  const more = Language.getString('role64', Math.trunc(percent));
  const text = (line: AttributeLine) => {
    const own = line.single ? Language.getString('store106', ((line.value * percent) / 100).toFixed(0)) : '';
    return `${line.name} +${shownValue(line)}${own}`;
  };
  // Lines past the second are cut off here. With no lines at all the content is empty, and the
  // section is left out.
  const content = lines.slice(0, BASE_LINES).map((line) => `${coloured(text(line), BRIGHT)}  ${more}`);
  return content.length ? { title: Language.getString('role3'), content: content.join('\n') } : undefined;
}

/** What a way of the forge adds to the slot, as soon as there is that way. */
function wayLines(way: 'casting' | 'evolution', slot: number): string[] {
  // The table may hold no entry for this way. The grade then falls back to 0, which gives the same
  // empty list as a slot that hasn't been raised yet.
  const growth = contributedTable('growth')[way];
  const grade = growth?.grade(growth.state(), slot) ?? 0;
  return growth && grade > 0
    ? AttributeUtil.getAttrStringArrByAttrTemp(attributesAt(growth, slot, grade), 'attrType1')
    : [];
}

export function castingSection(slot: number): Section | undefined {
  const lines = wayLines('casting', slot);
  return lines.length ? { title: Language.getString('role59'), content: lines.join('\n') } : undefined;
}

/** The grade of the slot, and what the master adds for all of them. */
export function evolutionSection(slot: number): Section | undefined {
  // Outside the known slots the phase is forced to 0, which also keeps out the master's
  // description below, whatever template is found for phase 0.
  const phase = SLOTS.includes(slot) ? App.store.storeEvoPhase : 0;
  const master = TemplateManager.upgradeTempCate?.getTempByParams(
    MasterType.EQUIPMENT_EVOLUTION_MASTER,
    1,
    phase,
  );
  const lines = [...wayLines('evolution', slot), ...(phase > 0 && master?.desc ? [master.desc] : [])];
  // The first line keeps the plain colour and the rest are tinted. If the way itself gives no
  // lines, the master's description moves up to first place and stays plain.
  const [first, ...others] = lines;
  if (!first) return undefined;
  const content = [first, ...others.map((line) => coloured(line, EVOLVED))].join('\n');
  return { title: Language.getString('store131'), content };
}

/** What the furnace makes of the piece. */
export function smeltSection({ sonType, templateInfo }: GoodsInfo): Section | undefined {
  // A piece without a template gets zeros here and so ends at the next check.
  const { revgp = 0, revGold = 0, revStone = 0 } = templateInfo ?? {};
  // The points alone decide whether there is a section: a piece with gold but no points shows
  // nothing. Once there are points, gold and stone are listed too, even at 0.
  if (!SLOTS.includes(sonType) || revgp <= 0) return undefined;
  const nameOf = (tid: number) => TemplateManager.getGoodsTempsById(tid)?.name ?? '';
  const gains: [string, number][] = [
    [Language.getString('forge_furnace_points'), revgp],
    [nameOf(StaticData.TID_GOLD_ID), revGold],
    [nameOf(StaticData.TID_GOODS_2), revStone],
  ];
  const content = gains.map(([name, count]) => `${name} ${toChars(count)}`).join('\n');
  return { title: Language.getString('role39'), content };
}

/** The lines of several attribute templates, those of the attack before all others. */
export function lineRecords(ids: unknown): AttrDataItem[] {
  const records: AttrDataItem[] = [];
  for (const id of parseNotation(ids, 'numbers')) {
    const template: AttrTemp | undefined = TemplateManager.getAttriTempsById(id);
    for (const line of attributeLines(template, { attack: attackMean })) {
      const isAttack = line.key === ATTACK;
      // Rates are kept in tenths of a percent, so 35 reads as 3.5%. The record's attrValue below
      // keeps the raw 35, and attrType tells the two sorts apart.
      const value = line.rate ? marked(`${(line.value / 10).toFixed(1)}%`) : line.value;
      const record = Object.assign(new AttrDataItem(), {
        attrKey: isAttack ? 'atk' : line.key,
        attrLevel: Number(template?.p1) || 0,
        attrValue: line.value,
        attrType: line.rate ? AttrDataItem.TYPE_RATE : AttrDataItem.TYPE_NUMBER,
        text: Language.getString('skill004', `${line.name} `, value),
      });
      // Each attack line goes to the very front, so with attacks from two templates the later one
      // stands first. The other lines keep the order of the ids.
      if (isAttack) records.unshift(record);
      else records.push(record);
    }
  }
  return records;
}
