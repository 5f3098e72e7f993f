import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import type { List, ToggleButton } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { HeadCell } from '#widgets/base/HeadCell';
import { type LookPage, LookView } from './LookView.ts';
import { FRAME } from './lookKinds.ts';

/** The frames around heads: pictures on one page, animations on the other. */
export class HeadFrameView extends LookView {
  declare headItem: HeadCell;
  declare itemList: List;
  declare normalBtn: ToggleButton;
  declare flashBtn: ToggleButton;
  protected readonly kind = FRAME;

  protected get lookList(): List {
    return this.itemList;
  }

  protected findPages(): LookPage[] {
    const frames = (...groups: number[]) =>
      groups.flatMap((group) => TemplateManager.upgradeTempCate?.getHeadFrame(group) ?? []);
    return [
      { button: this.normalBtn, looks: frames(2) },
      { button: this.flashBtn, looks: frames(3, 4) },
    ];
  }

  protected isRed(subType: number): boolean {
    return RedPointUtils.checkHFrameUp(subType);
  }

  /** The frame around the head that is worn, at its first grade while it isn't owned. */
  protected showPreview(subType: number, grade: number): void {
    const { currentHead, head, sex } = App.playerVo;
    this.headItem.setData(currentHead || 1, head[currentHead], subType, grade || 1, sex);
  }
}
