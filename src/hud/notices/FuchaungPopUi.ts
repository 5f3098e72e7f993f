import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';

/** A picture in the middle of the screen, by its address. */
export class FuchaungPopUi extends PopUI {
  declare codeIcon: ImageIcon;

  protected override draw(url?: string): void {
    if (url) this.codeIcon.source = url;
  }
}
