/*
 * Shows the points shop whose turn it is today. Opening the page and each FUNNY_TEMP_UPDATE pick
 * the record anew and put it in funnyData; draw then turns a record into the description and the
 * number of points in the scene.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { moneyText } from '#activities/BagRow';
import type { FunnyVo } from '#activities/FunnyVo';
import { words } from '#activities/words';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { isSold } from '#platform/game/isSold';
import { setScene } from '#widgets/figure/SceneView';
import { integralShop } from './activities.ts';

/** What the points of an activity buy. The activities take turns by the day. */
export class IntegralShopView extends ActivityPage {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.takeToday);
  }

  override initData(): void {
    super.initData();
    this.takeToday();
  }

  /**
   * The sentence about recharging is added only where isSold holds; otherwise trim removes the
   * space left behind the description.
   */
  protected override draw({ p2 = '', detail }: FunnyVo): void {
    const more = isSold() ? Language.getString('exchange_points_charge', moneyText(1)) : '';
    if (this.descLab) this.descLab.text = `${words(detail)} ${more}`.trim();
    setScene(this, { note: Language.getString('exchange_points'), value: p2 });
  }

  /**
   * Without a record for today this sets null, so that the one from before does not stay.
   */
  private takeToday(): void {
    this.funnyData = App.funny.getToDayFunnyListVo(integralShop.type) ?? null;
  }
}
