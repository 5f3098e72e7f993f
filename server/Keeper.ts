export type Slices = Record<string, object>;

/** Something that features keep state with: a player or a realm. See `slice`. */
export abstract class Keeper {
  /** Rises whenever something has changed: whoever computes from the state can keep the result until then. */
  changes = 0;
  private readonly filled = new Set<string>();
  /** What was taken since it was written down last. */
  private readonly taken = new Set<string>();
  private readonly texts = new Map<string, string>();
  /** All of it, as it was written down last. */
  private text = '';

  constructor(
    protected readonly slices: Slices,
    /** Told whenever state is taken out, since whoever takes it may change it. */
    private readonly touched: (keeper: Keeper) => void,
  ) {}

  slice<State extends object>(name: string, fresh: () => State): State {
    this.touched(this);
    this.taken.add(name);
    if (!this.filled.has(name)) {
      this.slices[name] = { ...fresh(), ...this.slices[name] };
      this.filled.add(name);
    }
    return this.slices[name] as State;
  }

  /** Takes all state as it was stored last. */
  restore(stored: Slices): void {
    for (const name of Object.keys(this.slices)) delete this.slices[name];
    Object.assign(this.slices, stored);
    this.filled.clear();
    this.texts.clear();
    this.text = '';
  }

  /**
   * The record as a text. Only slices that were taken since the last time are written down anew, or a long day of many
   * small changes would cost minutes: so a timer takes its state when it rings, and keeps none from before.
   */
  write(): string {
    const start = `${JSON.stringify(this.head).slice(0, -1)},"slices":{`;
    let isNews = !this.text.startsWith(start);
    for (const [name, slice] of Object.entries(this.slices)) {
      if (!this.taken.has(name) && this.texts.has(name)) continue;
      const text = JSON.stringify(slice);
      isNews ||= text !== this.texts.get(name);
      this.texts.set(name, text);
    }
    this.taken.clear();
    // Most timers only look, and there is much to put together.
    if (isNews) {
      const slices = Object.keys(this.slices).map(
        (name) => `${JSON.stringify(name)}:${this.texts.get(name)}`,
      );
      this.text = `${start}${slices.join()}}}`;
    }
    return this.text;
  }

  /** Where to store it, and what besides the slices. */
  abstract readonly recordKey: string;
  protected abstract readonly head: object;
}
