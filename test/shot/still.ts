import { clock, type Stage } from '#engine';
import { answers } from '#engine/bench/answers';

const STEP = 50;
const ANSWER = 5;
let draw = (): void => {};

/** Nothing is drawn but pictures: drawing takes a busy machine long. */
export function drawPictures(stage: Stage): void {
  const screen = Reflect.get(stage, 'screen') as { draw: () => void };
  draw = screen.draw.bind(screen);
  screen.draw = () => {};
}

/** From here on time passes as it is asked for. */
export function standStill(): void {
  clock.manual = true;
}

/** Lets so many milliseconds of the game pass; in smaller steps whoever films a movement. */
export async function pass(milliseconds: number, step = STEP): Promise<void> {
  for (let passed = 0; passed < milliseconds; passed += step) {
    clock.advance(step);
    // The world answers in its own time, which is short.
    await new Promise((done) => setTimeout(done, ANSWER));
    // Files and pictures take as long as the machine is busy.
    await answers();
  }
}

/** What is on the canvas, as the address of a PNG. The canvas is empty again once the browser has shown it. */
export function picture(): string {
  draw();
  return document.querySelector('canvas')?.toDataURL() ?? '';
}
