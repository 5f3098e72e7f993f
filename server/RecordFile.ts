import {
  appendFileSync,
  closeSync,
  constants,
  copyFileSync,
  existsSync,
  mkdirSync,
  openSync,
  readSync,
  renameSync,
  rmSync,
  truncateSync,
} from 'node:fs';
import { open } from 'node:fs/promises';
import { dirname } from 'node:path';

/** A file is written anew when it has more that no longer counts than this, and than what does. */
const SPARE_LETTERS = 4_000_000;
/** How long until a full disk is tried again. */
const RETRY_MS = 5000;
/** So much is read or written in one go. */
const PIECE = 1_000_000;

/** Whoever has taken the file away gets no new one that lacks all the rest. */
const ONLY_APPEND: string | number = constants.O_APPEND | constants.O_WRONLY;

/** The part of a record that has no name. */
const OWN = '';

/** What a line of the file changes: parts by record, and null for what is gone. */
type Line = Record<string, Record<string, object | null> | null>;

/**
 * Records by key, each in parts, so that small changes stay small. All that is set until `save` becomes one line at the
 * end of the file: whoever kills the process at any moment finds all of it or nothing. While the disk takes nothing the
 * records live on in memory, and are written as soon as it does. Without a path they live as long as the process.
 */
export class RecordFile {
  private readonly records = new Map<string, Map<string, string>>();
  /** What is not on the disk yet, by key. */
  private readonly unsaved = new Map<string, Set<string>>();
  /** Letters of all records, and of all lines. */
  private counted = 0;
  private written = 0;
  /** Bytes of whole lines. */
  private length = 0;
  /** The last write failed, and may have left half a line. */
  private failed = false;
  /** While the file is written anew, the lines that came meanwhile. */
  private meanwhile?: string[];

  constructor(private readonly path?: string) {
    if (!path) return;
    mkdirSync(dirname(path), { recursive: true });
    if (existsSync(path)) this.read(path);
    rmSync(`${path}.new`, { force: true });
  }

  get<Part>(key: string, part = OWN): Part | undefined {
    const text = this.textOf(key, part);
    return text === undefined ? undefined : JSON.parse(text);
  }

  textOf(key: string, part = OWN): string | undefined {
    return this.records.get(key)?.get(part);
  }

  /** Keeps a part as it is now. Answers whether it has changed. */
  set(key: string, record: object, part = OWN): boolean {
    return this.put(key, part, JSON.stringify(record));
  }

  /** The same for a text; without one the part is gone. */
  put(key: string, part: string, text: string | undefined): boolean {
    const parts = this.records.get(key);
    const known = parts?.get(part);
    if (known === text) return false;
    this.counted += (text?.length ?? 0) - (known?.length ?? 0);
    if (text === undefined) parts!.delete(part);
    else if (parts) parts.set(part, text);
    else this.records.set(key, new Map([[part, text]]));
    this.note(key, part);
    return true;
  }

  /** Forgets a record with all its parts. */
  remove(key: string): void {
    for (const text of this.records.get(key)?.values() ?? []) this.counted -= text.length;
    if (this.records.delete(key)) this.note(key, OWN);
  }

  keys(prefix: string): string[] {
    return [...this.records.keys()].filter((key) => key.startsWith(prefix));
  }

  /** The names of a record's parts. */
  partsOf(key: string): string[] {
    return [...(this.records.get(key)?.keys() ?? [])].filter((part) => part !== OWN);
  }

  /** Writes all that was set since the last time. */
  save(): void {
    if (!this.path || !this.unsaved.size || this.failed) return;
    this.append(this.path);
    if (this.isWasteful) void this.rewrite(this.path);
  }

  private get isWasteful(): boolean {
    return this.written > SPARE_LETTERS + 2 * this.counted;
  }

  private note(key: string, part: string): void {
    if (!this.path) return;
    const parts = this.unsaved.get(key);
    if (parts) parts.add(part);
    else this.unsaved.set(key, new Set([part]));
  }

  /** A disk that is full or gone must not end the game. */
  private append(path: string): void {
    const line = `{${[...this.unsaved].map(([key, parts]) => this.entryOf(key, parts)).join()}}\n`;
    try {
      if (this.failed) truncateSync(path, this.length);
      appendFileSync(path, line, { flag: (this.length ? ONLY_APPEND : 'a') as string });
    } catch (error) {
      if (!this.failed) console.error(`${path} can't be written; the game goes on without:`, error);
      this.failed = true;
      setTimeout(() => void this.tryAgain(path), RETRY_MS).unref();
      return;
    }
    if (this.failed) console.warn(`${path} is written again`);
    this.failed = false;
    this.unsaved.clear();
    this.written += line.length;
    this.length += Buffer.byteLength(line);
    this.meanwhile?.push(line);
  }

  private async tryAgain(path: string): Promise<void> {
    this.append(path);
    // What no longer counts may be all that fills the disk, and somebody may have taken the file away.
    if (this.failed && (this.isWasteful || !existsSync(path))) await this.rewrite(path);
  }

  /** Leaves out what no longer counts. The game goes on meanwhile, and the old file stays until the new one is whole. */
  private async rewrite(path: string): Promise<void> {
    if (this.meanwhile) return;
    const next = `${path}.new`;
    const meanwhile: string[] = [];
    this.meanwhile = meanwhile;
    let length = 0;
    let written = 0;
    try {
      const file = await open(next, 'w');
      try {
        for (const piece of this.pieces()) {
          written += piece.length;
          length += (await file.write(piece)).bytesWritten;
        }
        await file.sync();
      } finally {
        await file.close();
      }
      const rest = meanwhile.join('');
      appendFileSync(next, rest);
      renameSync(next, path);
      this.written = written + rest.length;
      this.length = length + Buffer.byteLength(rest);
    } catch (error) {
      if (!this.failed) console.warn(`${path} can't be written anew:`, error);
      rmSync(next, { force: true });
      // There is time until as much has come again.
      this.written = 0;
    } finally {
      this.meanwhile = undefined;
    }
  }

  /** All records as lines, some at a time. */
  private *pieces(): Iterable<string> {
    let piece = '';
    for (const [key, parts] of this.records) {
      piece += `{${this.entryOf(key, parts.keys())}}\n`;
      if (piece.length < PIECE) continue;
      yield piece;
      piece = '';
    }
    yield piece;
  }

  private entryOf(key: string, parts: Iterable<string>): string {
    const record = this.records.get(key);
    if (!record) return `${JSON.stringify(key)}:null`;
    const texts = [...parts].map((part) => `${JSON.stringify(part)}:${record.get(part) ?? null}`);
    return `${JSON.stringify(key)}:{${texts.join()}}`;
  }

  private read(path: string): void {
    let damaged = 0;
    for (const { text, bytes, isWhole } of linesOf(path)) {
      // Whoever was killed while writing left half a line at the end, of which nobody was told.
      if (!isWhole) {
        console.warn(`${path}: skipped a line that was cut off`);
        truncateSync(path, this.length);
        break;
      }
      this.length += bytes;
      this.written += text.length;
      try {
        if (text) this.take(lineFrom(JSON.parse(text)));
      } catch {
        damaged++;
      }
    }
    this.unsaved.clear();
    if (!damaged) return;
    keepAside(path, damaged);
    void this.rewrite(path);
  }

  private take(line: Line): void {
    for (const [key, parts] of Object.entries(line)) {
      if (!parts) this.remove(key);
      for (const [part, record] of Object.entries(parts ?? {}))
        this.put(key, part, record ? JSON.stringify(record) : undefined);
    }
  }
}

/** Older files have a record a line, `["key",record]`, with its parts as `slices`. */
function lineFrom(value: Line | [key: string, record: { slices?: Record<string, object> }]): Line {
  if (!Array.isArray(value)) return value;
  const [key, { slices, ...own }] = value;
  return { [key]: { ...slices, [OWN]: own } };
}

/** No text can hold all of a large file. */
function* linesOf(path: string): Iterable<{ text: string; bytes: number; isWhole: boolean }> {
  const file = openSync(path, 'r');
  try {
    const piece = Buffer.allocUnsafe(PIECE);
    let rest: Buffer[] = [];
    const line = (end: Buffer, isWhole: boolean) => {
      const bytes = Buffer.concat([...rest, end]);
      rest = [];
      return { text: bytes.toString('utf8'), bytes: bytes.length + 1, isWhole };
    };
    for (let size = readSync(file, piece); size; size = readSync(file, piece)) {
      let from = 0;
      for (let end = piece.indexOf(10); end >= 0 && end < size; end = piece.indexOf(10, from)) {
        yield line(piece.subarray(from, end), true);
        from = end + 1;
      }
      rest.push(Buffer.from(piece.subarray(from, size)));
    }
    if (rest.some(({ length }) => length)) yield line(Buffer.alloc(0), false);
  } finally {
    closeSync(file);
  }
}

/** What can't be read now, somebody may still read by hand. */
function keepAside(path: string, damaged: number): void {
  const copy = `${path}.damaged-${new Date().toISOString().replace(/\W/g, '-')}`;
  copyFileSync(path, copy);
  console.error(`${path} is damaged: ${damaged} lines are left out. All of it is kept in ${copy}`);
}
