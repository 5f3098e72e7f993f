/*
 * Draws a candidate for a place with its grade, power and the array it stands in now, and lets a
 * button place it or take it out. The data describes the place together with the candidate, so the
 * helpers of places.ts can work from it alone. The press only sends the new places; the row isn't
 * changed here.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { GalleryCell } from '#widgets/bodies/GalleryCell';
import { plainCard } from '#widgets/growth/looks/lookCard';
import { arraysOf } from '../core/arrays.ts';
import type { ImmJianVo } from '../core/records.ts';
import { ARRAY_EVENT, isBest, placesWith, sendPlaces, skinOf, standsThere } from './places.ts';

/** Somebody who could stand in a place of an array, with the button that puts it there or takes it out. */
export class ImmJianListItem extends BaseItemRenderer<ImmJianVo> {
  declare itemView: GalleryCell;
  declare nameLab: Label;
  declare powerLab: Label;
  declare placeLab: Label;
  declare placeBtn: Button;

  override initEvent(): void {
    this.placeBtn.addEventListener(Events.TOUCH_TAP, () => {
      const { immMasType, immSonType } = this.data;
      // Placing and taking out share this call. The button doesn't say which is meant: placesWith
      // works from the row's data.
      sendOnce(this, () => sendPlaces(immMasType, immSonType, placesWith(this.data)), ARRAY_EVENT);
    });
  }

  protected override draw(data: ImmJianVo): void {
    const { immMasType, immType, cap } = data;
    const skin = skinOf(data);
    const look = plainCard(companionBy(immType), data.temp);
    // The number of the array that holds this skin, or 0 for none. A skin held by array 2 gets the
    // name of that array's template, even if the popup is about another array.
    const array = arraysOf(immMasType).holders[skin] ?? 0;
    const isThere = standsThere(data);
    // Grade and worn mark follow the spread, so they replace whatever the plain card has under
    // these keys.
    this.itemView.data = { ...look, grade: App.imm.getStartGrade(immType, skin), worn: isThere };
    // A name given to this skin goes before the one on the card.
    this.nameLab.text = App.imm.getNewName(immType, skin) ?? look.name;
    this.powerLab.text = `${Language.getString('power_held')} ${cap}`;
    const { name = '' } = TemplateManager.upgradeTempCate?.getTempByParams(immMasType, array, 1) ?? {};
    this.placeLab.text = array ? Language.getString('arrays_stands', name) : '';
    this.placeBtn.label = Language.getString(isThere ? 'arrays_take_out' : 'arrays_place');
    showDot(this.placeBtn, isBest(data));
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmJianListItem: ImmJianListItem;
  }
}

registerPart('ImmJianListItem', ImmJianListItem);
