/*
 * Holds the documentation against the files it speaks of. One test follows the relative links of
 * each page and looks for the names in their texts; the other gathers the optional fields of all
 * WorldFeature interfaces and looks for them in the protocol page. Both collect what is wrong into
 * a list, so that a failure names every fault.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, it } from 'vitest';

/**
 * Passes over links that begin with a scheme, such as https:, and those with a # in them.
 */
const LINK = /\[([^\]]+)\]\((?!\w+:)([^)#]+)\)/g;

/** What a page says that isn't so: links that lead nowhere, and names that their file doesn't have. */
function faults(page: string): string[] {
  return [...readFileSync(page, 'utf8').matchAll(LINK)].flatMap(([, text, link]) => {
    const file = join(dirname(page), link);
    if (!existsSync(file)) return `${link} is missing`;
    const code = readFileSync(file, 'utf8');
    const names = [...text.matchAll(/`(\w+)`/g)].map(([, name]) => name);
    return names
      .filter((name) => !new RegExp(`\\b${name}\\b`).test(code))
      .map((name) => `${link} has no ${name}`);
  });
}

it.each(['README.md', 'docs/architecture.md', 'docs/protocol.md', 'docs/pieces.md', 'content/README.md'])(
  '%s speaks of what is there',
  (page) => {
    expect(faults(page)).toEqual([]);
  },
);

it('names all that a world.ts can bring', () => {
  const declared = ['server', 'src']
    .flatMap((room) => readdirSync(room, { recursive: true }).map((file) => join(room, String(file))))
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .flatMap((file) => [
      ...readFileSync(file, 'utf8').matchAll(/^( *)(?:export )?interface WorldFeature \{\n(.*?)^\1\}/gms),
    ])
    .flatMap(([, , fields]) => [...fields.matchAll(/^ +(\w+)\?:/gm)].map(([, name]) => name));
  // If the pattern above matched no interface, the list would be empty and the last check would
  // pass without having looked at anything.
  expect(declared).toContain('requests');
  const page = readFileSync('docs/protocol.md', 'utf8');
  expect(declared.filter((name) => !page.includes(`\`${name}\``))).toEqual([]);
});
