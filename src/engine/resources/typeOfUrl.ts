import type { ResourceType } from './types.ts';

const TYPES: Record<string, ResourceType> = {
  xml: 'xml',
  json: 'json',
  sheet: 'sheet',
  fnt: 'font',
  txt: 'text',
};
for (const ending of ['png', 'jpg', 'gif', 'jpeg', 'bmp']) TYPES[ending] = 'image';
for (const ending of ['mp3', 'ogg', 'mpeg', 'wav', 'm4a', 'mp4', 'aiff', 'wma', 'mid'])
  TYPES[ending] = 'sound';

/** The resource type that the ending of an address stands for; other files are read as bytes. */
export function typeOfUrl(url: string): ResourceType {
  const ending = /\.(\w+)(?:[?#].*)?$/.exec(url)?.[1].toLowerCase() ?? '';
  return Object.hasOwn(TYPES, ending) ? TYPES[ending] : 'binary';
}
