import { bytesOf, decodePicture, type HttpReply, textOf } from '../net/index.ts';
import { Sound } from '../sound/index.ts';
import { Sheet, type SheetData } from './Sheet.ts';
import type { Processor, ResourceType } from './types.ts';

/** A type whose content is made from one file alone. */
function file(make: (reply: HttpReply) => unknown): Processor {
  return { onLoadStart: async (host, { root, url }) => make(await host.fetch(root + url)) };
}

/** A description and the picture beside it; a query such as "?v=3" counts for both. */
const sheet: Processor = {
  async onLoadStart(host, { root, url }) {
    const address = root + url;
    const { file, frames } = JSON.parse(textOf(await host.fetch(address))) as SheetData;
    const [path, query = ''] = address.split(/(?=\?)/);
    const picture = await host.fetch(path.slice(0, path.lastIndexOf('/') + 1) + file + query);
    return new Sheet(await decodePicture(bytesOf(picture), true), frames, url);
  },
};

async function sound(reply: HttpReply): Promise<Sound> {
  const made = new Sound();
  await made.decode(bytesOf(reply));
  return made;
}

export const processors: [ResourceType, Processor][] = [
  ['image', file((reply) => decodePicture(bytesOf(reply)))],
  ['sheet', sheet],
  // A bitmap font is a sheet whose frames are named by their characters.
  ['font', sheet],
  ['json', file((reply) => JSON.parse(textOf(reply)))],
  ['text', file(textOf)],
  ['xml', file((reply) => new DOMParser().parseFromString(textOf(reply), 'text/xml'))],
  ['sound', file(sound)],
  ['binary', file(bytesOf)],
];
