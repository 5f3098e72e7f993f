import { type Group, Image, type Label, parseMarkup, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

export interface RingAttributes {
  title: string;
  /** May hold markup. */
  content: string;
  /** Pictures, a line each. */
  skillIcon?: string;
}

const LINE = 24;
const ICONS = 30;
const BELOW = 5;

/** What a part of the ring gives, under its title, with a picture before each line where there are any. */
export class CpRingAttributeRenderer extends BaseItemRenderer<RingAttributes> {
  declare titleLab: Label;
  declare contentLab: Label;
  declare iconGroup: Group;

  override dataChanged(): void {
    if (!this.initFinish) return;
    const { title = '', content = '', skillIcon } = this.data ?? {};
    const icons = skillIcon ? skillIcon.split('\n') : [];
    this.titleLab.text = title;
    this.contentLab.textFlow = parseMarkup(content.trim());
    this.contentLab.left = icons.length ? 2 * ICONS : ICONS;
    for (const old of [...this.iconGroup.children]) old.dispose();
    for (const source of icons) {
      const icon = this.iconGroup.addChild(new Image());
      Object.assign(icon, { source, width: LINE, height: LINE });
    }
    this.contentLab.bottom = BELOW;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CpRingAttributeRenderer: CpRingAttributeRenderer;
  }
}

registerPart('CpRingAttributeRenderer', CpRingAttributeRenderer);
