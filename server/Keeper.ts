export type Slices = Record<string, object>;

/** Something that features keep state with: a player or a realm. See `slice`. */
export abstract class Keeper {
  /** Rises whenever something has changed: whoever computes from the state can keep the result until then. */
  changes = 0;
  private readonly filled = new Set<string>();
  /** What was taken since it was written down last. */
  private readonly taken = new Set<string>();
  private readonly texts = new Map<string, string>();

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
  }

  /**
   * The record as a text. Only slices that were taken since the last time are written down anew, or a long day of many
   * small changes would cost minutes: so a timer takes its state when it rings, and keeps none from before.
   */
  write(): string {
    for (const name of Object.keys(this.slices))
      if (this.taken.has(name) || !this.texts.has(name))
        this.texts.set(name, JSON.stringify(this.slices[name]));
    this.taken.clear();
    const slices = Object.keys(this.slices).map((name) => `${JSON.stringify(name)}:${this.texts.get(name)}`);
    return `${JSON.stringify(this.head).slice(0, -1)},"slices":{${slices.join()}}}`;
  }

  /** Where to store it, and what besides the slices. */
  abstract readonly recordKey: string;
  protected abstract readonly head: object;
}
