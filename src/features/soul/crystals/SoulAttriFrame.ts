/*
 * Lists the attributes of one soul in a popup. The type given at construction picks the source,
 * and the soul is the one that the shared record marks as on show, soulRingIndex for crystals or
 * soulForceIndex for the force. The page that opens it has to set that index first.
 */
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { MasterType } from '#core/tables/MasterType';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { soulTemplate } from '../core/souls.ts';

/** All that a soul gives: 0 by its crystals, anything else by its force. */
export class SoulAttriFrame extends PopUI {
  declare roleAttrLab: Label;
  declare attrLab: Label;

  constructor(private readonly type: number) {
    super();
  }

  override initData(): void {
    if (!this.initFinish) return;
    this.roleAttrLab.text = Language.getString(this.type ? 'soul03' : 'soul35');
    const text = this.type ? forceText() : ringText();
    // Both sources give an empty string when there is nothing to list, and then a sentence takes
    // its place.
    this.attrLab.textFlow = parseMarkup(text || Language.getString('souls_gives_nothing'));
  }
}

function ringText(): string {
  const { soulListVO, soulRingIndex } = App.soul.info;
  // The server names all attributes, also those that the soul doesn't give.
  const given = Object.entries(soulListVO[soulRingIndex].soulAttr).filter(([, value]) => value);
  const record = { tid: 0, ...Object.fromEntries(given) };
  return AttributeUtil.getAttrStringArrByAttrTemp(record, 'attrType3').join('\n');
}

function forceText(): string {
  const { soulForceIndex } = App.soul.info;
  // The index counts from 0 and templates from 1, so index 2 reads the template of soul 3.
  const { attrid = 0 } = soulTemplate(MasterType.SOUL_FORCE, soulForceIndex + 1) ?? {};
  const grade = App.soul.getSoulForceGrade;
  const text = AttributeUtil.getAttrAsStringByAttrId4(attrid, grade);
  return (grade && AttributeUtil.addColor(text, Color.A_S)) || '';
}
