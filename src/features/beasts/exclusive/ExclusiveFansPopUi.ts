/*
 * A popup that explains the bonus on a card in two readings, one for the player's own card and one
 * for somebody else's. Attributes, multiplier and power come from one call of bonusGives, so the
 * texts and the power agree.
 */
import { App } from '#core/App';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type DisplayObject, type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import type { NumberView } from '#widgets/effects/NumberView';
import type { ExclusiveVo } from './ExclusiveVo.ts';
import { bonusGives } from './gives.ts';
import { showVip } from './showVip.ts';

/** What others add to a card: the fans of one's own, or the VIP grade of another one's owner. */
export class ExclusiveFansPopUi extends PopUI {
  declare descLab: Label;
  declare nameLab: Label;
  declare vipGroup: DisplayObject;
  declare vipView: NumberView;
  declare attrLab: Label;
  declare oneLab: Label;
  declare moreLab: Label;
  declare fightView: PowerView;

  /**
   * Without a card nothing is touched, and what was drawn before stays.
   */
  protected override draw(card?: ExclusiveVo): void {
    if (!card) return;
    const { isMy, grade, rankVo, allFans } = card;
    const { attributes, times, power } = bonusGives(card);
    this.descLab.text = Language.getString(isMy ? 'exclusive3' : 'exclusive4');
    this.nameLab.text = isMy ? Language.getString('exclusive5', allFans) : rankVo.name;
    // The VIP sign belongs to the cards of others, where the multiplier is shown as the grade.
    showVip(this.vipGroup, this.vipView, times, !isMy);
    const all = AttributeUtil.getAttrAsStringByAttrIdOther(attributes, times) ?? '';
    this.attrLab.textFlow = parseMarkup(all);
    // The same attributes counted once, to show what a single fan or VIP grade is worth.
    const each =
      AttributeUtil.getAttrAsStringByAttrIdOther(attributes, 1, Language.getPattern('exclusive7')) ?? '';
    this.oneLab.textFlow = parseMarkup(each);
    // A card that is not active yet gets a line more on top. An own card at grade 0 has two lines,
    // and at grade 3 just the one with the limit of fans.
    this.moreLab.text = [
      ...(grade ? [] : [Language.getString(isMy ? 'exclusive10' : 'exclusive18')]),
      isMy ? Language.getString('exclusive9', App.exclusive.maxCaplv) : Language.getString('exclusive8'),
    ].join('\n');
    this.fightView.update(power);
  }
}
