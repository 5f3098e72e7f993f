/*
 * Lists the chance and amount of each prize in a popup. It asks the server on opening, shows what
 * App.funny already holds, and fills the list again when the update event arrives.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { toChars } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';

import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import type { TombRate } from './activities.ts';

/** How likely each prize is that can stand in a niche. */
export class TreasureTombRatioPopUi extends PopUI {
  declare itemList: List;
  private readonly rates = new ArrayCollection<TombRate>();

  override initView(): void {
    // The list keeps this one collection for good; later only its content is replaced.
    this.itemList.dataProvider = this.rates;
  }

  override initEvent(): void {
    this.listen(GEvent.TREASURE_TOMB_UPDATE, this.showRates);
  }

  /**
   * Does not wait for the answer: a first visit shows an empty list, a later one the rates from
   * before until new ones come.
   */
  override initData(): void {
    FunnyMsgProxy.sendOptionalGrand('own_choice_all');
    this.showRates();
  }

  private showRates(): void {
    this.rates.replaceAll(App.funny.optionalGandAll ?? []);
  }
}

export class TreasureTombRatioItem extends BaseItemRenderer<TombRate | null> {
  declare nameLab: Label;
  declare perLab: Label;
  declare numLab: Label;

  protected override draw({ name, per, num }: TombRate): void {
    this.nameLab.text = name;
    this.perLab.text = Language.getString('public096', per);
    this.numLab.text = toChars(num);
  }
}
