/**
 * What a request can suffer:
 * - `down`: the connection breaks off
 * - `silent`: no answer ever comes
 * - `slow`: the right answer, seconds later
 * - `html`: a web page with status 200, as proxies and captive networks send it
 * - `missing`: 404
 */
export type FaultKind = 'down' | 'silent' | 'slow' | 'html' | 'missing';

/** How long a slow answer takes when the fault does not say. */
export const SLOW_SECONDS = 3;

export interface Fault {
  kind: FaultKind;
  /** The path of the request holds this text, or matches. `/game` is the game server's socket. */
  path: string | RegExp;
  /** How many requests it strikes; all when absent. */
  times?: number;
  /** For `slow`. */
  seconds?: number;
}

/** Faults that a test puts into the running world. */
export class Faults {
  private readonly faults = new Set<Fault>();

  /** Starts a fault; the answer ends it. */
  add(fault: Fault): () => void {
    const own = { ...fault };
    this.faults.add(own);
    return () => this.faults.delete(own);
  }

  clear(): void {
    this.faults.clear();
  }

  /** The fault that strikes this request. */
  strike(path: string): Fault | undefined {
    for (const fault of this.faults) {
      if (typeof fault.path === 'string' ? !path.includes(fault.path) : !fault.path.test(path)) continue;
      if (fault.times !== undefined && --fault.times <= 0) this.faults.delete(fault);
      return fault;
    }
    return undefined;
  }
}
