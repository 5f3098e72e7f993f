/*
 * Supplies the LookView base with what chat bubbles need: one page without a button, a list, a
 * rule for red dots and a preview. The base decides which bubble is chosen and handles wearing and
 * unlocking, so nothing here keeps state.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { UpgradeTemp } from '#core/tables/templates';
import type { Label, List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { type LookPage, LookView } from './LookView.ts';
import { BUBBLE } from './lookKinds.ts';
import { looksOf } from './looksOf.ts';

/** The grounds on which others read what the player writes. */
export class ChatBubbleView extends LookView {
  declare previewImg: ImageIcon;
  declare previewLab: Label;
  declare itemList: List;
  protected readonly kind = BUBBLE;

  protected get lookList(): List {
    return this.itemList;
  }

  protected findPages(): LookPage[] {
    return [{ looks: looksOf(BUBBLE) }];
  }

  /**
   * Rows get the bare sub-type instead of the template. Selection still works, because the base
   * finds the template by the row's index.
   */
  protected override rowOf({ tid }: UpgradeTemp): number {
    return UpgradeTemplate.getSubTypeByTid(tid);
  }

  protected isRed(subType: number): boolean {
    return RedPointUtils.checkBubbleRp(subType);
  }

  protected showPreview(subType: number): void {
    this.previewImg.source = IconManager.getChatBubbleIcon(subType);
    this.previewLab.text = App.playerVo.name;
  }
}
