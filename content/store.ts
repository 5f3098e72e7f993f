import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { readFile, rename, rm, writeFile } from 'node:fs/promises';
import { dirname, join, resolve } from 'node:path';
import { type Art, type Drawing, folderOf } from './art/index.ts';
import { interfaceSheet } from './art/interface.ts';

const JPEG_QUALITY = 88;
const DAY = 86_400_000;
const root = resolve(import.meta.dirname, '..');
const print = (text: string | Buffer) => createHash('sha256').update(text).digest('hex').slice(0, 32);

/** Changes with the drawing code, so that no old picture outlives it. */
function codePrint(): string {
  const folder = join(import.meta.dirname, 'art');
  const files = readdirSync(folder).sort();
  return print(files.map((name) => readFileSync(join(folder, name), 'utf8')).join('')).slice(0, 12);
}

async function encode(value: Art, name: string): Promise<Buffer> {
  if (Buffer.isBuffer(value)) return value;
  if (!('getContext' in value)) return Buffer.from(JSON.stringify(value));
  return name.endsWith('.jpg') ? value.encode('jpeg', JPEG_QUALITY) : value.encode('png');
}

/** Other code's drawings go after a day, for somebody may switch to and fro between two versions. */
function dropOldDrawings(current: string): void {
  const all = dirname(current);
  for (const name of readdirSync(all)) {
    const folder = join(all, name);
    const age = Date.now() - (statSync(folder, { throwIfNoEntry: false })?.mtimeMs ?? Date.now());
    if (folder !== current && age > DAY) rmSync(folder, { recursive: true, force: true });
  }
}

/** A picture to draw, or a sheet with the frames that belong on it. */
export interface Order {
  path: string;
  frames?: readonly string[];
}

/** Draws a file, together with all that belong to it. */
export function drawingOf({ path, frames }: Order): Drawing {
  if (frames) return interfaceSheet(path.replace(/\.\w+$/, ''), frames);
  const folder = folderOf(path);
  return folder.draw(folder.batch(path), path);
}

/** Orders with the same batch are drawn together. */
export const batchOf = ({ path, frames }: Order): string =>
  frames ? path.replace(/\.\w+$/, '') : folderOf(path).batch(path);

/** Where pictures come from. */
export interface ArtSource {
  /** What was drawn before. */
  stored(order: Order): Promise<Buffer | undefined>;
  draw(order: Order): Promise<Buffer | undefined>;
}

/** Keeps on disk what was drawn. */
export class ArtStore implements ArtSource {
  private readonly folder = join(root, '.cache/art', codePrint());
  private readonly running = new Map<string, Promise<Map<string, Buffer>>>();

  private complained = false;

  constructor() {
    mkdirSync(this.folder, { recursive: true });
    dropOldDrawings(this.folder);
  }

  stored({ path, frames }: Order): Promise<Buffer | undefined> {
    return readFile(this.pathOf(path, frames?.join())).catch(() => undefined);
  }

  async draw(order: Order): Promise<Buffer | undefined> {
    const { path } = order;
    const batch = batchOf(order);
    const drawing = this.running.get(batch) ?? this.make(order).finally(() => this.running.delete(batch));
    this.running.set(batch, drawing);
    return (await drawing).get(path);
  }

  private async make(order: Order): Promise<Map<string, Buffer>> {
    const files = Object.entries(drawingOf(order)).map(async ([name, value]): Promise<[string, Buffer]> => {
      const bytes = await encode(value, name);
      // Without room on the disk it is drawn anew each time.
      await this.write(this.pathOf(name, order.frames?.join()), bytes).catch((error) => this.complain(error));
      return [name, bytes];
    });
    return new Map(await Promise.all(files));
  }

  private complain(error: Error): void {
    if (!this.complained) console.warn(`Drawings can't be stored: ${error.message}`);
    this.complained = true;
  }

  /** Names come from requests, so they never become part of a path. */
  private pathOf(name: string, variant = ''): string {
    return join(this.folder, print(`${name}\n${variant}`));
  }

  /** Several processes may draw the same: each writes a file of its own and puts it in place. */
  private async write(path: string, bytes: Buffer): Promise<void> {
    const own = `${path}.${process.pid}`;
    try {
      await writeFile(own, bytes);
      await rename(own, path);
    } catch (error) {
      await rm(own, { force: true });
      throw error;
    }
  }
}
