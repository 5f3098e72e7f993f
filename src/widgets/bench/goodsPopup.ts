/**
 * Opening a popup with goods cells, by the game's own means and with the same pictures and texts written directly in
 * PixiJS. Needs a page that the sample world serves.
 */
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GObj } from '#core/GObj';
import { IconCache } from '#core/visual/IconCache';
import { clock, resources, type Stage, type Texture } from '#engine';
import { type Figure, ratio } from '#engine/bench/compare';
import { scriptOnly } from '#engine/bench/scriptOnly';
import { autoDetectRenderer, Container, Graphics, Sprite, Text } from '#engine/display/pixi';
import { IconManager } from '../base/IconManager.ts';
import { AwardFrame } from '../dialogs/AwardFrame.ts';
import { CELL_SIZE, qualityBorders } from '../goods/qualityBorders.ts';
import { ROOT, startGame } from './startGame.ts';

const CELLS = 30;
const COLUMNS = 5;
const STEP = CELL_SIZE + 12;
/**
 * Both sides open this many in a turn, so the ratio is that of one popup.
 */
const POPUPS_PER_TURN = 10;

/** One of each quality in turn. */
function sampleGoods(): GoodsInfo[] {
  // Qualities run from 1 to 8 and begin again, so cells 0 and 8 share one. The icons repeat after
  // six, which means that many cells use the same picture.
  return Array.from({ length: CELLS }, (_, i) =>
    Object.assign(new GoodsInfo(), {
      quality: (i % 8) + 1,
      count: 10 + i,
      templateInfo: { icon: `sword_${i % 6}` },
    }),
  );
}

/**
 * Turns the cache's callback into a promise. The picture is taken for granted: a failed load would
 * hand on an empty value.
 */
const loaded = (address: string) =>
  new Promise<Texture>((done) => IconCache.instance.getIcon(address, (texture) => done(texture!)));

interface Cell {
  pictures: { texture: Texture['pixi']; x: number; y: number; size: number }[];
  count: string;
}

/**
 * Gathers what a cell shows in the order it is drawn: the frame of its quality, the icon, then a
 * border for the qualities that have one.
 */
async function picturesOf({ quality, count, templateInfo }: GoodsInfo): Promise<Cell> {
  const frame = resources.get<Texture>(GoodsQuality.getQualityTexture(quality))!;
  const icon = await loaded(IconManager.getGoodsIconURL(templateInfo?.icon));
  const pictures = [
    { texture: frame.pixi, x: 0, y: 0, size: CELL_SIZE },
    { texture: icon.pixi, x: 6, y: 6, size: 50 },
  ];
  const border = qualityBorders[quality];
  if (border) {
    const strip = await loaded(`${ROOT}uieffect/${border.effect}.png`);
    // The strip holds its frames side by side; the first eighth of its width is taken as a still
    // picture.
    const { pixi } = strip.subTexture(0, 0, strip.width / 8, strip.height);
    // The border's offset counts on both sides: at −4 it would be 8 larger than the cell.
    pictures.push({ texture: pixi, x: border.x, y: border.y, size: CELL_SIZE - 2 * border.x });
  }
  return { pictures, count: String(count) };
}

const style = {
  fontFamily: 'Alegreya Sans',
  fontSize: 13,
  fill: 0xebe6d5,
  stroke: { color: 0x0a0f14, width: 2 },
};

function plainPopup(cells: readonly Cell[]): Container {
  const popup = new Container();
  const ground = popup.addChild(new Graphics());
  // Three outlines inside each other. An inset of 1.5 gives 432 × 697 with a corner of 8.5, so the
  // corners stay concentric.
  for (const inset of [0, 1.5, 4.5])
    ground
      .roundRect(inset, inset, 435 - 2 * inset, 700 - 2 * inset, 10 - inset)
      .fill(0x22303c)
      .stroke({ color: 0x8d7142, width: 1.5 });
  ground.circle(410, 28, 17).fill(0x2a3743).stroke({ color: 0x8d7142, width: 1.5 });
  for (const text of ['Rewards', '×', 'Place 1', 'The rewards come by mail'])
    popup.addChild(new Text({ text, style: { ...style, fontSize: 20 }, x: 150, y: 20 }));
  for (const [i, { pictures, count }] of cells.entries()) {
    // Fills row by row: cell 7 stands in the third column of the second row, at 35 + 2 steps and
    // 150 + 1 step.
    const cell = popup.addChild(
      new Container({ x: 35 + (i % COLUMNS) * STEP, y: 150 + Math.floor(i / COLUMNS) * STEP }),
    );
    for (const { texture, x, y, size } of pictures)
      cell.addChild(new Sprite({ texture, x, y, width: size, height: size }));
    cell.addChild(new Text({ text: count, style, x: 40, y: 42 }));
  }
  return popup;
}

/**
 * Both sides make, draw and dispose of their popups within the measured functions. The renderer
 * and its canvas are made beforehand and stay out of the figure.
 */
async function compare(stage: Stage, goods: GoodsInfo[], cells: readonly Cell[]): Promise<number> {
  const canvas = document.createElement('canvas');
  const { stageWidth: width, stageHeight: height } = stage;
  const renderer = await autoDetectRenderer({ canvas, preference: 'webgl', width, height, antialias: true });
  const root = new Container();
  const value = await ratio(
    () => {
      for (let i = 0; i < POPUPS_PER_TURN; i++) {
        const popup = GObj.create(AwardFrame);
        popup.show(goods);
        // Moves the clock on by one frame before the popup goes, as the counterpart of the
        // explicit render on the other side.
        clock.advance(1000 / clock.frameRate);
        popup.dispose();
      }
    },
    () => {
      for (let i = 0; i < POPUPS_PER_TURN; i++) {
        const popup = root.addChild(plainPopup(cells));
        renderer.render(root);
        // Destroys the sprites and texts too, but leaves the textures, which the next popup uses
        // again.
        popup.destroy({ children: true });
      }
    },
  );
  // Takes the canvas away along with the renderer.
  renderer.destroy(true);
  return value;
}

export async function bench(): Promise<Figure[]> {
  const stage = await startGame();
  const goods = sampleGoods();
  // All pictures are loaded before anything is measured, so that loading doesn't count for either
  // side.
  const cells = await Promise.all(goods.map(picturesOf));
  const value = await scriptOnly(() => compare(stage, goods, cells));
  stage.dispose();
  return [{ name: 'popup with 30 goods cells, against PixiJS alone', value, unit: '×', bound: 3 }];
}
