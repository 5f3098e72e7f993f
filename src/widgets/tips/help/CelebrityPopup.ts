import { type Label, parseMarkup } from '#engine';
import { PopUI } from '../../base/PopUI.ts';

/** Rules that their feature has in words: `App.ui.popup(owner, CelebrityPopup, title, text)`. The text may hold markup. */
export class CelebrityPopup extends PopUI {
  declare titleLab: Label;
  declare descTxt: Label;
  private title = '';
  private text = '';

  protected override draw(title = '', text = ''): void {
    Object.assign(this, { title, text });
    if (!this.text) return;
    this.titleLab.text = this.title;
    this.descTxt.textFlow = parseMarkup(this.text);
  }
}
