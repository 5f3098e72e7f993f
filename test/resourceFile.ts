import type { ResourceFile } from '#content/index';

/** Here nobody sees pictures: a game reads how large they are, which stands in their first bytes. */
const HEAD = 1024;
const PICTURE = /\.(png|jpg)$/;

const heads = new Map<string, Promise<ResourceFile | null>>();

async function read(address: string): Promise<ResourceFile | null> {
  return (await import('#content/index')).resourceFile(address);
}

async function readHead(address: string): Promise<ResourceFile | null> {
  const file = await read(address);
  return file && { ...file, body: Uint8Array.from(file.body.slice(0, HEAD) as Uint8Array) };
}

/** The files of the sample world. A long play asks for the same pictures again and again. */
export function resourceFile(address: string): Promise<ResourceFile | null> {
  if (!PICTURE.test(address)) return read(address);
  const head = heads.get(address) ?? readHead(address);
  heads.set(address, head);
  return head;
}
