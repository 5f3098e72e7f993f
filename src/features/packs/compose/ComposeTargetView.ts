/*
 * Puts the player's stock of iron above the rows of the forge. Which good counts as iron is read
 * from the first condition of the first bag, and without one the label shows 0. Changed goods
 * redraw it.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';

/** The forge: iron goes in, and something better comes out. */
export class ComposeTargetView extends ActivityPage {
  declare ironLab: Label;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.GOODS_UPDATE, () => this.record && this.draw(this.record));
  }

  protected override draw({ bagList: [first] }: FunnyVo): void {
    const [iron] = first?.getConditionGoods() ?? [];
    this.ironLab.text = Language.getString('compose_iron', iron ? heldCount(iron.tid) : 0);
  }
}
