import { Container, Events, Image, parseMarkup, TextField } from '#engine';

/** How a plate stands: as wide as the words, or always the same. */
export const Plate = { FITTING: 0, FIXED: 1 } as const;

const HEIGHT = 24;
const FIXED_WIDTH = 220;
/** How much wider than its words a fitting plate is. */
const MARGIN = 10;
/** What of the plate's picture is stretched. */
const INNER = { x: 9, y: 9, width: 28, height: 8 };

/** One comment on its way: a line, with a plate behind it for those that have one. */
export class BarrageLabel extends Container {
  /** The lane that it moves on. */
  row = 0;
  private readonly label = this.addChild(new TextField());
  private bg: Image | null = null;
  private bgType: number = Plate.FITTING;

  set text(markup: string) {
    this.label.textFlow = parseMarkup(markup);
    this.arrange();
  }

  set size(size: number) {
    this.label.size = size;
    this.arrange();
  }

  set stroke(stroke: number) {
    this.label.stroke = stroke;
  }

  /** The plate comes when its picture has loaded. */
  setBg(source: string, bgType: number = Plate.FITTING): void {
    this.bgType = bgType;
    const picture = new Image();
    picture.nineSlice = INNER;
    picture.once(Events.COMPLETE, () => {
      if (this.disposed || this.bg) {
        picture.dispose();
        return;
      }
      this.bg = this.addChildAt(picture, 0);
      this.arrange();
    });
    picture.source = source;
  }

  private arrange(): void {
    const { label, bg, bgType } = this;
    const { textWidth, textHeight } = label;
    const width = !bg ? textWidth : bgType === Plate.FIXED ? FIXED_WIDTH : textWidth + MARGIN;
    const height = bg ? HEIGHT : textHeight;
    Object.assign(this, { width, height });
    Object.assign(label, { x: (width - textWidth) / 2, y: (height - textHeight) / 2 });
    if (bg) Object.assign(bg, { width, height });
  }
}
