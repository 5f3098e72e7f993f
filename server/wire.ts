import { decode, encode } from '@msgpack/msgpack';

/** A message on its way to the client: `[id, body]`, or `[id]` without a body. */
export function packMessage(id: number, body?: unknown): Uint8Array {
  return encode(body === undefined ? [id] : [id, body], { ignoreUndefined: true });
}

/** Reads a frame of either direction, or answers nothing when it is no message. */
export function unpackMessage(frame: Uint8Array): [id: number, ...values: unknown[]] | undefined {
  try {
    const message = decode(frame);
    if (Array.isArray(message) && Number.isInteger(message[0])) return message as [number, ...unknown[]];
  } catch {
    // Not MessagePack: the caller logs and drops the frame.
  }
  return undefined;
}
