import {
  appendFileSync,
  closeSync,
  copyFileSync,
  existsSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readFileSync,
  renameSync,
  rmSync,
  writeSync,
} from 'node:fs';
import { dirname } from 'node:path';

/** A file is written anew when what changed takes more room than this, and than all records together. */
const SPARE_BYTES = 4_000_000;
/** How long until a full disk is tried again. */
const RETRY_MS = 5000;

/** A record that puts its text together when somebody asks for it. */
export interface Written {
  readonly text: string;
}

/**
 * Records by key, in one file of lines `["key",record]`, of which the last of a key counts. A change is one line at the
 * end, so whoever kills the process at any moment loses nothing that was stored, and at most the line being written.
 * While the disk takes nothing the records live on in memory, and are written as soon as it does. Without a path they
 * live as long as the process.
 */
export class RecordFile {
  private readonly texts = new Map<string, string | Written>();
  /** The keys of records that are not on the disk yet. */
  private readonly unsaved = new Set<string>();
  private appended = 0;
  /** The last write failed, and may have left half a line. */
  private failed = false;
  private retry?: NodeJS.Timeout;

  constructor(private readonly path?: string) {
    if (!path) return;
    mkdirSync(dirname(path), { recursive: true });
    if (existsSync(path)) this.read(path);
    this.attempt(() => this.rewrite(path));
  }

  get<Record>(key: string): Record | undefined {
    const text = this.textOf(key);
    return text === undefined ? undefined : JSON.parse(text);
  }

  /** Stores the record as it is now. Answers whether it has changed; one that did not costs no write. */
  set(key: string, record: object): boolean {
    const text = JSON.stringify(record);
    return text !== this.textOf(key) && this.store(key, text);
  }

  /** The same for one that keeps its own text, and has told that it changed. */
  keep(key: string, record: Written): boolean {
    const stored = this.texts.get(key);
    if (stored !== record && stored === record.text) {
      this.texts.set(key, record);
      return false;
    }
    return this.store(key, record);
  }

  private store(key: string, text: string | Written): boolean {
    this.texts.set(key, text);
    if (this.path) {
      this.unsaved.add(key);
      this.save(this.path);
    }
    return true;
  }

  private textOf(key: string): string | undefined {
    const stored = this.texts.get(key);
    return typeof stored === 'object' ? stored.text : stored;
  }

  keys(prefix: string): string[] {
    return [...this.texts.keys()].filter((key) => key.startsWith(prefix));
  }

  private save(path: string): void {
    clearTimeout(this.retry);
    this.attempt(() => {
      const lines = [...this.unsaved].map((key) => this.lineOf(key)).join('');
      appendFileSync(path, this.failed ? `\n${lines}` : lines);
      this.unsaved.clear();
      this.appended += lines.length;
      if (this.appended > SPARE_BYTES && this.appended > this.size()) this.rewrite(path);
    });
  }

  /** A disk that is full or gone must not end the game. */
  private attempt(write: () => void): void {
    try {
      write();
      if (this.failed) console.warn(`${this.path} is written again`);
      this.failed = false;
    } catch (error) {
      if (!this.failed) console.error(`${this.path} can't be written; the game goes on without:`, error);
      this.failed = true;
      this.retry = setTimeout(() => this.save(this.path!), RETRY_MS).unref();
    }
  }

  private read(path: string): void {
    const lines = readFileSync(path, 'utf8').split('\n');
    let damaged = 0;
    for (const [index, line] of lines.entries()) {
      if (!line) continue;
      try {
        const [key, record] = JSON.parse(line);
        this.texts.set(key, JSON.stringify(record));
      } catch {
        // Whoever was killed while writing left half a line at the end, of which nobody was told.
        if (index < lines.length - 1) damaged++;
        else console.warn(`${path}: skipped a line that was cut off`);
      }
    }
    if (damaged) keepAside(path, damaged);
  }

  private rewrite(path: string): void {
    // Where it fails, there is time until as much has come again.
    this.appended = 0;
    const next = `${path}.new`;
    try {
      const file = openSync(next, 'w');
      try {
        for (const key of this.texts.keys()) writeSync(file, this.lineOf(key));
        fsyncSync(file);
      } finally {
        closeSync(file);
      }
      renameSync(next, path);
    } catch (error) {
      rmSync(next, { force: true });
      throw error;
    }
    this.unsaved.clear();
  }

  private lineOf(key: string): string {
    return `[${JSON.stringify(key)},${this.textOf(key)}]\n`;
  }

  private size(): number {
    let size = 0;
    for (const key of this.texts.keys()) size += this.textOf(key)!.length;
    return size;
  }
}

/** What can't be read now, somebody may still read by hand. */
function keepAside(path: string, damaged: number): void {
  const copy = `${path}.damaged-${new Date().toISOString().replace(/\W/g, '-')}`;
  copyFileSync(path, copy);
  console.error(`${path} is damaged: ${damaged} lines are left out. All of it is kept in ${copy}`);
}
