export type Slices = Record<string, object>;

/** Something that features keep state with: a player or a realm. See `slice`. */
export abstract class Keeper {
  /** Rises whenever something has changed: whoever computes from the state can keep the result until then. */
  changes = 0;
  private readonly filled = new Set<string>();
  /** What was taken since it was written down last, and at first all of it. */
  private readonly taken: Set<string>;
  private readonly texts = new Map<string, string>();
  /** The head of the record, as it was written down last. */
  private start = '';

  constructor(
    protected readonly slices: Slices,
    /** Told whenever state is taken out, since whoever takes it may change it. */
    private readonly touched: (keeper: Keeper) => void,
  ) {
    this.taken = new Set(Object.keys(slices));
  }

  slice<State extends object>(name: string, fresh: () => State, formerly?: string): State {
    this.touched(this);
    this.taken.add(name);
    if (!this.filled.has(name)) {
      const made = fresh();
      this.slices[name] = { ...made, ...(this.slices[name] ?? fieldsOf(made, this.slices[formerly ?? ''])) };
      this.filled.add(name);
    }
    return this.slices[name] as State;
  }

  /** The same for whoever only looks, which costs no writing down. */
  look<State extends object>(name: string, fresh: () => State, formerly?: string): State {
    return this.filled.has(name) ? (this.slices[name] as State) : this.slice(name, fresh, formerly);
  }

  /** Takes all state as it was stored last. */
  restore(stored: Slices): void {
    for (const name of Object.keys(this.slices)) delete this.slices[name];
    Object.assign(this.slices, stored);
    this.filled.clear();
    this.taken.clear();
    for (const name of Object.keys(stored)) this.taken.add(name);
    for (const name of this.texts.keys()) {
      if (name in stored) continue;
      this.texts.delete(name);
      // The next `write` has news, whatever else it finds.
      this.start = '';
    }
  }

  /**
   * Writes down what was taken since the last time, and answers whether any of it has changed. All the rest stays as it
   * was written, or a long day of many small changes would cost minutes: so a timer takes its state when it rings, and
   * keeps none from before.
   */
  write(): boolean {
    const start = JSON.stringify(this.head).slice(0, -1);
    let isNews = start !== this.start;
    this.start = start;
    for (const name of this.taken) {
      const text = JSON.stringify(this.slices[name]);
      if (text === this.texts.get(name)) continue;
      this.texts.set(name, text);
      isNews = true;
    }
    this.taken.clear();
    return isNews;
  }

  /** The whole record, as it was written down last. */
  get text(): string {
    const slices = [...this.texts].map(([name, text]) => `${JSON.stringify(name)}:${text}`);
    return `${this.start},"slices":{${slices.join()}}}`;
  }

  /** Where to store it, and what besides the slices. */
  abstract readonly recordKey: string;
  protected abstract readonly head: object;
}

/** What a record has of the fields of another one. */
function fieldsOf(wanted: object, record: object = {}): object {
  return Object.fromEntries(Object.entries(record).filter(([field]) => field in wanted));
}
