// The import rules of the house. Rooms stand in a line; a file imports from its own room and from those before it.
// A class is extended only from a lower room, from its own folder, or from its room's folder "base", which keeps
// circular imports harmless: a base imports nothing else of its room but looks. Features of one group may need each other;
// groups don't, or none of them could be deleted, or read, alone.
// `node tools/rooms.mjs [folder]` prints each breach and exits with 1.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

const root = resolve(import.meta.dirname, '..');
const src = join(root, 'src');
const ROOMS = JSON.parse(readFileSync(join(src, 'rooms.json'), 'utf8'));
const only = process.argv[2] ? resolve(process.argv[2]) : root;

/** What is imported for its effect, or later: neither takes names that a class could extend. */
const BARE = /\bimport\s*\(?\s*()'([^']+)'/g;
const WITH_NAMES = /\b(?:import|export)\s([^;'"]*?)\bfrom\s+'([^']+)'/g;

const roomOf = (path) => relative(src, path).split('/')[0];

/** The file an import names, or nothing for a package. */
function target(file, name) {
  if (name.startsWith('.')) return resolve(dirname(file), name);
  const [, room, rest] = /^#(\w+)(?:\/(.*))?$/.exec(name) ?? [];
  return room && ROOMS.includes(room) ? join(src, room, rest ?? 'index') : undefined;
}

function breaches(file) {
  const text = readFileSync(file, 'utf8');
  const room = roomOf(file);
  const found = [];
  const extended = new Set([...text.matchAll(/\bextends\s+([A-Z$]\w*)/g)].map(([, name]) => name));
  // What a skin or a test names does not load with the game.
  const free = /\.(test|world|content)\.ts$/.test(file) || /\/(world|content)\.ts$/.test(file);
  for (const [statement, names, from] of [...text.matchAll(WITH_NAMES), ...text.matchAll(BARE)]) {
    if (from.startsWith('pixi.js') && room !== 'engine') found.push(`${from} is the engine's alone`);
    const path = target(file, from);
    if (!path?.startsWith(src)) {
      if (path && !free && room !== '..' && ROOMS.includes(room))
        found.push(`${from} is no part of the client`);
      continue;
    }
    const above = ROOMS.indexOf(roomOf(path)) > ROOMS.indexOf(room);
    const typeOnly = statement.startsWith('import type') || statement.startsWith('export type');
    if (above && !free) found.push(`${room} may not import ${from}${typeOnly ? ', not even its types' : ''}`);
    if (typeOnly || roomOf(path) !== room || room === 'engine') continue;
    const folder = dirname(file);
    const near =
      path.startsWith(`${folder}/`) ||
      folder.startsWith(dirname(path)) ||
      path.startsWith(join(src, room, 'base/'));
    for (const name of names.match(/\w+/g) ?? []) {
      if (extended.has(name) && !near) found.push(`${name} of ${from} is extended outside its folder`);
    }
  }
  return found.map((text) => `${relative(root, file)}: ${text}`);
}

/** The folder of the feature that a file belongs to. */
function featureOf(file) {
  for (let folder = dirname(file); folder.startsWith(join(src, 'features/')); folder = dirname(folder))
    if (existsSync(join(folder, 'feature.ts'))) return relative(join(src, 'features'), folder);
  return undefined;
}

/** Which features each feature imports, with the files that do. */
function needs(files) {
  const all = new Map();
  for (const file of files.filter((name) => !/\.test\.tsx?$/.test(name))) {
    const feature = featureOf(file);
    if (!feature) continue;
    const needed = all.get(feature) ?? new Map();
    all.set(feature, needed);
    for (const [, from] of readFileSync(file, 'utf8').matchAll(/\b(?:from\s+|import\s*\(?\s*)'(\.[^']+)'/g)) {
      const other = featureOf(resolve(dirname(file), from));
      if (other && other !== feature) needed.set(other, `${relative(root, file)} imports ${from}`);
    }
  }
  return all;
}

/** Imports that lead back to where they came from by way of another group. */
function circles(files) {
  const all = needs(files);
  const reached = new Map();
  for (const feature of all.keys()) {
    const seen = new Set([feature]);
    for (const one of seen) for (const next of all.get(one)?.keys() ?? []) seen.add(next);
    reached.set(feature, seen);
  }
  const group = (feature) => feature.split('/')[0];
  return [...all].flatMap(([feature, needed]) =>
    [...needed]
      .filter(([other]) => group(other) !== group(feature) && reached.get(other)?.has(feature))
      .map(([other, how]) => `${how}, and ${other} needs ${feature}, too`),
  );
}

const files = readdirSync(src, { recursive: true })
  .filter((name) => /\.tsx?$/.test(name) && ROOMS.includes(name.split('/')[0]))
  .map((name) => join(src, name));
const found = [...files.filter((file) => file.startsWith(only)).flatMap(breaches), ...circles(files)];
for (const line of found) console.log(line);
if (found.length) process.exitCode = 1;
