/*
 * Turns the state of one master into display strings: a title, a line for its power, and a block
 * each for the current and the following phase. The phase is read from the player's state, and it
 * decides which templates and attributes are looked up. One key counts years and gets its own
 * wording in both blocks. Nothing is stored, so callers have to ask again after a change.
 */
import { attributesAt, templateOf } from '#core/growth/attributes';
import type { Master } from '#core/growth/masterGrowth';
import { player } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';

/** What a master is called before the first phase. */
const TITLES: Readonly<Record<string, TextKey>> = {
  intensifymaster: 'store061',
  upstarmaster: 'store071',
  gemmaster: 'store070',
  suit_master: 'store082',
  godsuitcast_master: 'store112',
  baptize_master: 'store073',
  superchain: 'store073',
  soulyear_master: 'store117',
  intensifyblessing: 'store074',
  gembless: 'store069',
  legendforge: 'store072',
};

/** A phase in words: what it asks for, and what it gives. Both may hold markup. */
interface PhaseTexts {
  heading: string;
  gives: string;
}

export interface MasterTexts {
  title: string;
  power: string;
  now?: PhaseTexts;
  next?: PhaseTexts;
}

/** A master of the forge in words. */
export function masterTexts(key: string, masters: Master, master: number): MasterTexts {
  const phase = masters.grade(player.stateOf(masters), master);
  // At phase 3 these are the templates of 3 and 4. A phase without a template leaves out its whole
  // block below.
  const [now, next] = [phase, phase + 1].map((at) => templateOf(masters, master, at));
  const given = attributesAt(masters, master, phase);
  // Without any progress the counts fall back to 0 and unmet, so the next heading reads (0/0) in
  // the colour for unmet.
  const { have = 0, need = 0, all = false } = masters.progress(master) ?? {};
  const countsYears = key === UpgradeAttrSonType.SOULYEAR_MASTER;
  const reached = coloured(Language.getString('store081'), true);
  // The years needed come from the next template's `p5`, not from `need`; `all` only picks the
  // colour.
  const years = Language.getString('466', all ? Color.E_S : Color.C_S, have, next?.p5 ?? 0);
  return {
    title: now?.name ?? Language.getString(TITLES[key] ?? '', ...(countsYears ? [] : [phase])),
    power: given ? Language.getString('store068', given.p1 ?? 0) : Language.getString('public010'),
    now: now && {
      heading: countsYears
        ? `${Language.getString('store119', now.p5 ?? 0)} ${Language.getString('soul53')}`
        : `${Language.getString('store032')}${now.desc ?? ''} ${reached}`,
      gives: attributesOf(now.attrid),
    },
    next: next && {
      heading: countsYears
        ? Language.getString('store120', next.p5 ?? 0)
        : `${Language.getString('store033')}${next.desc ?? ''} ${coloured(`${have}/${need}`, all)}`,
      gives: (countsYears ? `${Language.getString('soul07', years)}\n` : '') + attributesOf(next.attrid),
    },
  };
}

/**
 * Adds the brackets as well as the colour: '2/5' with false becomes (2/5) in `Color.C_S`. The
 * result has to be shown as markup.
 */
const coloured = (text: string, isGood: boolean) =>
  `<font color='${isGood ? Color.B_S : Color.C_S}'>(${text})</font>`;

const attributesOf = (attribute = 0) => (attribute ? AttributeUtil.getAttrAsStringByAttrId(attribute) : '');
