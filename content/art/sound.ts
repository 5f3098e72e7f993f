import type { Folder } from './index.ts';

const RATE = 22050;

interface Tone {
  seconds: number;
  /** Pitches in hertz, one after the other. */
  pitches: readonly number[];
}

const SOUNDS: Record<string, Tone> = {
  click: { seconds: 0.07, pitches: [1320] },
  culture: { seconds: 0.6, pitches: [523, 659, 784, 1047] },
  drop: { seconds: 0.3, pitches: [1568, 1175] },
  store: { seconds: 0.45, pitches: [392, 587, 784] },
};

/** A plucked string: each pitch starts bright and dies away. */
function wave({ seconds, pitches }: Tone): Buffer {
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
  const each = seconds / pitches.length;
  for (let i = 0; i < count; i++) {
    let value = 0;
    pitches.forEach((pitch, n) => {
      const time = i / RATE - n * each;
      if (time < 0) return;
      const tone =
        Math.sin(time * pitch * Math.PI * 2) +
        Math.sin(time * pitch * Math.PI * 4) * 0.4 * Math.exp(-time * 40);
      value += tone * Math.exp(-time * (6 / each) * 0.6) * Math.min(1, time * 900);
    });
    const left = Math.min(1, (count - i) / 200);
    data.writeInt16LE(Math.round(Math.max(-1, Math.min(1, value * 0.32 * left)) * 32767), 44 + i * 2);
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
