/*
 * Lists the bonus of each suit at its top grade, with a mark if it is reached and a condition if
 * not. The rows are computed once when the dialog is set up.
 */
import { App } from '#core/App';
import { ArrayCollection, type DisplayObject, type Label, type List, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import type { SuitAttribute } from './GatherManager.ts';

/** What all complete suits give. */
export class GatherSuitAttributeView extends PopUI {
  declare suitList: List;

  override initView(): void {
    this.suitList.itemRenderer = GatherFashionItem;
    this.suitList.dataProvider = new ArrayCollection(App.gather.getGatherAtttributeList());
  }
}

export class GatherFashionItem extends BaseItemRenderer<SuitAttribute> {
  declare iconImg: ImageIcon;
  declare attrLab: Label;
  declare condLab: Label;
  declare activeImg: DisplayObject;

  protected override draw({ temp, isActivate, desc, index }: SuitAttribute): void {
    this.iconImg.source = IconManager.getGatherIcon(App.gather.gatherSuitTempList[index - 1].tid);
    // Keeps what follows the last full-width colon, so the name of the suit is dropped:
    // "Bamboo：Attack +35, HP +350" leaves "Attack +35, HP +350". Without a template the line is
    // empty.
    this.attrLab.textFlow = parseMarkup(temp?.desc?.split('：').at(-1) ?? '');
    this.condLab.text = desc;
    this.activeImg.visible = isActivate;
  }
}
