import { flaws } from '#server/flaws';
import rooms from '../src/rooms.json';
import { collect, type World } from './collect.ts';
import type { Content } from './define.ts';
import { RECORDS, readSource, type Source, scanSources } from './sources.ts';

export interface GameWorld {
  /** All that the features and the ground bring. */
  world: World;
  /** All skins by the path that components ask for. */
  theme: Record<string, object>;
  /** The resource keys that the game's files name. */
  sources: Source[];
}

interface SkinModule {
  default?: object;
  skins?: Record<string, object>;
}

const roomOf = (path: string) => rooms.findIndex((room) => path.startsWith(`../src/${room}/`));
/** The ground first, then the rooms from below; within a room by path. */
const inOrder = (a: string, b: string) => roomOf(a) - roomOf(b) || (a < b ? -1 : 1);

/** One broken file must not take the whole world with it: it is named, and the rest goes on. */
async function loadAll<T>(
  modules: Record<string, () => Promise<unknown>>,
): Promise<[path: string, module: T][]> {
  const loaded = await Promise.all(
    Object.keys(modules)
      .sort(inOrder)
      .map(async (path): Promise<[string, T] | undefined> => {
        try {
          return [path, (await modules[path]()) as T];
        } catch (error) {
          flaws.report(`${path.replace('../', '')} is left out of the sample world: ${error}`, error);
        }
      }),
  );
  return loaded.filter((entry) => entry !== undefined);
}

const [contents, skinModules] = await Promise.all([
  loadAll<{ default: Content }>(
    import.meta.glob(['./world/*.ts', '!./world/*.test.ts', '../src/**/content.ts']),
  ),
  loadAll<SkinModule>(import.meta.glob('../src/**/*.skin.tsx')),
]);

/** A skin's file gives the one skin of its name, or several by theirs. */
function themeOf(modules: readonly (readonly [path: string, module: SkinModule])[]): Record<string, object> {
  const theme: Record<string, object> = {};
  for (const [path, { default: skin, skins }] of modules) {
    const own = path.slice(path.lastIndexOf('/') + 1, -'.skin.tsx'.length);
    for (const [name, data] of Object.entries({ ...(skin && { [own]: skin }), ...skins })) {
      const key = `ui/${name}.exml`;
      if (key in theme) flaws.report(`Two skins are called ${name}; the one of ${path} is taken`);
      theme[key] = data;
    }
  }
  return theme;
}

/** Two features that name a text alike would speak with one voice. */
function tellNamesakes(loaded: typeof contents): void {
  const owners = new Map<string, string>();
  for (const [path, { default: content }] of loaded)
    for (const key of Object.keys(path.startsWith('../src/') ? (content?.texts?.en_us ?? {}) : {})) {
      const owner = owners.get(key);
      if (owner) flaws.report(`Two texts are called ${key}: in ${owner} and ${path}`);
      owners.set(key, path);
    }
}

tellNamesakes(contents);
const whole = contents.filter(([, module]) => module.default);
const world = collect(
  whole.map(([, module]) => module.default),
  whole.map(([path]) => path.replace('../', '')),
);

export const game: GameWorld = {
  world,
  theme: themeOf(skinModules),
  sources: [...scanSources(), readSource(RECORDS, world.frames.join(' '))],
};
