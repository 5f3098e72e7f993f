/*
 * Describes fashions to the common system of looks: where their state lies, which messages make,
 * raise, wear and take them off, and which pills strengthen them. The page, the red points and the
 * growth entries all work from this one definition.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { gate } from '#core/gates/passes';
import { defineLook } from '#core/growth/Look';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';

const { PlayerMsgProxy: Ask } = Outgoing;

/** Two hearts wear these. */
const COUPLE_FASHIONS = [14, 15];

/** What the player wears on the body. */
export const fashions = defineLook({
  master: MasterType.FASHION,
  // A function, so the record is read from the player at each call and not when the module loads.
  state: () => App.player.fashionInfo,
  event: GEvent.FASHION_UPDATE,
  part: AvatarConsts.PART_BODY,
  sexed: true,
  worn: () => App.player.fashionUse,
  wear: Ask.sendFashionUse,
  takeOff: Ask.sendFashionNotUse,
  send: Ask.sendFashionActionOrUp,
  // Only parts 14 and 15 need a vow. For the others the entry is false, which readers of the list
  // have to skip.
  gates: (who, { tid }) => [
    COUPLE_FASHIONS.includes(UpgradeTemplate.getSubTypeByTid(tid)) && gate(() => who.vows() > 0, 'CP75'),
  ],
  attributes: 1,
  evenRates: true,
  eat: Ask.sendFashionSoul,
  soulPill: () => StaticData.TID_FASHION_ID,
  pctPill: {
    tid: () => StaticData.AVATAR_PCTPILL,
    field: 'snum_d_1',
    cap: ConfigConst.AVATAR_PCTPILL,
    rate: ConfigConst.AVATAR_PER,
  },
  wearText: 'fashion_wear',
});
