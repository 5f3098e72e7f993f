import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { resolve } from 'node:path';

/** A place in compiled code, as a stack names it. */
const COMPILED = /(?:file:\/\/)?(\/[^\s():]+\/\.cache\/tests-\d+\/[^\s():]+\.mjs):(\d+):(\d+)/g;

const maps = new Map<string, SourceMap>();

function mapOf(file: string): SourceMap {
  const map = maps.get(file) ?? new SourceMap(JSON.parse(readFileSync(`${file}.map`, 'utf8')));
  maps.set(file, map);
  return map;
}

function ownLine(place: string, file: string, line: string, column: string): string {
  const entry = mapOf(file).findEntry(Number(line) - 1, Number(column) - 1);
  if (!('originalSource' in entry)) return place;
  return `${resolve(file, '..', entry.originalSource)}:${entry.originalLine + 1}:${entry.originalColumn + 1}`;
}

const { prepareStackTrace: asBefore } = Error;

/** Errors name the lines that were written, not those that run. */
Error.prepareStackTrace = (error, sites) => {
  const stack = asBefore ? asBefore(error, sites) : [error, ...sites].join('\n    at ');
  return typeof stack === 'string' ? stack.replace(COMPILED, ownLine) : stack;
};
