/*
 * Adds a counter of the shop's currency to an activity frame. What it shows is read from the
 * shop's activity, whichever activity the subclass displays, and drawn once at the start and again
 * on each listed event.
 */
import { ActivityFrame } from '#activities/ActivityFrame';
import { App } from '#core/App';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { NumberUtil } from '#core/text/NumberUtil';
import { Events, type Group, type Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { qixiShop } from './activities.ts';

/** A frame of the seventh night: beside its tab stands what the player has for the shop. */
export abstract class QixiFrame extends ActivityFrame {
  declare coinGroup: Group;
  declare coinIcon: ImageIcon;
  declare coinTxt: Label;

  override initEvent(): void {
    super.initEvent();
    this.coinGroup.addEventListener(Events.TOUCH_TAP, () => {
      const coins = this.coins;
      if (coins) OutputAlert.show(coins.tid, 1);
    });
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, ...HELD_EVENTS], this.showCoins);
    this.showCoins();
  }

  private get coins() {
    // Asked anew at each use, so neither the tap nor the counter works with an old amount.
    return App.funny.getFunnyGoods(qixiShop.type);
  }

  private showCoins(): void {
    const { coins, coinGroup, coinIcon, coinTxt } = this;
    // Without goods to show the group is hidden, and the return below keeps tid and count from
    // being read off nothing.
    showPart(coinGroup, !!coins);
    if (!coins) return;
    coinIcon.source = IconManager.getSmallIcon(coins.tid);
    coinTxt.text = NumberUtil.goodsCount(coins.count);
  }
}
