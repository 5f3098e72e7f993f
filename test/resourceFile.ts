import type { ResourceFile } from '#content/index';

/** Here nobody sees pictures: a game reads how large they are, which stands in their first bytes. */
const HEAD = 1024;
const PICTURE = /\.(png|jpg)$/;

const files = new Map<string, Promise<ResourceFile | null>>();

async function read(address: string): Promise<ResourceFile | null> {
  const file = await (await import('#content/index')).resourceFile(address);
  if (!file || !PICTURE.test(address)) return file;
  return { ...file, body: Uint8Array.from(file.body.slice(0, HEAD) as Uint8Array) };
}

/** The files of the sample world. A long play asks for the same ones again and again. */
export function resourceFile(address: string): Promise<ResourceFile | null> {
  const file = files.get(address) ?? read(address);
  files.set(address, file);
  return file;
}
