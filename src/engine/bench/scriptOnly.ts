import { clock } from '../clock/index.ts';

/**
 * Runs a measurement in a page with a clock that it moves itself, and without the work of the graphics card or of the
 * processor that stands in for it.
 */
export async function scriptOnly<T>(measure: () => Promise<T>): Promise<T> {
  const { manual, frameRate } = clock;
  const context = WebGL2RenderingContext.prototype;
  const { drawElements } = context;
  context.drawElements = () => {};
  clock.manual = true;
  try {
    return await measure();
  } finally {
    clock.frameRate = frameRate;
    clock.manual = manual;
    context.drawElements = drawElements;
  }
}
