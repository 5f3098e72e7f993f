/*
 * Shows the shop of the day as a page, with the number of scales the player holds. The record
 * comes from shopOfToday and is fetched again whenever the activities change.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { TemplateManager } from '#core/data/TemplateManager';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { setScene } from '#widgets/figure/SceneView';
import { shopOfToday } from './activities.ts';

/** What the dragon sells for his scales. */
export class HoardDragonShopView extends ActivityPage {
  protected override readonly time = PageTime.COUPON;
  readonly isShort = true;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.takeToday);
    // Buying changes what is held, so the count is drawn anew; without a record there is nothing
    // to draw.
    this.listen(HELD_EVENTS, () => this.record && this.draw(this.record));
  }

  override initData(): void {
    super.initData();
    // Comes after the base class, so that today's shop is the record that stays, or null without
    // one.
    this.takeToday();
  }

  protected override draw(_record: FunnyVo): void {
    const scales = StaticData.TID_GOODS_SHOP;
    setScene(this, { note: TemplateManager.getGoodsTempsById(scales)?.name, value: heldCount(scales) });
  }

  private takeToday(): void {
    this.funnyData = shopOfToday() ?? null;
  }
}
