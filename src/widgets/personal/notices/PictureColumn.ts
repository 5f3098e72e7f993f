import { ComConst } from '#core/tables/ComConst';
import { Group } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { ImageIcon } from '#widgets/base/ImageIcon';

/** Pictures one under the other, in the order of their names, whatever order they load in. */
export class PictureColumn extends Group {
  /** Names joined by commas, as the configuration has them. */
  show(names: string): void {
    for (const name of names.split(ComConst.SPL1)) {
      const picture = this.addChild(new ImageIcon());
      picture.horizontalCenter = 0;
      picture.loadCompleteCall(() => this.pictureLoaded(picture));
      picture.source = IconManager.getAnnounceImg(name);
    }
  }

  /** What is too wide is made smaller as a whole. One that never comes takes no room. */
  private pictureLoaded(picture: ImageIcon): void {
    const { width = 0, height = 0 } = picture.texture ?? {};
    const scale = Math.min(1, this.width / width);
    picture.width = width * scale;
    picture.height = height * scale;
    let y = 0;
    for (const child of this.children) {
      child.y = y;
      y += child.height;
    }
  }
}
