/*
 * Popup that lists the goods a devil brings its owner, chosen by the key handed to draw.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { Preview } from '../rules.ts';

/** What a devil brings to its owner. */
export class MonsterDevilRewardPopui extends PopUI {
  declare titleLab: Label;
  declare desc: Label;
  declare preGroup: List;
  private preKey: number | string = '';

  /**
   * The key selects the row of the owner's preview. Without one, or with 0, it returns early and
   * the list stays as it was.
   */
  protected override draw(key: number | string = ''): void {
    this.preKey = key;
    if (!this.preKey) return;
    const goods = TemplateManager.getPreviewGInfo(Preview.DEVIL_OWNER, this.preKey);
    this.preGroup.dataProvider = new ArrayCollection(goods);
  }

  override initView(): void {
    this.titleLab.text = Language.getString('moncamp61');
    this.desc.text = Language.getString('moncamp67');
  }
}
