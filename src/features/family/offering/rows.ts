/*
 * Draws the rows of the altar window's two lists: today's offerings as sentences, and the members
 * with a sign for those who have offered.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { OfferLine } from '../state/offerings.ts';
import type { Member } from '../state/protocol.ts';

const GIFTS = ['offer_incense', 'offer_peaches', 'offer_tea', 'offer_rice'] as const;

/** An offering of today in a line. */
export class FamilyOfferInfoItemView extends BaseItemRenderer<OfferLine> {
  declare textLab: Label;

  protected override draw({ name, gift }: OfferLine): void {
    // A gift number beyond the list wraps round: 5 % 4 is 1, which gives the peaches.
    this.textLab.text = Language.getString(GIFTS[gift % GIFTS.length], name);
  }
}

/** A member, and whether he has offered today. */
export class FamilyOfferMemberItem extends BaseItemRenderer<Member> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  /** Shows who it is. */
  declare checkBtn: Button;
  declare hasImg: DisplayObject;

  override initEvent(): void {
    // Reads the data at the tap, so a row that has since been given another member shows the right
    // one.
    this.checkBtn.addEventListener(Events.TOUCH_TAP, () => App.rank.showPlayerDetailsInfo(this.data));
  }

  protected override draw(data: Member): void {
    this.headCell.showPlayer(data);
    this.nameLab.text = data.name;
    // Without an offer or its list of ids the sign stays hidden.
    showPart(this.hasImg, !!App.family.familyOfferInfo?.offered?.includes(data.uid));
  }
}
