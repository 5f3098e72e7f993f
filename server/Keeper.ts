import type { RecordFile } from './RecordFile.ts';

export type Slices = Record<string, object>;
type Fresh = () => object;

/** State that nobody has changed yet need not be stored. */
const blanks = new WeakMap<Fresh, string>();
function blankOf(fresh: Fresh): string {
  const text = blanks.get(fresh) ?? JSON.stringify(fresh());
  blanks.set(fresh, text);
  return text;
}

/** Texts of slices, for as long as nobody changes any. */
type Texts = Map<Keeper, Parts>;

class Parts extends Map<string, string | undefined> {
  /** The changes of the keeper when all of them were found to be the same. */
  changes = -1;
}

/** What is looked at while only reading goes on, and the millisecond until which it can't be otherwise. */
interface Look {
  texts: Texts;
  sources?: Texts;
  until: number;
}

const FOREVER = Number.POSITIVE_INFINITY;

/** What had another name is stored in any case, or it would be taken from there again. */
const never: Fresh = () => ({});

let current: Look | undefined;

function during<Result>(look: Look, work: () => Result): Result {
  const before = current;
  current = look;
  try {
    return work();
  } finally {
    current = before;
  }
}

/**
 * Runs what only reads, such as a sum over all that somebody has. What is taken meanwhile need not be compared and
 * stored again.
 */
export const looking = <Result>(work: () => Result): Result =>
  during(current ?? { texts: new Map(), until: FOREVER }, work);

/** What is found now may be otherwise then; in a moment, unless told. */
export function lookAtTime(until = 0): void {
  if (current) current.until = Math.min(current.until, until);
}

/**
 * Remembers what a function has found for each keeper, until some state changes that it has looked at, or the time comes
 * at which it may find something else. One that asks what time it is is asked anew each time.
 */
export function remembered<Who extends Keeper, Found>(find: (who: Who) => Found): (who: Who) => Found {
  return (who) => {
    const known = who.findings as Map<typeof find, { found: Found; sources: Texts; until: number }>;
    const outer = current;
    const texts = outer?.texts ?? new Map();
    const last = known.get(find);
    if (last && who.time < last.until && isUnchanged(last.sources, texts)) return tellOuter(outer, last);
    const look = { texts, sources: new Map() as Texts, until: FOREVER };
    const found = during(look, () => find(who));
    const { sources, until } = look;
    if (until <= who.time) known.delete(find);
    else known.set(find, { found, sources, until });
    return tellOuter(outer, { found, sources, until });
  };
}

/** Whoever remembers a sum of such findings depends on all that they do. */
function tellOuter<Found>(
  outer: Look | undefined,
  { found, sources, until }: { found: Found; sources: Texts; until: number },
): Found {
  if (outer) outer.until = Math.min(outer.until, until);
  if (outer?.sources)
    for (const [keeper, parts] of sources)
      for (const [name, text] of parts) noteIn(outer.sources, keeper, name, text);
  return found;
}

function isUnchanged(sources: Texts, texts: Texts): boolean {
  for (const [keeper, parts] of sources) if (!keeper.isAsIn(parts, texts)) return false;
  return true;
}

/** Something that features keep state with: a player or a realm. See `slice`. */
export abstract class Keeper {
  /** Rises whenever something has changed: whoever computes from the state can keep the result until then. */
  changes = 0;
  /** What `remembered` functions have found here. */
  readonly findings = new Map<unknown, unknown>();
  /** What was taken since it was written down last. */
  private readonly taken = new Map<string, Fresh>();

  constructor(
    private readonly records: RecordFile,
    readonly recordKey: string,
    /** What somebody has asked for; all the rest waits in the records. */
    private readonly slices: Slices,
    /** Told whenever state is taken out, since whoever takes it may change it. */
    private readonly touched: (keeper: Keeper) => void,
  ) {}

  slice<State extends object>(name: string, fresh: () => State, formerly?: string): State {
    if (!current) {
      this.touched(this);
      this.taken.set(name, formerly ? never : fresh);
    }
    return this.look(name, fresh, formerly);
  }

  /** The same for whoever only looks, which costs no writing down. */
  look<State extends object>(name: string, fresh: () => State, formerly?: string): State {
    this.slices[name] ??= this.open(name, fresh(), formerly);
    if (current?.sources) noteIn(current.sources, this, name, this.textOf(name, current.texts));
    return this.slices[name] as State;
  }

  private open(name: string, made: object, formerly = ''): object {
    const stored = this.records.get<object>(this.recordKey, name);
    const before = () => this.slices[formerly] ?? this.records.get<object>(this.recordKey, formerly);
    return { ...made, ...(stored ?? (formerly && fieldsOf(made, before()))) };
  }

  /** A slice as it stands now; nothing for one that is as it began. */
  textOf(name: string, texts: Texts): string | undefined {
    const fresh = this.taken.get(name);
    if (!fresh) return this.records.textOf(this.recordKey, name);
    const known = texts.get(this);
    if (known?.has(name)) return known.get(name);
    const text = this.textNow(name, fresh);
    noteIn(texts, this, name, text);
    return text;
  }

  /** Whether these slices are as they were. Of what nobody has changed only those need a look that are in somebody's hands. */
  isAsIn(parts: Parts, texts: Texts): boolean {
    if (parts.changes === this.changes) {
      for (const name of this.taken.keys())
        if (parts.has(name) && this.textOf(name, texts) !== parts.get(name)) return false;
      return true;
    }
    for (const [name, text] of parts) if (this.textOf(name, texts) !== text) return false;
    parts.changes = this.changes;
    return true;
  }

  private textNow(name: string, fresh: Fresh): string | undefined {
    const text = JSON.stringify(this.slices[name]);
    return text === blankOf(fresh) ? undefined : text;
  }

  /** Forgets what was done since it was written down last. */
  takeBack(): void {
    for (const name of this.taken.keys()) delete this.slices[name];
    this.taken.clear();
    this.changes++;
  }

  /** Lets go of what is written down. Whoever asks for it again has it from there, as after a start. */
  rest(): void {
    if (this.taken.size) return;
    for (const name of Object.keys(this.slices)) delete this.slices[name];
    this.findings.clear();
  }

  /** Takes such slices as `text` tells, and none besides. */
  restore(slices: Slices): void {
    for (const name of Object.keys(this.slices)) delete this.slices[name];
    this.taken.clear();
    for (const name of this.records.partsOf(this.recordKey))
      this.records.put(this.recordKey, name, undefined);
    for (const [name, state] of Object.entries(slices)) this.records.set(this.recordKey, state, name);
    this.changes++;
  }

  /**
   * Writes down what was taken since the last time, and answers whether any of it has changed. All the rest stays as it
   * was written, or a long day of many small changes would cost minutes: so a timer takes its state when it rings, and
   * keeps none from before.
   */
  write(): boolean {
    let isNews = this.records.set(this.recordKey, this.head);
    for (const [name, fresh] of this.taken) {
      if (this.records.put(this.recordKey, name, this.textNow(name, fresh))) isNews = true;
    }
    this.taken.clear();
    return isNews;
  }

  /** The whole record, as it was written down last. */
  get text(): string {
    const slices = this.records
      .partsOf(this.recordKey)
      .map((name) => `${JSON.stringify(name)}:${this.records.textOf(this.recordKey, name)}`);
    return `${JSON.stringify(this.head).slice(0, -1)},"slices":{${slices.join()}}}`;
  }

  /** The millisecond of the world, for whoever only wants to know whether something still holds. */
  abstract readonly time: number;

  /** What the record has besides the slices. */
  protected abstract readonly head: object;
}

function noteIn(texts: Texts, keeper: Keeper, name: string, text: string | undefined): void {
  const parts = texts.get(keeper);
  if (parts) parts.set(name, text);
  else texts.set(keeper, new Parts([[name, text]]));
}

/** What a record has of the fields of another one. */
function fieldsOf(wanted: object, record: object = {}): object {
  return Object.fromEntries(Object.entries(record).filter(([field]) => field in wanted));
}
