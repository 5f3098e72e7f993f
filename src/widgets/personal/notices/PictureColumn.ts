import { ComConst } from '#core/tables/ComConst';
import { Group } from '#engine';
import { NewsPicture } from './NewsPicture.ts';

/** News one under the other, in the order of their names, whatever order their pictures load in. */
export class PictureColumn extends Group {
  /** Names joined by commas, as the configuration has them. */
  show(names: string): void {
    for (const name of names.split(ComConst.SPL1)) {
      const picture = this.addChild(new NewsPicture(name, this.width, () => this.place()));
      picture.horizontalCenter = 0;
    }
  }

  private place(): void {
    let y = 0;
    for (const child of this.children) {
      child.y = y;
      y += child.height;
    }
  }
}
