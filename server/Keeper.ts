export type Slices = Record<string, object>;

/** Something that features keep state with: a player or a realm. See `slice`. */
export abstract class Keeper {
  private readonly filled = new Set<string>();

  constructor(
    protected readonly slices: Slices,
    /** Told whenever state is taken out, since whoever takes it may change it. */
    private readonly touched: (keeper: Keeper) => void,
  ) {}

  slice<State extends object>(name: string, fresh: () => State): State {
    this.touched(this);
    if (!this.filled.has(name)) {
      this.slices[name] = { ...fresh(), ...this.slices[name] };
      this.filled.add(name);
    }
    return this.slices[name] as State;
  }

  /** Where and what to store. */
  abstract readonly recordKey: string;
  abstract toJSON(): object;
}
