import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { tenPreview } from './card.ts';

/** What a grade of the card brings: goods of every day, and those that come with it. */
export class TenPrivilegePrePopUi extends PopUI {
  declare titleLab: Label;
  declare upGroup: List;
  declare itemGroup: List;
  /** Stands where the second list has nothing. */
  declare tipLab: DisplayObject;
  private type = 0;

  protected override draw(type?: number): void {
    this.type = type ?? this.type;
    this.showGoods();
  }

  override initData(): void {
    this.titleLab.text = Language.getString('goldEggs7');
  }

  private showGoods(): void {
    if (!this.initFinish || !this.type) return;
    const further = TemplateManager.getPreviewGInfoByKey(tenPreview(this.type, 2));
    this.upGroup.dataProvider = new ArrayCollection(
      TemplateManager.getPreviewGInfoByKey(tenPreview(this.type, 1)),
    );
    this.itemGroup.dataProvider = new ArrayCollection(further);
    showPart(this.tipLab, further.length === 0);
  }
}
