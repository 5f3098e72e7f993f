import type { Plugin, Rolldown } from 'vite';

type Graph = Pick<Rolldown.PluginContext, 'getModuleIds' | 'getModuleInfo'>;

/**
 * Joins the client's modules, so that a player asks for a handful of scripts until the game runs: `start` for the page,
 * `login`, `game`, and from then on one for each screen that is opened.
 */
export function clientScripts(): { plugin: Plugin; name: (id: string) => string | undefined } {
  let scripts = new Map<string, string>();
  return {
    plugin: {
      name: 'client-scripts',
      apply: 'build',
      renderStart() {
        scripts = scriptsOf(this);
      },
    },
    name: (id) => scripts.get(id),
  };
}

function scriptsOf(graph: Graph): Map<string, string> {
  const ids = [...graph.getModuleIds()];
  // Each question goes to the bundler and back, and every screen asks for nearly all modules.
  const imports = new Map(
    ids.map((id) => {
      const { importedIds = [], dynamicallyImportedIds = [] } = graph.getModuleInfo(id) ?? {};
      return [id, { now: [...importedIds], later: [...dynamicallyImportedIds] }];
    }),
  );
  const find = (end: string) => ids.find((id) => id.endsWith(end));
  const [main, login, game] = ['/src/main.ts', '/src/platform/webLoader.ts', '/src/game.ts'].map(find);
  const scripts = new Map<string, string>();
  // Pages of the workshop have no such way into the game.
  if (!main || !login || !game) return scripts;

  const needs = (root: string) => reach([root], (id) => imports.get(id)?.now);
  const later = (id: string) => imports.get(id)?.later ?? [];
  // What the log-in loads when it must: a renderer, a channel.
  const early = reach([login], (id) =>
    [...(imports.get(id)?.now ?? []), ...later(id)].filter((next) => next !== game),
  );
  // What scripts that come later need: several of them, and those of the log-in.
  const used = new Set<string>();
  const shared = new Set<string>();
  const forLogin = new Set<string>();
  for (const root of new Set(ids.flatMap(later))) {
    for (const id of needs(root)) {
      if (used.has(id)) shared.add(id);
      used.add(id);
      if (early.has(root)) forLogin.add(id);
    }
  }

  const join = (name: string, members: Iterable<string>) => {
    for (const id of members) if (!scripts.has(id)) scripts.set(id, name);
  };
  join('start', needs(main));
  join('login', needs(login));
  join(
    'login',
    [...shared].filter((id) => forLogin.has(id)),
  );
  join('game', needs(game));
  join('game', shared);
  // These two act as soon as they are loaded, and others need what stands beside them.
  scripts.delete(main);
  scripts.delete(game);
  return scripts;
}

function reach(from: string[], next: (id: string) => readonly string[] | undefined): Set<string> {
  const found = new Set(from);
  for (const id of found) for (const more of next(id) ?? []) found.add(more);
  return found;
}
