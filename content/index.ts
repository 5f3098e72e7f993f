import { strToU8, zipSync } from 'fflate';
import { folderOf } from './art/index.ts';
import { interfaceSheet } from './art/sheets.ts';
import { gameConfiguration, preloaderConfiguration } from './files/configuration.ts';
import { templateParts } from './files/templates.ts';
import { sources, theme, world } from './load.ts';
import { ArtStore } from './store.ts';

export { theme, world } from './load.ts';

export interface ResourceFile {
  type: string;
  body: Uint8Array | string;
}

export interface BuildOptions {
  /** The versions that the log-in server names; they are part of some file names. */
  version?: string;
  templateVersion?: string;
  languages?: readonly string[];
}

const TYPES: Record<string, string> = {
  json: 'application/json; charset=utf-8',
  png: 'image/png',
  jpg: 'image/jpeg',
  zip: 'application/zip',
  // The click is a WAV, whatever its name says; browsers go by the type.
  mp3: 'audio/wav',
};
const ENGLISH = 'en_us';

const once = <T>(make: () => T) => {
  let made: { value: T } | undefined;
  return () => (made ??= { value: make() }).value;
};
const json = (make: () => unknown) => once(() => JSON.stringify(make()));

const store = once(() => new ArtStore());
const parts = once(() => templateParts(world.templates));
const themeText = json(() => theme);

/** The frames of each interface sheet, as code, skins and content name them. */
const sheets = once(() => {
  const frames: Record<string, Set<string>> = {};
  for (const key of sources.flatMap((source) => source.keys)) {
    const [, sheet, frame] = /^(\w+)_json\.(\w+)$/.exec(key) ?? [];
    if (sheet) (frames[sheet] ??= new Set()).add(frame);
  }
  return new Map(Object.entries(frames).map(([sheet, names]) => [sheet, [...names].sort()]));
});

const textsOf = (language: string) => ({ ...world.texts[ENGLISH], ...world.texts[language] });

/** Files of data below the resource root. `VER` may be any text: there is only one version of this world. */
const DATA: readonly (readonly [
  address: RegExp,
  text: (match: string[], language: string) => string | undefined,
])[] = [
  [/^loading\.res[^/]*\.json$/, json(() => preloaderConfiguration(sources))],
  [/^default\.res[^/]*\.json$/, json(() => gameConfiguration(world, sources))],
  [/^default\.thm[^/]*\.json$/, themeText],
  [/^gameEui[^/]*\.json$/, themeText],
  [/^resmd5[^/]*\.json$/, () => '{}'],
  [/^data\/language\.json$/, (_, language) => JSON.stringify(textsOf(language))],
  [/^data\/config_data\.json$/, json(() => world.constants)],
  [/^(?:data\/|staticdata\/)?(\w+)\.json$/, ([, name], language) => textOf(jsonOf(`${name}_json`, language))],
  [/^map\/(\d+)\.json$/, ([, id]) => textOf(world.maps[id])],
];

/** A JSON resource with what is told otherwise in a language: `useragree_json@de_de`. */
function jsonOf(key: string, language: string): object | undefined {
  const translated = world.json[`${key}@${language}`];
  return translated ? { ...world.json[key], ...translated } : world.json[key];
}
const textOf = (value: unknown) => (value === undefined ? undefined : JSON.stringify(value));

function templateFile(name: string): string | undefined {
  return /^temp_md5[^/]*\.json$/.test(name) ? JSON.stringify([...parts().keys()]) : parts().get(name);
}

function dataFile(path: string, language: string): string | undefined {
  if (path.startsWith('temp/')) return templateFile(path.slice('temp/'.length));
  for (const [address, text] of DATA) {
    const match = address.exec(path);
    if (match) return text(match, language);
  }
}

function artFile(path: string): Promise<Uint8Array | undefined> {
  const [, sheet] = /^sheets\/(\w+)\.\w+$/.exec(path) ?? [];
  if (sheet) {
    const frames = sheets().get(sheet);
    if (!frames) return Promise.resolve(undefined);
    return store().get(path, sheet, () => interfaceSheet(`sheets/${sheet}`, frames), frames.join());
  }
  const folder = folderOf(path);
  const batch = folder.batch(path);
  return store().get(path, batch, () => folder.draw(batch, path));
}

/**
 * One file by its address, made when it is asked for first: "resource_en_us//default.res1.json", "temp/…".
 * Answers null when there is none.
 */
export async function resourceFile(address: string): Promise<ResourceFile | null> {
  const clean = address.replace(/[?#].*$/, '').replace(/^\/+/, '');
  const [, language = ENGLISH, path] = /^(?:resource(?:_(\w+))?\/+)?(.*)$/.exec(clean) ?? [];
  const type = TYPES[path.slice(path.lastIndexOf('.') + 1)];
  if (!type || path.includes('..')) return null;
  if (path.endsWith('.zip')) {
    const plain = path.replace(/zip$/, 'json');
    const text = dataFile(plain, language);
    const name = plain.slice(plain.lastIndexOf('/') + 1);
    return text === undefined ? null : { type, body: zipSync({ [name]: strToU8(text) }) };
  }
  const body = dataFile(path, language) ?? (await artFile(path));
  return body === undefined ? null : { type, body };
}
