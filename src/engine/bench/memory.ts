/**
 * What stays behind when a screen is opened and closed for ten minutes. Needs a page of a Chromium that was started with
 * `--js-flags=--expose-gc --enable-precise-memory-info`.
 */
import { clock } from '../clock/index.ts';
import { Bitmap, ColorMatrixFilter, Container, Rect, Shape, Stage, Texture } from '../display/index.ts';
import { Events } from '../events/index.ts';
import { TextField } from '../text/index.ts';
import type { Figure } from './compare.ts';
import { scriptOnly } from './scriptOnly.ts';

const SECONDS_OPEN = 1;
const OPENINGS = (10 * 60) / SECONDS_OPEN;

declare const gc: () => void;

async function heap(stage: Stage): Promise<number> {
  // PixiJS tidies up every half minute, when it draws.
  for (let i = 0; i < 4; i++) {
    stage.invalidateLayout();
    clock.advance(31_000);
    await new Promise(requestAnimationFrame);
  }
  // What the first run frees may hold what only the second can free.
  gc();
  gc();
  return (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize;
}

/** A little of everything that a screen holds. */
function open(texture: Texture): Container {
  const frame = new Container();
  frame.horizontalCenter = frame.verticalCenter = 0;
  frame
    .addChild(new Shape())
    .fillGradient(0, 0, 400, 600, 12, 0x334455, 0x112233)
    .strokeRoundRect(0, 0, 400, 600, 12, 0xffffff);
  for (let i = 0; i < 40; i++) {
    const row = frame.addChild(new Container());
    row.y = i * 14;
    row.mask = new Rect(0, 0, 400, 13);
    row.addEventListener(Events.ENTER_FRAME, () => (row.x = (row.x + 1) % 5));
    const icon = row.addChild(new Bitmap(texture));
    if (i % 10 === 0) icon.filters = [new ColorMatrixFilter()];
    const label = row.addChild(new TextField());
    label.text = `row ${i}`;
    label.x = 80;
  }
  return frame;
}

/** As a screen does on its way out: itself and all that it made. */
function close(object: Container): void {
  for (const child of object.children.slice()) {
    if (child instanceof Container) close(child);
    else child.dispose();
  }
  object.dispose();
}

async function kept(): Promise<number> {
  const stage = await Stage.start({ frameRate: 5 });
  const texture = Texture.from(Object.assign(document.createElement('canvas'), { width: 64, height: 12 }));
  const times = async (count: number) => {
    for (let i = 0; i < count; i++) {
      const frame = stage.addChild(open(texture));
      clock.advance(SECONDS_OPEN * 1000);
      close(frame);
      if (i % 20 === 0) await new Promise(requestAnimationFrame);
    }
  };
  // What is made once, compiled code above all, does not count.
  await times(OPENINGS);
  const before = await heap(stage);
  await times(OPENINGS);
  const after = await heap(stage);
  stage.dispose();
  return (after - before) / 1024;
}

export async function bench(): Promise<Figure[]> {
  const value = await scriptOnly(async () => {
    // For PixiJS, too, the minutes are those of the engine's clock.
    performance.now = () => clock.now();
    return kept().finally(() => Reflect.deleteProperty(performance, 'now'));
  });
  return [{ name: 'memory kept after ten minutes of opening and closing', value, unit: 'KB', bound: 1000 }];
}
