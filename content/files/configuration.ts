import { UIConst } from '#core/tables/UIConst';
import type { World } from '../collect.ts';
import type { Source } from '../sources.ts';

interface Resource {
  name: string;
  type: 'json' | 'sheet' | 'image' | 'sound';
  url: string;
}

export interface Configuration {
  resources: Resource[];
  groups: { name: string; keys: string }[];
}

/** JSON resources that the pre-loader reads, before the game's own configuration is there. */
const PRELOADER_JSON = ['loading_lang_json', 'nick_name_lib_json', 'useragree_json'];

/** Translations, and files that are loaded by their address. */
const FETCHED = /@|^(languages|desc)_json$/;

/** What the game's start-up reads. */
const START_JSON = ['config_data_json', 'language_json'];

/** What the pre-loader's screens need, by group. */
const PRELOADER_GROUPS: Record<string, string[]> = {
  selectserver: ['selectserver_json', 'loading_json'],
  selectrole: ['selectrole_json', 'nick_name_lib_json', 'newcard_json', 'loading_json'],
  useragree: ['useragreement_json', 'useragree_json'],
};

const SHEET = /^(\w+_json)\./;
const inPreloader = (source: Source) => source.path.startsWith('boot/');
/** A feature's own sheets come with its screens; all other rooms are always there. */
const comesLater = (source: Source) => source.path.startsWith('features/');
const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

/** A frame's key names its sheet; any other key is a file of its own. */
export const resourceOf = (key: string) => SHEET.exec(key)?.[1] ?? key;

function describe(key: string, sheets: ReadonlySet<string>): Resource {
  const [, name, ending] = /^(.*)_([a-z0-9]+)$/.exec(key) ?? ['', key, 'json'];
  if (sheets.has(key)) return { name: key, type: 'sheet', url: `sheets/${name}.json` };
  if (ending === 'json') return { name: key, type: 'json', url: `data/${name}.json` };
  if (ending === 'mp3') return { name: key, type: 'sound', url: `sounds/${name}.mp3` };
  return { name: key, type: 'image', url: `pictures/${name}.${ending}` };
}

function configuration(
  keys: Iterable<string>,
  groups: Record<string, Iterable<string>>,
  sources: Source[],
): Configuration {
  const sheets = new Set(
    sources
      .flatMap((source) => source.keys)
      .filter((key) => SHEET.test(key))
      .map(resourceOf),
  );
  const all = new Set([...keys, ...Object.values(groups).flatMap((group) => [...group])]);
  return {
    resources: [...all].sort().map((key) => describe(key, sheets)),
    groups: Object.entries(groups).map(([name, group]) => ({ name, keys: [...new Set(group)].join(',') })),
  };
}

/** "loading.res": what stands on the screen before the game has loaded. */
export function preloaderConfiguration(sources: Source[]): Configuration {
  const named = sources.filter(inPreloader).flatMap((source) => source.keys.map(resourceOf));
  return configuration([...PRELOADER_JSON, ...named], PRELOADER_GROUPS, sources);
}

/** "default.res": the game's resources, with a group for each screen. */
export function gameConfiguration(world: World, sources: Source[]): Configuration {
  const game = sources.filter((source) => !inPreloader(source));
  const preload = new Set([
    ...START_JSON,
    ...Object.keys(world.json).filter((key) => !PRELOADER_JSON.includes(key) && !FETCHED.test(key)),
    'click_mp3',
    ...game.filter((source) => !comesLater(source)).flatMap((source) => source.keys.map(resourceOf)),
  ]);
  const groups: Record<string, Set<string>> = { preload, games: new Set(['games_json']) };
  for (const name of Object.values(UIConst)) groups[name] = new Set();

  const folders: Record<string, Source[]> = {};
  for (const source of game.filter(comesLater)) (folders[folderOf(source.path)] ??= []).push(source);
  for (const folder of Object.values(folders)) {
    const keys = folder.flatMap((source) => source.keys.map(resourceOf)).filter((key) => !preload.has(key));
    for (const { path } of folder) {
      // A screen's group has the name of its class, and so of its file.
      const screen = /\/([A-Z]\w*)\.ts$/.exec(path)?.[1];
      if (screen && (keys.length || screen.endsWith('Frame'))) groups[screen] = new Set(keys);
    }
  }
  for (const [name, keys] of Object.entries(world.groups)) {
    groups[name] = new Set([...(groups[name] ?? []), ...keys.map(resourceOf)]);
  }
  return configuration([], groups, game);
}
