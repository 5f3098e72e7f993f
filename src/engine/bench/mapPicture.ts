/**
 * A busy map, drawn by the engine and written directly in PixiJS. Needs a page: `import('…/mapPicture.ts')`, then
 * `bench()`.
 */
import { clock } from '../clock/index.ts';
import { Bitmap, Container, cutStrip, Stage, Texture } from '../display/index.ts';
import { autoDetectRenderer, Container as PixiContainer, Sprite, Text } from '../display/pixi.ts';
import { TextField } from '../text/index.ts';
import { type Figure, ratio } from './compare.ts';
import { scriptOnly } from './scriptOnly.ts';

/**
 * 60 avatars with 6 parts each make 360 pictures that change in each frame, above 150 tiles that
 * stand still.
 */
const AVATARS = 60;
const PARTS = 6;
const TILES = 150;
const TEXTS = 30;
const FRAMES = 8;
const FRAMES_PER_TURN = 20;

/** What both pictures do in a frame, on whatever objects they are made of. */
interface Picture<T> {
  avatars: { x: number; y: number }[];
  parts: { texture: T }[];
  texts: { text: string }[];
}

/**
 * Moves the avatars, changes the texture of each part and rewrites the texts. The outcome depends
 * on `frame` alone, so both pictures get the same work for the same number.
 */
function step<T>({ avatars, parts, texts }: Picture<T>, textures: T[], frame: number): void {
  for (let i = 0; i < avatars.length; i++) {
    // The remainders keep the avatars within the area, and the half puts them between whole
    // pixels: avatar 1 stands at 37.5, 53.5 in frame 0.
    avatars[i].x = ((i * 37 + frame * 3) % 496) + 0.5;
    avatars[i].y = ((i * 53 + frame) % 880) + 0.5;
  }
  for (let i = 0; i < parts.length; i++) parts[i].texture = textures[(frame + i) % textures.length];
  // Text 2 reads 2005 in frame 5 and 2006 in the next, so no text can be kept from one frame to
  // the next.
  for (let i = 0; i < texts.length; i++) texts[i].text = `${i * 1000 + (frame % 1000)}`;
}

/**
 * A strip of 512 by 64 pixels: 8 cells, each with a square of 48 in its own hue and a margin of 8
 * around it.
 */
function sheet(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = 64 * FRAMES;
  canvas.height = 64;
  const pen = canvas.getContext('2d')!;
  for (let i = 0; i < FRAMES; i++) {
    pen.fillStyle = `hsl(${i * 40} 60% 50%)`;
    pen.fillRect(i * 64 + 8, 8, 48, 48);
  }
  return canvas;
}

function ownPicture(stage: Stage, textures: Texture[], withTexts: boolean): Picture<Texture | null> {
  // The tiles come first and so lie below the rest, 10 to a row: tile 23 stands at 150, 120.
  for (let i = 0; i < TILES; i++) {
    const tile = stage.addChild(new Bitmap(textures[i % FRAMES]));
    tile.x = (i % 10) * 50;
    tile.y = Math.floor(i / 10) * 60;
  }
  const avatars = Array.from({ length: AVATARS }, () => stage.addChild(new Container()));
  const parts = avatars.flatMap((avatar) =>
    Array.from({ length: PARTS }, () => avatar.addChild(new Bitmap())),
  );
  const texts = Array.from({ length: withTexts ? TEXTS : 0 }, (_, i) => {
    const field = stage.addChild(new TextField());
    field.size = 16;
    field.y = i * 20;
    return field;
  });
  return { avatars, parts, texts };
}

/**
 * Must match `ownPicture` in counts, order and places, or the ratio would compare different
 * pictures. It shows the same textures, through their `pixi` member.
 */
function plainPicture(
  root: PixiContainer,
  textures: Texture[],
  withTexts: boolean,
): Picture<Texture['pixi']> {
  for (let i = 0; i < TILES; i++) {
    const tile = root.addChild(new Sprite(textures[i % FRAMES].pixi));
    tile.position.set((i % 10) * 50, Math.floor(i / 10) * 60);
  }
  const avatars = Array.from({ length: AVATARS }, () => root.addChild(new PixiContainer()));
  const parts = avatars.flatMap((avatar) =>
    Array.from({ length: PARTS }, () => avatar.addChild(new Sprite())),
  );
  const texts = Array.from({ length: withTexts ? TEXTS : 0 }, (_, i) =>
    root.addChild(new Text({ text: '', style: { fontSize: 16, fill: 0xffffff }, y: i * 20 })),
  );
  return { avatars, parts, texts };
}

/**
 * Builds both pictures from one sheet and gives the work of the engine as a multiple of that of
 * plain PixiJS.
 */
async function compare(withTexts: boolean): Promise<number> {
  const stage = await Stage.start();
  const textures = cutStrip(Texture.from(sheet()), FRAMES);
  const own = ownPicture(stage, textures, withTexts);
  const canvas = document.createElement('canvas');
  const renderer = await autoDetectRenderer({
    canvas,
    preference: 'webgl',
    width: stage.stageWidth,
    height: stage.stageHeight,
    antialias: true,
  });
  const root = new PixiContainer();
  const plainTextures = textures.map((texture) => texture.pixi);
  const plain = plainPicture(root, textures, withTexts);
  // The sides run in changing order, so each counts its own frames and both go through the same
  // sequence.
  let frame = 0;
  let plainFrame = 0;
  const value = await ratio(
    () => {
      for (let i = 0; i < FRAMES_PER_TURN; i++) {
        step(own, textures, frame++);
        // Moves the engine's clock on by the time of one frame, where the other side calls its
        // renderer directly.
        clock.advance(1000 / clock.frameRate);
      }
    },
    () => {
      for (let i = 0; i < FRAMES_PER_TURN; i++) {
        step(plain, plainTextures, plainFrame++);
        renderer.render(root);
      }
    },
  );
  stage.dispose();
  renderer.destroy(true);
  return value;
}

/**
 * The second comparison starts only when the first has ended, as its `await` stands later in the
 * array. Without texts it shows the share of the pictures alone. A bound of 1.3 allows 30 percent
 * more work than PixiJS.
 */
export function bench(): Promise<Figure[]> {
  return scriptOnly(async () => [
    { name: 'map picture, against PixiJS alone', value: await compare(true), unit: '×', bound: 1.3 },
    {
      name: 'map picture without texts, against PixiJS alone',
      value: await compare(false),
      unit: '×',
      bound: 1.3,
    },
  ]);
}
