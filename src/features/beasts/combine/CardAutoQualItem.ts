/*
 * Shows one quality as a line with a check box and makes it the current one when selected. The
 * choice goes into App.cardCombine and is then announced by an event, to which CardAutoPopui
 * answers by listing the cards.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import { Language } from '#core/text/Language';
import { type CheckBox, type Label, registerPart, theme } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { ALL_QUALITIES } from './CardCombineManager.ts';

/** A quality whose cards are combined by themselves, or all of them. */
export class CardAutoQualItem extends BaseItemRenderer<number> {
  declare quaLabel: Label;
  declare ckBtn: CheckBox;

  constructor() {
    super();
    this.skinName = theme.pathOf('FairyQuaItem');
  }

  override initEvent(): void {
    // The list takes the taps.
    this.ckBtn.touchEnabled = false;
    // The box is cleared once cards have been combined, as the popup drops its choice then too.
    this.listen(GEvent.COMBINE_GET_ITEM, () => {
      this.ckBtn.selected = false;
    });
  }

  /**
   * The value 99 stands for all and has no quality name of its own, so it borrows a text and the
   * colour of QUALITY_8.
   */
  protected override draw(data: number): void {
    const isAll = data === ALL_QUALITIES;
    this.quaLabel.text = isAll ? Language.getString('cb_1') : PlayerAttribute.QUA_NAME[data];
    this.quaLabel.textColor = GoodsQuality.getColorByQuality(isAll ? GoodsQuality.QUALITY_8 : data);
    this.ckBtn.selected = this.selected;
  }

  override selectedChange(): void {
    this.ckBtn.selected = this.selected;
    if (!this.selected) return;
    // Must come before the event, because the listener reads curQua from the manager.
    App.cardCombine.curQua = this.data;
    DispatcherManager.dispatch(GEvent.COMBINE_SELECT_QUAL, this.data);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CardAutoQualItem: CardAutoQualItem;
  }
}

registerPart('CardAutoQualItem', CardAutoQualItem);
