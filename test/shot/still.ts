import { clock, type Stage } from '#engine';

const STEP = 50;
let draw = (): void => {};

/** From here on time passes as it is asked for, and nothing is drawn but pictures: drawing takes a busy machine long. */
export function standStill(stage?: Stage): void {
  clock.manual = true;
  if (!stage) return;
  const screen = Reflect.get(stage, 'screen') as { draw: () => void };
  draw = screen.draw.bind(screen);
  screen.draw = () => {};
}

/** Lets so many milliseconds of the game pass. */
export async function pass(milliseconds: number): Promise<void> {
  for (let passed = 0; passed < milliseconds; passed += STEP) {
    clock.advance(STEP);
    // The world answers in its own time.
    await new Promise((done) => setTimeout(done, STEP));
  }
}

/** What is on the canvas, as the address of a PNG. The canvas is empty again once the browser has shown it. */
export function picture(): string {
  draw();
  return document.querySelector('canvas')?.toDataURL() ?? '';
}
