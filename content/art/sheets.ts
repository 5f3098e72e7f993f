import type { Drawing } from './index.ts';
import { interfaceFrame } from './interface.ts';
import { pack } from './sheet.ts';

/** A user interface sheet with these frames, and the description that the resource manager reads. */
export function interfaceSheet(name: string, frames: readonly string[]): Drawing {
  const { canvas, places } = pack(frames.map((frame) => interfaceFrame(frame.replace(/_(png|jpg)$/, ''))));
  const file = name.slice(name.lastIndexOf('/') + 1);
  return {
    [`${name}.png`]: canvas,
    [`${name}.json`]: {
      file: `${file}.png`,
      frames: Object.fromEntries(frames.map((frame, i) => [frame, places[i]])),
    },
  };
}
