import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';

/** One of few words to choose from. */
export interface Choice {
  text: string;
  colour?: number;
  dot?: boolean;
}

/** A word in a strip of which one is chosen: `<Strip id="starList" />`. */
export class ChoiceCell extends BaseItemRenderer<Choice> {
  declare nameLab: Label;
  declare dotImg: DisplayObject;

  protected override draw({ text, colour = 0xebe6d5, dot = false }: Choice): void {
    this.nameLab.text = text;
    this.nameLab.textColor = colour;
    this.dotImg.visible = dot;
  }
}
