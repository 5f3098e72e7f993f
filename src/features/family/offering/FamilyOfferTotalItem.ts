/*
 * Draws one tab of the shop, whose data is the number of a line of wares. Both the family's
 * tribute and the shop's stock can change its dot, so it redraws on either event.
 */
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A kind of looks in the shop of the offerings. */
export class FamilyOfferTotalItem extends BaseItemRenderer<number> {
  declare nameLab: Label;
  declare dotImg: DisplayObject;

  override initEvent(): void {
    this.listen([GEvent.FAMILY_INFO_UPDATE, GEvent.OFFER_SHOP_INFO], this.dataChanged);
  }

  protected override draw(data: number): void {
    this.nameLab.text = Language.getString(`family_offer_btn_${data as 42}`);
    this.dotImg.visible = RedPointUtils.checkOfferShopByType(data);
  }
}
