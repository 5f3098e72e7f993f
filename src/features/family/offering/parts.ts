/*
 * Registers the four kinds of rows used by the altar window and the shop, and declares the same
 * names to the engine's types. Both users import it for this effect alone, so the names exist
 * before their lists need them.
 */
import { registerPart } from '#engine';
import { FamilyOfferShopGoodsItem } from './FamilyOfferShopGoodsItem.ts';
import { FamilyOfferTotalItem } from './FamilyOfferTotalItem.ts';
import { FamilyOfferInfoItemView, FamilyOfferMemberItem } from './rows.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FamilyOfferInfoItemView: FamilyOfferInfoItemView;
    FamilyOfferMemberItem: FamilyOfferMemberItem;
    FamilyOfferShopGoodsItem: FamilyOfferShopGoodsItem;
    FamilyOfferTotalItem: FamilyOfferTotalItem;
  }
}

registerPart('FamilyOfferInfoItemView', FamilyOfferInfoItemView);
registerPart('FamilyOfferMemberItem', FamilyOfferMemberItem);
registerPart('FamilyOfferShopGoodsItem', FamilyOfferShopGoodsItem);
registerPart('FamilyOfferTotalItem', FamilyOfferTotalItem);
