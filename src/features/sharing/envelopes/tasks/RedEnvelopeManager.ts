/** What somebody has found in an envelope. */
export interface EnvelopeWin {
  name: string;
  count: number;
}

const HUNDREDTHS = 100;

/** The envelopes that tasks have brought, and what was in them. */
export class RedEnvelopeManager {
  /** Envelopes that wait to be opened. */
  num = 0;
  /** All that the player has found so far. */
  score = 0;
  /** The server's second at which there are new tasks. */
  refresh = 0;
  /** The best finds of the realm, the newest first. */
  loglist: Record<string, EnvelopeWin> = {};
  private amount = 0;

  /** What the last envelope held. It is stored in hundredths. */
  get redPagNum(): number {
    return this.amount / HUNDREDTHS;
  }

  set redPagNum(hundredths: number) {
    this.amount = hundredths;
  }
}
