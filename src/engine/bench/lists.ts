/** Scrolling a very long list against a short one: only the rows in view may cost anything. Runs on Node and in a page. */
import { Stage } from '../display/index.ts';
import { ArrayCollection, ItemRenderer, List, Scroller } from '../lists/index.ts';
import { Label, rows } from '../ui/index.ts';
import { type Figure, ratio } from './compare.ts';

const MANY = 10_000;
const FEW = 100;
const FRAMES = 400;
const PIXELS_PER_FRAME = 24;

class Row extends ItemRenderer<number> {
  private readonly nameLab = this.addChild(new Label());
  private readonly countLab = this.addChild(new Label());

  constructor() {
    super();
    this.width = 400;
    this.height = 60;
    this.countLab.right = 10;
  }

  override dataChanged(): void {
    // Both lists show the same texts, so that only their lengths differ.
    this.nameLab.text = `Row ${this.data % FEW}`;
    this.countLab.text = `${(this.data * 7) % FEW}`;
  }
}

function makeList(stage: Stage, length: number): Scroller {
  const list = new List();
  list.itemRenderer = Row;
  list.layout = rows({ gap: 4, virtual: true });
  list.dataProvider = new ArrayCollection(Array.from({ length }, (_, i) => i));
  const scroller = new Scroller();
  scroller.width = 400;
  scroller.height = 600;
  scroller.viewport = list;
  stage.addChild(scroller);
  stage.layoutNow();
  return scroller;
}

/** Through the whole list and, at its end, from the start again. */
function scrollOn(stage: Stage, scroller: Scroller): void {
  for (let i = 0; i < FRAMES; i++) {
    const next = scroller.scrollV + PIXELS_PER_FRAME;
    scroller.scrollV = next > scroller.maxScrollV ? 0 : next;
    stage.layoutNow();
  }
}

export async function bench(): Promise<Figure[]> {
  const [long, short] = [new Stage(), new Stage()];
  const many = makeList(long, MANY);
  const few = makeList(short, FEW);
  const value = await ratio(
    () => scrollOn(long, many),
    () => scrollOn(short, few),
  );
  long.dispose();
  short.dispose();
  return [{ name: 'virtual list of 10,000 rows, against one of 100', value, unit: '×', bound: 1.2 }];
}
