/*
 * Draws one place of an array and opens the choice of who stands in it. Whether the array is awake
 * decides both the look and what a tap does, and each asks for it anew.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GalleryCell } from '#widgets/bodies/GalleryCell';
import { plainCard } from '#widgets/growth/looks/lookCard';
import type { ImmJianVo } from '../core/records.ts';
import { ImmJianPopUi } from './ImmJianPopUi.ts';
import { isAwake, skinOf } from './places.ts';

/** A place of an array. A tap offers others for it. */
export class ImmJianItem extends BaseItemRenderer<ImmJianVo> {
  declare itemView: GalleryCell;
  declare freeLab: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => {
      // Read at the tap and not when the listener is added, since a list may hand the same
      // renderer other data.
      const { immMasType, immSonType, immType } = this.data;
      if (isAwake(immMasType, immSonType))
        App.ui.popup(companionBy(immType)?.frame ?? null, ImmJianPopUi, null, this.data);
      else msgTip(Language.getString('public010'));
    });
  }

  protected override draw(data: ImmJianVo): void {
    const { immMasType, immSonType, immType, index, temp } = data;
    const awake = isAwake(immMasType, immSonType);
    // A sleeping array never gets a dot, and the check is not even run for it.
    const dot = awake && RedPointUtils.checkJianSonRedPoint(immMasType, index, skinOf(data));
    this.itemView.data = { ...plainCard(companionBy(immType), temp), locked: !awake, dot };
    // Three looks result: locked, free with its label, or taken. A locked place doesn't show as
    // free even though nobody stands there.
    this.freeLab.visible = awake && !temp;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmJianItem: ImmJianItem;
  }
}

registerPart('ImmJianItem', ImmJianItem);
