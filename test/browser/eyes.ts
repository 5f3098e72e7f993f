import { LoadingLayer } from '#boot/LoadingLayer';
import { clock, Point, type Stage } from '#engine';
import { findPart } from '../eyes.ts';

let ground: Stage | null = null;

/** The game goes on with the stage after the log-in's layer is gone. */
function currentStage(): Stage | null {
  ground = LoadingLayer.instance.stage ?? ground;
  return ground;
}

const FRAME = 1000 / 60;

/** What a person sees on the canvas, for the browser run. Only its build of the client has it. */
export const eyes = {
  /** The middle of a part on the page, once a finger there would reach it. */
  middleOf(path: string): { x: number; y: number } | undefined {
    const stage = currentStage();
    const part = stage && findPart(stage, path);
    if (!part || !stage.page) return undefined;
    // What has just appeared may not have found its place yet.
    stage.layoutNow();
    const { x, y } = part.localToGlobal(part.width / 2, part.height / 2);
    const under = stage.hitTest(x, y);
    let reached = under;
    while (reached && reached !== part) reached = reached.parent;
    if (!reached) return undefined;
    const place = stage.page.toPage(x, y, new Point());
    return { x: place.x, y: place.y };
  },

  textOf(path: string): string | undefined {
    const stage = currentStage();
    const part = stage && (findPart(stage, path) as { text?: string; label?: string } | undefined);
    return part ? (part.text ?? part.label ?? '') : undefined;
  },

  /** From now on the game's time passes so many times as fast. The page draws no more often than before. */
  hurry(times: number): void {
    const screen = Reflect.get(currentStage()!, 'screen') as { draw: () => void };
    const draw = screen.draw.bind(screen);
    let hasChanged = false;
    screen.draw = () => {
      hasChanged = true;
    };
    clock.manual = true;
    const step = () => {
      clock.advance(times * FRAME);
      if (hasChanged) draw();
      hasChanged = false;
      requestAnimationFrame(step);
    };
    step();
  },
};

declare global {
  interface Window {
    eyes: typeof eyes;
  }
}
window.eyes = eyes;
