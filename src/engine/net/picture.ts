import { Texture } from '../display/index.ts';

interface Size {
  width: number;
  height: number;
}

/** The texture of a picture file. Without a browser nothing is drawn, so its size is all that is read. */
export async function decodePicture(bytes: Uint8Array, isSheet = false): Promise<Texture> {
  if (typeof createImageBitmap === 'undefined') return Texture.from(pictureSize(bytes));
  return Texture.from(await createImageBitmap(new Blob([bytes as Uint8Array<ArrayBuffer>])), isSheet);
}

/** The size that the head of a PNG, JPEG or GIF file states. */
export function pictureSize(bytes: Uint8Array): Size {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const starts = (...head: number[]) => head.every((byte, place) => bytes[place] === byte);
  if (starts(0x89, 0x50, 0x4e, 0x47)) return { width: view.getUint32(16), height: view.getUint32(20) };
  if (starts(0x47, 0x49, 0x46)) return { width: view.getUint16(6, true), height: view.getUint16(8, true) };
  if (starts(0xff, 0xd8)) {
    for (let at = 2; at + 9 < bytes.length; at += 2 + view.getUint16(at + 2)) {
      // The frame head (0xC0 to 0xCF) holds the size; three marks of that range are tables.
      const mark = bytes[at + 1];
      const isFrame = mark >= 0xc0 && mark <= 0xcf && mark !== 0xc4 && mark !== 0xc8 && mark !== 0xcc;
      if (isFrame) return { width: view.getUint16(at + 7), height: view.getUint16(at + 5) };
    }
  }
  throw new Error('This is no picture');
}
