import type { Keeper } from './Keeper.ts';
import { pace } from './pace.ts';
import type { RecordFile } from './RecordFile.ts';
import { BadRequest } from './values.ts';

const mayWrite = pace<Turns>(1000, 60_000);

/**
 * Whatever changes the world runs in a turn: a request, a log-in, a timer. At its end all that it changed is stored,
 * and only then do its messages go, so that no client was ever told what a killed server has forgotten. A turn that
 * fails changes nothing, or somebody would have paid and got nothing for it.
 */
export class Turns {
  private depth = 0;
  private sending = false;
  private readonly touched = new Set<Keeper>();
  private readonly outbox: (() => void)[] = [];

  constructor(private readonly records: RecordFile) {}

  /** Runs a turn, or a part of one. What fails is logged, ends only this part, and answers nothing. */
  run<Result>(what: string, part: () => Result): Result | undefined {
    if (!this.depth) this.finish();
    const said = this.outbox.length;
    this.depth++;
    try {
      return part();
    } catch (error) {
      if (error instanceof BadRequest) this.blame(`${what}: ${error.message}`);
      else console.error(`${what} failed:`, error);
      if (this.depth === 1) this.takeBack(said);
      return undefined;
    } finally {
      this.depth--;
      if (!this.depth) this.finish();
    }
  }

  /** Logs what a guest has sent although no client of ours would. A log that he can fill would hide what matters. */
  blame(what: string): void {
    if (mayWrite(this, performance.now())) console.warn(what);
  }

  /** This one may have changed. */
  touch(keeper: Keeper): void {
    this.touched.add(keeper);
    if (!this.depth) queueMicrotask(() => this.finish());
  }

  /** Calls when all that the turn changed is stored. */
  afterwards(send: () => void): void {
    this.outbox.push(send);
    if (!this.depth) this.finish();
  }

  private takeBack(said: number): void {
    for (const keeper of this.touched) keeper.takeBack();
    this.outbox.length = said;
  }

  /** One record or message that fails keeps back none of the others. */
  private guard(what: string, part: () => void): void {
    try {
      part();
    } catch (error) {
      console.error(`${what} failed:`, error);
    }
  }

  private finish(): void {
    const touched = this.touched.size ? [...this.touched] : [];
    this.touched.clear();
    for (const keeper of touched) {
      this.guard('storing', () => {
        if (keeper.write()) keeper.changes++;
      });
    }
    this.guard('storing', () => this.records.save());
    // Who gets a message may answer at once, and that answer comes after what still waits here.
    if (this.sending || !this.outbox.length) return;
    this.sending = true;
    try {
      for (let send = this.outbox.shift(); send; send = this.outbox.shift()) this.guard('sending', send);
    } finally {
      this.sending = false;
    }
  }
}
