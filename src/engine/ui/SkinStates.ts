interface StatefulPart {
  part: object;
  states: Record<string, Record<string, unknown>>;
}

interface Override {
  part: Record<string, unknown>;
  name: string;
  before: unknown;
  written: unknown;
}

/**
 * What applies in a state. "downAndSelected" takes what the skin says for "down", then for "selected", then for
 * itself, so that a skin names only what differs.
 */
function facetsOf(state: string): string[] {
  const [base, selected] = state.split('And');
  return selected ? [base, selected.toLowerCase(), state] : [state];
}

/** Puts the properties that a skin gives for a state in force, and takes them back when the state ends. */
export class SkinStates {
  private readonly parts: StatefulPart[] = [];
  private current: string | undefined;
  private overrides: Override[] = [];

  add(part: object, states: Record<string, Record<string, unknown>>): void {
    this.parts.push({ part, states });
  }

  enter(state: string): void {
    if (state === this.current) return;
    this.current = state;
    if (!this.parts.length) return;
    for (const { part, name, before, written } of this.overrides.reverse()) {
      // What code has set in the meantime stays.
      if (part[name] === written) part[name] = before;
    }
    this.overrides = [];
    const facets = facetsOf(state);
    for (const { part, states } of this.parts) {
      const values = Object.assign({}, ...facets.map((facet) => states[facet]));
      for (const name in values) this.override(part as Record<string, unknown>, name, values[name]);
    }
  }

  private override(part: Record<string, unknown>, name: string, value: unknown): void {
    const before = part[name];
    part[name] = value;
    this.overrides.push({ part, name, before, written: part[name] });
  }
}
