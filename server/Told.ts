/** More than a client asks for at once. Whoever asks for more than that has only the latest answers again. */
const KEPT = 50;
/** More than any list of a page, in bytes: nobody fills the server's memory by asking for all he has. */
const LARGEST = 20_000;

/**
 * What a page was told, counted over all of its connections. The page counts, too: after a lost connection it says how much
 * it has heard, and has the answers again that never came. A log-in tells how everything stands, but not what somebody has
 * just won.
 */
export class Told {
  private answers: { number: number; frame: Uint8Array }[] = [];

  constructor(
    private count = 0,
    /** How many requests of the page have arrived. */
    public requests = 0,
  ) {}

  add(frame: Uint8Array, isAnswer: boolean): void {
    this.count++;
    if (!isAnswer || frame.length > LARGEST) return;
    this.answers.push({ number: this.count, frame });
    if (this.answers.length > KEPT) this.answers.shift();
  }

  /** The page has heard so much, and needs none of it again. */
  heard(count: number): void {
    this.answers = this.answers.filter(({ number }) => number > count);
  }

  get unheard(): readonly Uint8Array[] {
    return this.answers.map(({ frame }) => frame);
  }
}
