import { decode } from '@msgpack/msgpack';
import { Packer } from './Packer.ts';

const packer = new Packer();

/** A message on its way to the client: `[id, body]`, or `[id]` without a body. */
export function packMessage(id: number, body?: unknown): Uint8Array {
  return packer.pack(body === undefined ? [id] : [id, body]);
}

/** Reads a frame of either direction, or answers nothing when it is no message. */
export function unpackMessage(frame: Uint8Array): [id: number, ...values: unknown[]] | undefined {
  try {
    const message = isSound(frame) && decode(frame);
    if (Array.isArray(message) && Number.isInteger(message[0])) return message as [number, ...unknown[]];
  } catch {
    // Not MessagePack: the caller logs and drops the frame.
  }
  return undefined;
}

/** No message of the game is deeper. */
const DEEPEST = 16;

/** By its first byte, how many more a value has: nothing, truth, numbers. */
const PLAIN: Record<number, number | undefined> = {
  192: 0,
  194: 0,
  195: 0,
  202: 4,
  203: 8,
  204: 1,
  205: 2,
  206: 4,
  207: 8,
  208: 1,
  209: 2,
  210: 4,
  211: 8,
};
/** Values with a length: how many bytes that has, and how many values each unit of it stands for. A text has none. */
const SIZED: Record<number, readonly [bytes: number, values: number] | undefined> = {
  217: [1, 0],
  218: [2, 0],
  219: [4, 0],
  220: [2, 1],
  221: [4, 1],
  222: [2, 2],
  223: [4, 2],
};

/**
 * Whether a frame holds as much as it promises, and no more levels than messages have. A header of five bytes may
 * announce four thousand million values, and whoever decodes it makes room for them first.
 */
function isSound(frame: Uint8Array): boolean {
  const view = new DataView(frame.buffer, frame.byteOffset, frame.byteLength);
  /** Values that are still to come, on each level and together. */
  const levels = [1];
  let owed = 1;
  let at = 0;
  while (levels.length) {
    if (!levels[levels.length - 1]) {
      levels.pop();
      continue;
    }
    levels[levels.length - 1]--;
    const head = headAt(view, at);
    if (!head) return false;
    at += head.bytes;
    owed += head.values - 1;
    if (owed > frame.length - at || levels.length > DEEPEST) return false;
    if (head.values) levels.push(head.values);
  }
  return true;
}

/** How many bytes a value has before the values in it, and how many of those there are. */
function headAt(view: DataView, at: number): { bytes: number; values: number } | undefined {
  const type = view.getUint8(at);
  if (type < 0x80 || type >= 0xe0) return { bytes: 1, values: 0 };
  if (type < 0x90) return { bytes: 1, values: 2 * (type & 15) };
  if (type < 0xa0) return { bytes: 1, values: type & 15 };
  if (type < 0xc0) return { bytes: 1 + (type & 31), values: 0 };
  const plain = PLAIN[type];
  if (plain !== undefined) return { bytes: 1 + plain, values: 0 };
  const [bytes, values] = SIZED[type] ?? [];
  if (!bytes) return undefined;
  const length = [view.getUint8, view.getUint16, view.getUint32][Math.log2(bytes)].call(view, at + 1);
  return values ? { bytes: 1 + bytes, values: values * length } : { bytes: 1 + bytes + length, values: 0 };
}
