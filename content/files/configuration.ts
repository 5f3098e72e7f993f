import { LoadingConst } from '#boot/LoadingConst';
import { UIConst } from '#core/tables/UIConst';
import type { World } from '../collect.ts';
import { RECORDS, type Source } from '../sources.ts';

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
  [LoadingConst.LOADING]: ['loading_lang_json', 'loading_json'],
  [LoadingConst.SELECTSERVER]: ['selectserver_json', 'loading_json'],
  [LoadingConst.SELECTROLE]: ['selectrole_json', 'nick_name_lib_json', 'newcard_json', 'loading_json'],
  [LoadingConst.USERAGREE_GROUP]: ['useragreement_json', 'useragree_json'],
};

const SHEET = /^(\w+_json)\./;
/** Large pictures load when they are first shown. */
const SINGLE_PICTURE = /_(png|jpg)$/;
const inPreloader = (source: Source) => source.path.startsWith('boot/');
/** A feature's own sheets come with its screens. */
const isFeature = (source: Source) => source.path.startsWith('features/');
/**
 * What the first run, a platform, the cards of goods, the ways to grow or records alone name loads when it is first shown.
 */
const isRare = (source: Source) =>
  /^(?:(?:guide\/start|platform|widgets\/goods\/details)\/|hud\/base\/growing\.)/.test(source.path) ||
  source.path === RECORDS;
const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

/** A frame's key names its sheet; any other key is a file of its own. */
const resourceOf = (key: string) => SHEET.exec(key)?.[1] ?? key;

function describe(key: string, sheets: ReadonlySet<string>): Resource {
  const [, name, ending] = /^(.*)_([a-z0-9]+)$/.exec(key) ?? ['', key, 'json'];
  if (sheets.has(key)) return { name: key, type: 'sheet', url: `sheets/${name}.json` };
  if (ending === 'json') return { name: key, type: 'json', url: `data/${name}.json` };
  if (ending === 'mp3') return { name: key, type: 'sound', url: `sounds/${name}.mp3` };
  return { name: key, type: 'image', url: `pictures/${name}.${ending}` };
}

/** Lists the resources of all groups, and `others` that are loaded singly. What nobody makes yet is left out. */
function configuration(
  { json }: World,
  sources: Source[],
  groups: Record<string, Iterable<string>>,
  others: string[] = [],
): Configuration {
  const sheets = new Set(
    sources.flatMap((source) => source.keys.filter((key) => SHEET.test(key)).map(resourceOf)),
  );
  const isMade = (key: string) =>
    !key.endsWith('_json') || sheets.has(key) || key in json || START_JSON.includes(key);
  const made = Object.entries(groups).map(([name, keys]) => ({
    name,
    keys: [...new Set(keys)].filter(isMade),
  }));
  const all = new Set([...others.filter(isMade), ...made.flatMap((group) => group.keys)]);
  return {
    resources: [...all].sort().map((key) => describe(key, sheets)),
    groups: made.map(({ name, keys }) => ({ name, keys: keys.join(',') })),
  };
}

/** "loading.res": what stands on the screen before the game has loaded. */
export function preloaderConfiguration(world: World, sources: Source[]): Configuration {
  const named = sources.filter(inPreloader).flatMap((source) => source.keys.map(resourceOf));
  return configuration(world, sources, PRELOADER_GROUPS, [...PRELOADER_JSON, ...named]);
}

/** "default.res": the game's resources, with a group for each screen. */
export function gameConfiguration(world: World, sources: Source[]): Configuration {
  const game = sources.filter((source) => !inPreloader(source));
  const always = game
    .filter((source) => !isFeature(source) && !isRare(source))
    .flatMap((source) => source.keys.map(resourceOf));
  const preload = new Set([
    ...START_JSON,
    ...Object.keys(world.json).filter((key) => !PRELOADER_JSON.includes(key) && !FETCHED.test(key)),
    'click_mp3',
    ...always.filter((key) => !SINGLE_PICTURE.test(key)),
  ]);
  const groups: Record<string, Set<string>> = { preload, games: new Set(['games_json']) };
  for (const name of Object.values(UIConst)) groups[name] = new Set();

  const later = game.filter(isFeature);
  const folders = new Map<string, Source[]>();
  for (const source of later) {
    const name = folderOf(source.path);
    folders.set(name, [...(folders.get(name) ?? []), source]);
  }
  for (const folder of folders.values()) {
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
  return configuration(
    world,
    game,
    groups,
    game.flatMap((source) => source.keys.map(resourceOf)),
  );
}
