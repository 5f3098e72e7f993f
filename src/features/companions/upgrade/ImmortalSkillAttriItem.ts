import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** Lines that speak of a companion itself stand out. */
const OWN = ['imm35', 'imm40'] as const;

/** A line of a list of attributes, which may hold markup. */
export class ImmortalSkillAttriItem extends BaseItemRenderer<string> {
  declare nameLab: Label;

  override dataChanged(): void {
    if (!this.initFinish || this.data === undefined) return;
    if (OWN.some((key) => this.data.includes(Language.getString(key)))) this.nameLab.textColor = Color.C;
    this.nameLab.textFlow = parseMarkup(this.data);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmortalSkillAttriItem: ImmortalSkillAttriItem;
  }
}

registerPart('ImmortalSkillAttriItem', ImmortalSkillAttriItem);
