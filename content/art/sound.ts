import type { Folder } from './index.ts';

const RATE = 22050;

interface Tone {
  seconds: number;
  /** Pitches in hertz, one after the other. */
  pitches: readonly number[];
  /** From 0 to 1; what is heard often is quiet. */
  loudness?: number;
  /** Each pitch rings on until the end. */
  rings?: boolean;
}

const LOUDNESS = 0.32;

const SOUNDS: Record<string, Tone> = {
  click: { seconds: 0.07, pitches: [1320] },
  culture: { seconds: 0.6, pitches: [523, 659, 784, 1047] },
  drop: { seconds: 0.3, pitches: [1568, 1175] },
  store: { seconds: 0.45, pitches: [392, 587, 784] },
  // Steps of one scale, so that whatever follows each other fits.
  press: { seconds: 0.06, pitches: [880], loudness: 0.07 },
  open: { seconds: 0.22, pitches: [523, 784], loudness: 0.08 },
  claim: { seconds: 0.4, pitches: [1047, 1319, 1568], loudness: 0.14, rings: true },
  raise: { seconds: 0.55, pitches: [523, 659, 784, 1047], loudness: 0.14, rings: true },
  news: { seconds: 0.35, pitches: [784, 1047], loudness: 0.1, rings: true },
  victory: { seconds: 1.3, pitches: [523, 659, 784, 1047, 1319], loudness: 0.17, rings: true },
  defeat: { seconds: 1.1, pitches: [392, 330, 262], loudness: 0.15, rings: true },
};

/** A plucked string: each pitch starts bright and dies away. */
function wave({ seconds, pitches, loudness = LOUDNESS, rings }: Tone): Buffer {
  const count = Math.round(RATE * seconds);
  const data = Buffer.alloc(44 + count * 2);
  data.write('RIFF', 0);
  data.writeUInt32LE(36 + count * 2, 4);
  data.write('WAVEfmt ', 8);
  data.writeUInt32LE(16, 16);
  data.writeUInt16LE(1, 20);
  data.writeUInt16LE(1, 22);
  data.writeUInt32LE(RATE, 24);
  data.writeUInt32LE(RATE * 2, 28);
  data.writeUInt16LE(2, 32);
  data.writeUInt16LE(16, 34);
  data.write('data', 36);
  data.writeUInt32LE(count * 2, 40);
  // Notes that ring on follow each other sooner, and have the rest of the time to fade.
  const each = rings ? (seconds * 0.4) / pitches.length : seconds / pitches.length;
  const fade = rings ? 5 / seconds : 3.6 / each;
  for (let i = 0; i < count; i++) {
    let value = 0;
    pitches.forEach((pitch, n) => {
      const time = i / RATE - n * each;
      if (time < 0) return;
      const tone =
        Math.sin(time * pitch * Math.PI * 2) +
        Math.sin(time * pitch * Math.PI * 4) * 0.4 * Math.exp(-time * 40);
      value += tone * Math.exp(-time * fade) * Math.min(1, time * 900);
    });
    const left = Math.min(1, (count - i) / 200);
    data.writeInt16LE(Math.round(Math.max(-1, Math.min(1, value * loudness * left)) * 32767), 44 + i * 2);
  }
  return data;
}

export const sounds: Folder = {
  start: 'sounds/',
  batch: (name) => name,
  draw: (_, name) => ({
    [name]: wave(SOUNDS[name.slice('sounds/'.length).replace(/\.\w+$/, '')] ?? SOUNDS.click),
  }),
};
