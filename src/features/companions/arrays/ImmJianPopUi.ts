/*
 * Lists who could stand in a chosen place and closes itself once the place is filled differently.
 * The place handed to draw is kept as it was at opening, and update compares it with the current
 * record.
 */
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { ImmJianVo } from '../core/records.ts';
import './ImmJianListItem.ts';
import { ARRAY_EVENT, candidatesFor, skinOf } from './places.ts';

/** Who could stand in a place of an array. */
export class ImmJianPopUi extends PopUI {
  declare titleLab: Label;
  declare desc: Label;
  declare itemGroup: List;
  private readonly candidates = new ArrayCollection<ImmJianVo>([]);
  private place: ImmJianVo | undefined;

  override initView(): void {
    this.itemGroup.dataProvider = this.candidates;
  }

  protected override draw(place?: ImmJianVo): void {
    // Without a place there is nothing to list, and no listener is added.
    if (!place) return;
    this.place = place;
    const text = place.immMasType === MasterType.FIRE_ARRAY ? 'imm173' : 'imm174';
    this.titleLab.text = Language.getString('imm172');
    this.desc.textFlow = parseMarkup(Language.getString(text));
    this.update();
    this.listen(ARRAY_EVENT, this.update);
  }

  /** Once somebody else stands there, nothing is left to choose. */
  private update(): void {
    const { place } = this;
    if (!place) return;
    const { immMasType, immSonType, index } = place;
    const now = App.imm.getImmJianObj(immMasType, immSonType)?.[index];
    // If the place was opened with skin 7 and now holds 9, the choice is made and the popup
    // closes. Changes elsewhere leave it open with a fresh list.
    if (now === skinOf(place)) this.candidates.replaceAll(candidatesFor(place));
    else this.dispose();
  }
}
