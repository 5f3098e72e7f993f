import { readdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';

const src = resolve(import.meta.dirname, '../src');

export interface Source {
  /** Below `src`, with forward slashes. */
  path: string;
  /** Sheet frames (`core_json.close_png`) and single files (`click_mp3`). */
  keys: string[];
  /** Addresses of pictures below the resource root, written out in full. */
  files: string[];
}

/** The path that stands for what the sample world's records name. */
export const RECORDS = 'records';

/** How far numbers run that the code puts into a key: `core_json.quality_${quality}_png`. */
const HIGHEST = 20;

/** The resource keys in a text. A value in the middle of a key stands for the numbers from 0 on. */
export function keysOf(text: string): string[] {
  const keys = new Set<string>();
  for (const [key] of text.matchAll(/\b\w+_json\.(?:\w|\$\{[^}`]*\})+_(?:png|jpg)\b/g)) {
    if (!key.includes('${')) keys.add(key);
    else for (let n = 0; n <= HIGHEST; n++) keys.add(key.replace(/\$\{[^}]*\}/g, String(n)));
  }
  // 'core_json.quality_' + quality + '_png'
  for (const [, start] of text.matchAll(/['"`](\w+_json\.\w*_)['"`]\s*\+/g)) {
    for (let n = 0; n <= HIGHEST; n++) keys.add(`${start}${n}_png`);
  }
  for (const [, key] of text.matchAll(/['"`](\w+_(?:png|jpg|mp3))['"`]/g)) {
    if (!key.startsWith('_')) keys.add(key);
  }
  return [...keys];
}

export function readSource(path: string, text: string): Source {
  const files = [...text.matchAll(/['"`]((?:\w+\/)+\w+\.(?:png|jpg))['"`]/g)].map(([, file]) => file);
  return { path, keys: keysOf(text), files };
}

export function scanSources(): Source[] {
  return readdirSync(src, { recursive: true, encoding: 'utf8' })
    .map((path) => path.replaceAll('\\', '/'))
    .filter((path) => /\.tsx?$/.test(path) && !path.endsWith('.test.ts'))
    .sort()
    .map((path) => readSource(path, readFileSync(join(src, path), 'utf8')));
}
