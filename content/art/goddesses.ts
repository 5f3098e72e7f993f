import { mix } from './canvas.ts';
import type { Person } from './human.ts';

type Look = Pick<Person, 'robe' | 'trim' | 'inner' | 'hair' | 'skin'> & { halo: string };

/** The goddesses of moon and sun, each in her first stage and in her last one. */
const GODDESSES: Readonly<Record<string, readonly [first: Look, last: Look]>> = {
  1: [
    { robe: '#b9c6d8', trim: '#5d7396', inner: '#eef3fa', hair: '#2b3350', skin: '#f3e2d8', halo: '#7f9ccc' },
    { robe: '#2c2f73', trim: '#e6ecff', inner: '#b8c8f8', hair: '#dfe6ff', skin: '#f4ecf4', halo: '#cfe0ff' },
  ],
  2: [
    { robe: '#f1dca8', trim: '#b97a2c', inner: '#fff8e6', hair: '#6a3a1e', skin: '#eec7a2', halo: '#f2c15a' },
    { robe: '#c8321e', trim: '#ffd34f', inner: '#fff0b8', hair: '#ff9a2e', skin: '#f0b98c', halo: '#ffe27a' },
  ],
};

const LAST = 8;
/** From this stage on she is seen to be one. */
const SHINES = 2;

/** "goddess_2_5": the sun in her sixth stage. */
export function goddessOf(model: string): Partial<Person> | undefined {
  const [, who = '', number = '0'] = /goddess_(\d)_(\d)/.exec(model) ?? [];
  const looks = GODDESSES[who];
  if (!looks) return undefined;
  const stage = Math.min(Number(number), LAST);
  const [first, last] = looks;
  const tone = (name: keyof Look) => mix(first[name], last[name], stage / LAST);
  return {
    woman: true,
    size: 1.1,
    rank: Math.min(7, 2 + stage),
    robe: tone('robe'),
    trim: tone('trim'),
    inner: tone('inner'),
    hair: tone('hair'),
    skin: tone('skin'),
    ...(stage >= SHINES && { halo: tone('halo') }),
  };
}
