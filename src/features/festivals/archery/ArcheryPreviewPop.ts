import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';

export const QUALITIES = [3, 4, 5, 6] as const;

/** What the boxes of a range may hold, by their qualities. It opens with the range. */
export class ArcheryPreviewPop extends PopUI {
  protected override draw(layer?: unknown): void {
    this.completeSkin();
    const range = Math.trunc(Number(layer)) || 1;
    const parts = this as unknown as Record<string, PreviewList & Label>;
    for (const quality of QUALITIES) {
      parts[`list_${quality}`].goods = TemplateManager.getPreviewGInfoByKey(`598_${range}_${quality}`);
      parts[`name_${quality}`].text = Language.getString(`archerbox_${quality}`);
    }
  }
}
