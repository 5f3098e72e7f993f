import {
  appendFileSync,
  closeSync,
  existsSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readFileSync,
  renameSync,
  writeSync,
} from 'node:fs';
import { dirname } from 'node:path';

/** A file is written anew when what changed takes more room than this, and than all records together. */
const SPARE_BYTES = 4_000_000;

/**
 * Records by key, in one file of lines `["key",record]`, of which the last of a key counts. A change is one line at the
 * end, so whoever kills the process at any moment loses nothing that was stored, and at most the line being written.
 * Without a path the records live as long as the process.
 */
export class RecordFile {
  private readonly texts = new Map<string, string>();
  private appended = 0;

  constructor(private readonly path?: string) {
    if (!path) return;
    if (existsSync(path)) this.read(path);
    this.rewrite();
  }

  get<Record>(key: string): Record | undefined {
    const text = this.texts.get(key);
    return text === undefined ? undefined : JSON.parse(text);
  }

  /** Stores the record as it is now. One that did not change costs no write. */
  set(key: string, record: object): void {
    const text = JSON.stringify(record);
    if (this.texts.get(key) === text) return;
    this.texts.set(key, text);
    if (!this.path) return;
    const line = toLine(key, text);
    appendFileSync(this.path, line);
    this.appended += line.length;
    if (this.appended > SPARE_BYTES && this.appended > this.size()) this.rewrite();
  }

  keys(prefix: string): string[] {
    return [...this.texts.keys()].filter((key) => key.startsWith(prefix));
  }

  private read(path: string): void {
    for (const line of readFileSync(path, 'utf8').split('\n')) {
      if (!line) continue;
      try {
        const [key, record] = JSON.parse(line);
        this.texts.set(key, JSON.stringify(record));
      } catch {
        console.warn(`${path}: skipped a line that was cut off`);
      }
    }
  }

  private rewrite(): void {
    if (!this.path) return;
    mkdirSync(dirname(this.path), { recursive: true });
    const next = `${this.path}.new`;
    const file = openSync(next, 'w');
    for (const [key, text] of this.texts) writeSync(file, toLine(key, text));
    fsyncSync(file);
    closeSync(file);
    renameSync(next, this.path);
    this.appended = 0;
  }

  private size(): number {
    let size = 0;
    for (const text of this.texts.values()) size += text.length;
    return size;
  }
}

function toLine(key: string, text: string): string {
  return `[${JSON.stringify(key)},${text}]\n`;
}
