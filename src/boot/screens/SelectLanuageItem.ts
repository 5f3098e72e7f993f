/*
 * Draws one row of the language window as a plate, a picture and a name on top of each other. New
 * data sets the name and the state together. SelectLanuageFrame also calls updateStates on its
 * rows at every change of selection, without new data.
 */
import { Bitmap, type Label, type Texture } from '#engine';
import { LoadingBaseItemRenderer } from '../base/LoadingBaseItemRenderer.ts';
import { label, panel } from '../base/look.ts';
import { color, plates } from '../look/index.ts';
import type { LanguageEntry } from './languages.ts';

/** With the pictures of both states. */
export interface LanguageItem extends LanguageEntry {
  item1?: Texture;
  item2?: Texture;
}

const WIDTH = 165;
const HEIGHT = 49;

/** A language to choose. State 2 is the chosen one. */
export class SelectLanuageItem extends LoadingBaseItemRenderer<LanguageItem> {
  private readonly backImg = new Bitmap();
  private readonly plate = panel({ radius: 8 });
  private nameTxt!: Label;

  override initView(): void {
    this.width = WIDTH;
    this.height = HEIGHT;
    Object.assign(this.backImg, { horizontalCenter: 0, verticalCenter: 0 });
    this.nameTxt = label('', { width: WIDTH, textAlign: 'center', verticalCenter: 0 });
    for (const part of [this.plate, this.backImg, this.nameTxt]) this.addChild(part);
  }

  protected override draw(data: LanguageItem): void {
    this.nameTxt.text = data.desc ?? '';
    // A row may be given another item, so its state is worked out afresh with the data.
    this.updateStates(this.selected ? 2 : 1);
  }

  updateStates(state = 1): void {
    // Before initView has run there is no nameTxt to colour.
    if (!this.initFinish) return;
    const chosen = state === 2;
    const { from, to, line } = plates[chosen ? 'jade' : 'slate'];
    Object.assign(this.plate, { color: from, colorTo: to, lineColor: line });
    // The textures are optional; without one the coloured plate beneath still shows the state.
    this.backImg.texture = chosen ? this.data?.item2 : this.data?.item1;
    this.nameTxt.textColor = chosen ? color.text : color.quiet;
  }
}
