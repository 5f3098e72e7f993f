/*
 * Draws one life talisman as a cell of a list and opens its popup on a tap. New data goes through
 * dataChanged to updateView, which finds the growth by the companion type and the template by the
 * talisman's id. The module also registers the class under the name that the list's skin gives as
 * its renderer, so it has to be loaded before such a list makes its cells.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import { canRaise, player } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label, parseMarkup, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { bondConditions } from '../core/growth/bonds.ts';
import { growthOf, type LifeTalisman } from './bondOf.ts';
import { ImmortalLifeTalisView } from './ImmortalLifeTalisView.ts';

/** A life talisman with all that can open it. */
export class ImmortalLifeItemView extends BaseItemRenderer<LifeTalisman> {
  declare itemIcon: ImageIcon;
  declare nameLab: Label;
  declare maskImg: DisplayObject;
  declare conditionLab: Label;
  declare redImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, ImmortalLifeTalisView, null, this.data));
  }

  override dataChanged(): void {
    if (this.initFinish && this.data) this.updateView(this.data);
  }

  private updateView({ type, sonType }: LifeTalisman): void {
    const growth = growthOf(type);
    const talisman = templateOf(growth, sonType);
    // Cells of the bond page don't end here, since talismansOf has already dropped talismans
    // without a template.
    if (!talisman) return;
    const conditions = bondConditions(type, sonType, player);
    this.itemIcon.source = IconManager.getImmLifeIcon(UpgradeTemplate.getIconIdByTid(talisman.tid));
    this.nameLab.text = talisman.name ?? '';
    this.maskImg.visible = growth.grade(player.stateOf(growth), sonType) <= 0;
    // The joining text starts a new line here, so the blanks that lead it within a sentence are
    // cut off.
    const either = `\n${Language.getString('immpet29').trimStart()}`;
    const written = conditions.map(({ text, need, have }) => {
      const condition = Language.getString(text, need);
      // Each condition is coloured by itself: with a need of 5, having 5 colours it and having 4
      // leaves it plain.
      return have >= need ? `<font color='${Color.B_S}'>${condition}</font>` : condition;
    });
    this.conditionLab.textFlow = parseMarkup(written.join(either));
    this.redImg.visible = canRaise(growth, sonType);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmortalLifeItemView: ImmortalLifeItemView;
  }
}

registerPart('ImmortalLifeItemView', ImmortalLifeItemView);
