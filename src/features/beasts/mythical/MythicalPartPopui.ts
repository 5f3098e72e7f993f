/*
 * Fits the shared part popup to the mythical parts. updateLv copies the level from App.ma into
 * _curLv, and the power view and the upgrade handler work from that copy, so it has to be
 * refreshed before they run.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { attributesAt } from '#core/growth/attributes';
import { requestOf } from '#core/growth/Growth';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { BasePartItemPopui } from '#widgets/tips/BasePartItemPopui';
import { mythicalParts } from './growth.ts';

/** Activates and raises a part of an animal. */
export class MythicalPartPopui extends BasePartItemPopui {
  override initEvent(): void {
    super.initEvent();
    this.listen([GEvent.MYTHICAL_UPG, GEvent.MYTHICAL_PART_UPG, GEvent.GOODS_UPDATE], () => {
      // Until a part is set there is nothing to draw.
      if (this._subType) this.updateView();
    });
  }

  override updateLv(): void {
    this._curLv = App.ma.getPartLv(this._subType);
  }

  override updateFightView(): void {
    this.fightView.fightTxt(this._curLv ? 1 : 2);
    // A part at level 0 shows what level 1 would bring.
    this.fightView.update(attributesAt(mythicalParts, this._subType, this._curLv || 1)?.p1);
  }

  override updateRedPoint(): void {
    showDot(this.upgradeBtn, RedPointUtils.checkMaPartRed(this._subType));
  }

  override __upgradeHandler(): boolean {
    // Read before anything is sent, so that the tip still tells a first activation, level 0 and
    // '486', from a later raise, '485'.
    const { _subType: part, _curLv: level } = this;
    if (!super.__upgradeHandler()) return false;
    const request = requestOf(mythicalParts, part, level);
    const isSent = sendOnce(this, () => App.socket.sendArgs(...request), mythicalParts.event, {
      isQuick: true,
    });
    if (isSent) msgTip(Language.getString(level ? '485' : '486'));
    return isSent;
  }
}
