/*
 * Shows the wares of the season beside the balance of one currency, whose goods id is p2 of the
 * record. draw sets picture and count; later changes of held goods rewrite only the count.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { NumberUtil } from '#core/text/NumberUtil';
import { type DisplayObject, Events, type Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';

/** Wares for the season's own money, and how much of that the player has. */
export class SeasonShopView extends ActivityPage {
  declare coinGroup: DisplayObject;
  declare coinImg: ImageIcon;
  declare coinLab: Label;

  override initEvent(): void {
    super.initEvent();
    this.coinGroup.addEventListener(Events.TOUCH_TAP, () => OutputAlert.show(this.coin, 1));
    this.listen(HELD_EVENTS, this.showCoins);
  }

  /**
   * Read anew at each use, so a tap follows the record of that moment. A missing or non-numeric p2
   * gives 0.
   */
  private get coin(): number {
    return Number(this.record?.p2) || 0;
  }

  protected override draw(_record: FunnyVo): void {
    this.coinImg.source = IconManager.getSmallIcon(this.coin);
    this.showCoins();
  }

  private showCoins(): void {
    this.coinLab.text = NumberUtil.goodsCount(heldCount(this.coin));
  }
}
