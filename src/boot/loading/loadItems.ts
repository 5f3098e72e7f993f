import { resources } from '#engine';
import { gameCode } from '../gameCode.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { platform } from '../platform.ts';
import type { ServerRecord, Templates } from '../records.ts';
import { loadTheme } from '../start/adapters/loadTheme.ts';
import { ThemeAdapter } from '../start/adapters/ThemeAdapter.ts';
import { gameTemplates } from './gameTemplates.ts';

/** One step on the way to the game. */
export type LoadItem =
  /** A resource group. */
  | { type: 1; groupName: string }
  /** A part of the templates: zipped where the platform reads archives, else plain. */
  | { type: 3; url: string; ver: string; index: number; zippath?: string; unpath?: string }
  /** An effect sheet. */
  | { type: 4; url: string }
  /** The game's code. */
  | { type: 5; url: '' }
  /** The skin theme. */
  | { type: 6; url: string }
  /** A resource configuration. */
  | { type: 8; url: string; root: string }
  /** The list of the template parts, which join the end of the items. `base` is where they lie. */
  | { type: 9; url: string; ver: string; index: number; base: string };

type ItemOf<Type> = Extract<LoadItem, { type: Type }>;
/** Loads an item and answers with those that it brings along. Rejects when there is no going on without it. */
type Loader<Type> = (item: ItemOf<Type>) => Promise<unknown>;

const loaders: { [Type in LoadItem['type']]: Loader<Type> } = {
  1: ({ groupName }) => resources.loadGroup(groupName),

  async 3({ url, zippath, unpath }) {
    const zipped = zippath && unpath ? await loadZipped(zippath, unpath) : undefined;
    gameTemplates.add((zipped ?? (await loadData(url))) as Templates);
  },

  4: ({ url }) =>
    new Promise<void>((loaded) => {
      required('EffectSheetCache').getEffectSheet(url, loaded);
    }),

  5: () =>
    new Promise<void>((loaded, failed) => {
      platform.loadSubpackage((error) => (error ? failed(error) : loaded()));
    }),

  6: ({ url }) => loadTheme(new ThemeAdapter(LoadingConst, platform), url),

  8: ({ url, root }) => resources.loadConfig(root + url, root),

  async 9({ url, base }) {
    const names = (await loadData(url)) as string[];
    return names.flatMap((name, i): LoadItem[] => {
      if (!name) return [];
      const part = `${base}/temp/${name}`;
      const zippath = part.replace('json', 'zip');
      return [{ type: 3, url: part, ver: LoadingConst.VER, index: i + 1, zippath, unpath: name }];
    });
  },
};

export async function loadItem(item: LoadItem): Promise<LoadItem[]> {
  const more = await (loaders[item.type] as Loader<LoadItem['type']>)(item);
  return Array.isArray(more) ? more : [];
}

function required<Name extends keyof typeof gameCode>(name: Name): NonNullable<(typeof gameCode)[Name]> {
  const part = gameCode[name];
  if (!part) throw new Error(`找不到 ${name}`);
  return part;
}

/** Nothing when the platform has no use for the archive, or can't get it. */
function loadZipped(url: string, unpath: string): Promise<unknown> {
  return new Promise((answer) => {
    if (!platform.loadJsonZip({ url, unpath, success: answer, fail: () => answer(undefined) }))
      answer(undefined);
  });
}

/** By the game's own loader. It remembers what failed, which must not keep a second try from the network. */
function loadData(url: string): Promise<unknown> {
  const loader = required('LoaderManager');
  loader.forgetFailures();
  return new Promise((loaded, failed) => {
    loader.load(url, (record) => {
      const { data } = record;
      record.dispose();
      if (data === undefined) failed(new Error(`${url} did not load`));
      else loaded(data);
    });
  });
}

/** The address below which the templates of a server lie. The phone app may carry them itself. */
export function templateBase(server: ServerRecord | undefined): string {
  const { VER_TEMP, LOCAL_VER_TEMP, IS_NATIVE_APP, ISHTTPS } = LoadingConst;
  if (IS_NATIVE_APP && VER_TEMP === LOCAL_VER_TEMP) return '.';
  return `${ISHTTPS ? 'https' : 'http'}://${server?.tpurl ?? ''}`;
}
