/*
 * Shows one crystal of the bag with its years and power, a tick box and a lock box. The lock
 * itself isn't kept here: a tap sends a request, and the row redraws both boxes from the soul
 * record when that record reports a change.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type CheckBox, Events, type Label, registerPart } from '#engine';
import { type Pickable, PickCell } from '#widgets/goods/PickCell';
import { SoulMsgProxy } from '../core/SoulMsgProxy.ts';
import { yearsText } from './yearsText.ts';

/** Server seconds between two locks. */
const BETWEEN_LOCKS = 1;

/** A crystal to tick, and to lock against being used. */
export class SoulCrystalItem extends PickCell<Pickable> {
  declare lockBox: CheckBox;
  declare yearLab: Label;

  override initEvent(): void {
    super.initEvent();
    // The box must not flip by itself on a tap. It shows what the record says, so a lock that is
    // refused or still under way leaves it as it was.
    this.lockBox.autoToggle = false;
    this.lockBox.addEventListener(Events.TOUCH_TAP, this.__lockHandler, this);
    this.listen(GEvent.SOUL_INFO_UPDATE, this.updateLock);
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const { goods } = this.data;
    this.yearLab.text = `${yearsText(goods.year)}  ${Language.getString('store068', goods.fight)}`;
    this.nameLab.textColor = GoodsQuality.getColorByQuality(goods.quality);
    this.updateLock();
  }

  private updateLock(): void {
    if (!this.data) return;
    const locked = isLocked(this.data.goods);
    this.lockBox.selected = locked;
    // A locked crystal can't be ticked, which keeps it out of what the soul is about to wear.
    this.pickBox.touchEnabled = !locked;
    this.pickBox.alpha = locked ? 0.4 : 1;
  }

  private __lockHandler(): void {
    const { goods, picked } = this.data;
    const locks = !isLocked(goods);
    // A ticked crystal has to be unticked first, whichever way its lock would turn.
    if (picked) {
      msgTip(Language.getString('soul82'));
      return;
    }
    if (locks) {
      msgTip(Language.getString('soul81'));
      const { serverSecond } = App.clock;
      // The time is shared by all rows, and unlocking doesn't wait. After a lock at second 100,
      // another one at 100 is turned down and one at 101 goes through.
      if (App.soul.lastLockTime && serverSecond - App.soul.lastLockTime < BETWEEN_LOCKS) {
        msgTip(Language.getString('store003'));
        return;
      }
      App.soul.lastLockTime = serverSecond;
    }
    SoulMsgProxy.lockOneSoul(goods.id, locks ? 1 : 0);
  }
}

const isLocked = ({ id }: GoodsInfo) => App.soul.checkSoulItemLocl(id);

declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulCrystalItem: SoulCrystalItem;
  }
}

registerPart('SoulCrystalItem', SoulCrystalItem);
