/*
 * Shows a wall entry's player and, if there is one, the partner's name and ring grade. The entry
 * fills the card at once, while the ring comes from App.cp, where it may be out of date or not
 * there yet. So draw shows what is known, asks for the rest, and updateRing runs again when the
 * answer's event arrives.
 */
import { App } from '#core/App';
import { toChars } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { CpMsgProxy } from '../couple/core/CpMsgProxy.ts';
import type { WallEntry } from './protocol.ts';

/** The card of somebody on the wall. */
export class ApprenticeShipInfoView extends PopUI {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare levelLab: Label;
  declare powerLab: Label;
  declare vipGroup: DisplayObject;
  declare vipLab: Label;
  declare ringGroup: DisplayObject;
  declare ringLab: Label;
  private uid = '0';

  override initEvent(): void {
    this.listen(GEvent.OTHER_CP_RING_INFO, this.updateRing);
  }

  protected override draw(entry?: unknown): void {
    const { uid, userInfoMap } = entry as WallEntry;
    const { name = '', grade = 0, cap = 0, vip = 0 } = userInfoMap;
    // Must be set before updateRing, which looks the ring up by this uid.
    this.uid = String(uid);
    this.headCell.showPlayer(userInfoMap);
    this.nameLab.text = name;
    this.levelLab.text = String(grade);
    this.powerLab.text = toChars(cap);
    this.vipLab.text = Language.getString('seat_vip', vip);
    showPart(this.vipGroup, vip > 0);
    this.updateRing();
    // He may have married since, or parted.
    CpMsgProxy.sendAskForOthersInfo(this.uid);
  }

  private updateRing(): void {
    // An unknown ring gives an empty wifeName, which hides the group. Since the lookup goes by
    // uid, an event about another player only redraws the same data.
    const { wifeName = '', grade = 0 } = App.cp.getOtherRingInfo(this.uid) ?? {};
    showPart(this.ringGroup, !!wifeName);
    this.ringLab.text = wifeName ? Language.getString('mentor_married', wifeName, grade) : '';
  }
}
