/** Texts up to this length are mostly names of fields, and written letter by letter. */
const SHORT = 32;
const HALF = 2 ** 32;

/** How a value begins that has a length: the short form with the length within, and the bytes before 16 and 32 bits. */
interface Head {
  short: number;
  shortest: number;
  two: number;
  four: number;
}
const LIST: Head = { short: 0x90, shortest: 16, two: 0xdc, four: 0xdd };
const RECORD: Head = { short: 0x80, shortest: 16, two: 0xde, four: 0xdf };

const utf8 = new TextEncoder();
/** What `constant` was told of, with its bytes once it was packed. */
const constants = new WeakMap<object, { bytes?: Uint8Array }>();

/** Says of a list or record that it never changes: it is packed once, however many are told. */
export function constant<Value extends object>(value: Value): Value {
  constants.set(value, {});
  return value;
}

/**
 * Writes MessagePack. What a log-in tells are thousands of small records, for which the general encoder takes nearly twice
 * as long, and it can't keep what all are told. Fields without a value are left out.
 */
export class Packer {
  private bytes = new Uint8Array(2 ** 16);
  private view = new DataView(this.bytes.buffer);
  private at = 0;

  pack(value: unknown): Uint8Array {
    this.at = 0;
    this.write(value);
    return this.bytes.slice(0, this.at);
  }

  private write(value: unknown): void {
    this.reserve(9);
    if (typeof value === 'number') this.number(value);
    else if (typeof value === 'string') this.text(value);
    else if (typeof value === 'boolean') this.bytes[this.at++] = value ? 0xc3 : 0xc2;
    else if (value === undefined || value === null) this.bytes[this.at++] = 0xc0;
    else if (typeof value === 'object') this.object(value);
    else throw new TypeError(`No message can hold a ${typeof value}`);
  }

  private object(value: object): void {
    const known = constants.get(value);
    if (known?.bytes) {
      this.reserve(known.bytes.length);
      this.bytes.set(known.bytes, this.at);
      this.at += known.bytes.length;
      return;
    }
    const from = this.at;
    if (Array.isArray(value)) this.list(value);
    else this.record(value as Record<string, unknown>);
    if (known) known.bytes = this.bytes.slice(from, this.at);
  }

  private list(values: readonly unknown[]): void {
    this.head(LIST, values.length);
    for (let index = 0; index < values.length; index++) this.write(values[index]);
  }

  private record(values: Record<string, unknown>): void {
    const names = Object.keys(values);
    const from = this.at;
    this.head(RECORD, names.length);
    let count = 0;
    for (let index = 0; index < names.length; index++) {
      const value = values[names[index]];
      if (value === undefined) continue;
      this.text(names[index]);
      this.write(value);
      count++;
    }
    if (count < names.length) this.recount(from, names.length, count);
  }

  /** Fields were left out. The head stays as long as it is. */
  private recount(from: number, announced: number, count: number): void {
    if (announced < RECORD.shortest) this.bytes[from] = RECORD.short + count;
    else if (announced < 2 ** 16) this.view.setUint16(from + 1, count);
    else this.view.setUint32(from + 1, count);
  }

  private head({ short, shortest, two, four }: Head, length: number): void {
    if (length < shortest) this.bytes[this.at++] = short + length;
    else if (length < 2 ** 16) {
      this.bytes[this.at] = two;
      this.view.setUint16(this.at + 1, length);
      this.at += 3;
    } else {
      this.bytes[this.at] = four;
      this.view.setUint32(this.at + 1, length);
      this.at += 5;
    }
  }

  private text(value: string): void {
    const { length } = value;
    this.reserve(3 * length + 5);
    if (length < SHORT) {
      const { bytes, at } = this;
      let index = 0;
      for (; index < length; index++) {
        const letter = value.charCodeAt(index);
        if (letter >= 0x80) break;
        bytes[at + 1 + index] = letter;
      }
      if (index === length) {
        bytes[at] = 0xa0 + length;
        this.at += 1 + length;
        return;
      }
    }
    const { written } = utf8.encodeInto(value, this.bytes.subarray(this.at + 5));
    this.bytes[this.at] = 0xdb;
    this.view.setUint32(this.at + 1, written);
    this.at += 5 + written;
  }

  private number(value: number): void {
    const { bytes, view, at } = this;
    if (!Number.isSafeInteger(value)) this.wide(0xcb, value);
    else if (value >= 0 && value < 0x80) bytes[this.at++] = value;
    else if (value < 0 && value >= -0x20) bytes[this.at++] = 0x100 + value;
    else if (value >= 0 && value < 2 ** 16) {
      bytes[at] = 0xcd;
      view.setUint16(at + 1, value);
      this.at += 3;
    } else if (value >= -(2 ** 31) && value < HALF) {
      bytes[at] = value < 0 ? 0xd2 : 0xce;
      view.setInt32(at + 1, value);
      this.at += 5;
    } else this.wide(value < 0 ? 0xd3 : 0xcf, value);
  }

  /** Eight bytes: a fraction, or a whole number beyond 32 bits. */
  private wide(kind: number, value: number): void {
    const { view, at } = this;
    this.bytes[at] = kind;
    if (kind === 0xcb) view.setFloat64(at + 1, value);
    else {
      view.setInt32(at + 1, Math.floor(value / HALF));
      view.setInt32(at + 5, value);
    }
    this.at += 9;
  }

  private reserve(count: number): void {
    const needed = this.at + count;
    if (needed <= this.bytes.length) return;
    const { bytes } = this;
    this.bytes = new Uint8Array(2 * needed);
    this.bytes.set(bytes);
    this.view = new DataView(this.bytes.buffer);
  }
}
