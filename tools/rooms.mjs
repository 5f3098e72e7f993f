// The import rules of the house. Rooms stand in a line; a file imports from its own room and from those before it.
// A class is extended only from a lower room, from its own folder, or from its room's folder "base", which keeps
// circular imports harmless: a base imports nothing else of its room but looks.
// `node tools/rooms.mjs [folder]` prints each breach and exits with 1.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

const root = resolve(import.meta.dirname, '..');
const src = join(root, 'src');
const ROOMS = JSON.parse(readFileSync(join(src, 'rooms.json'), 'utf8'));
const only = process.argv[2] ? resolve(process.argv[2]) : root;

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
  for (const [statement, names, from] of text.matchAll(
    /\b(?:import|export)\s([^;'"]*?)\bfrom\s+'([^']+)'/g,
  )) {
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

const files = readdirSync(src, { recursive: true })
  .filter((name) => /\.tsx?$/.test(name) && ROOMS.includes(name.split('/')[0]))
  .map((name) => join(src, name))
  .filter((file) => file.startsWith(only));
const found = files.flatMap(breaches);
for (const line of found) console.log(line);
if (found.length) process.exitCode = 1;
