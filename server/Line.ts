/** Milliseconds of the server's time that somebody may take at once, and then the share that he has of all time. */
const AT_ONCE = 1000;
const SHARE = 0.2;
/** A log-in counts as so many at least: whoever only comes and goes keeps nobody waiting. */
const LEAST_OF_LOGIN = 200;
/** After so long all else has its turn: files, timers, new connections. */
const ROUND = 10;

/** The server's time that a player has taken, by however many sockets; before the log-in it is an address that takes it. */
export class Allowance {
  /** When the time that was taken will be the owner's share. */
  private even = 0;

  /** How long until there is some left. */
  wait(): number {
    return this.even - performance.now() - AT_ONCE / SHARE;
  }

  take(began: number, least: number): void {
    const taken = Math.max(least, performance.now() - began);
    this.even = Math.max(this.even, began) + taken / SHARE;
  }
}

interface Work {
  /** A log-in answers `true` as long as there is more of it to do. */
  run(): unknown;
  isLogin: boolean;
  isBegun?: boolean;
}

/**
 * What a client wants done, one thing after the other. Others have their turn in between, and whoever asks for much that
 * costs much waits for it, so that nobody holds up all the others.
 */
export class Line {
  private readonly waiting: Work[] = [];
  private isGoing = false;

  constructor(
    private readonly turns: Rounds,
    public allowance: Allowance,
    /** Runs each time that nothing waits any more. */
    private readonly empty: () => void = () => {},
  ) {}

  add(run: () => void): void {
    this.waiting.push({ run, isLogin: false });
    this.goOn();
  }

  /** Before all that waits, and for a log-in to which the work has led. */
  addLogin(run: Work['run']): void {
    this.waiting.unshift({ run, isLogin: true });
    this.goOn();
  }

  get length(): number {
    return this.waiting.length;
  }

  get next(): Readonly<Work> | undefined {
    return this.waiting[0];
  }

  /** Does the next thing, if the owner has time left. */
  take(): void {
    const wait = this.allowance.wait();
    if (wait > 0 && !this.next?.isBegun) {
      setTimeout(() => this.turns.add(this), wait);
      return;
    }
    const began = performance.now();
    const work = this.waiting.shift();
    // What the work leads to may go to somebody else's account.
    const { allowance } = this;
    try {
      if (work?.run() === true) this.waiting.unshift({ ...work, isBegun: true });
    } catch (error) {
      console.error('A message failed:', error);
    }
    allowance.take(began, work?.isLogin && !work.isBegun ? LEAST_OF_LOGIN : 0);
    this.isGoing = false;
    if (this.waiting.length) this.goOn();
    else this.empty();
  }

  private goOn(): void {
    if (this.isGoing || !this.waiting.length) return;
    this.isGoing = true;
    this.turns.add(this);
  }
}

/**
 * Gives all lines their turns. Those who play come before those who arrive, of whom each round lets one in, or goes on with
 * the one whom it has begun with.
 */
export class Rounds {
  private playing: Line[] = [];
  private readonly arriving: Line[] = [];
  private isGoing = false;

  add(line: Line): void {
    if (line.next?.isBegun) this.arriving.unshift(line);
    else (line.next?.isLogin ? this.arriving : this.playing).push(line);
    if (this.isGoing) return;
    this.isGoing = true;
    setImmediate(() => this.run());
  }

  private run(): void {
    const began = performance.now();
    const lines = this.playing;
    this.playing = [];
    let served = 0;
    while (served < lines.length && performance.now() - began < ROUND) lines[served++].take();
    this.playing = [...lines.slice(served), ...this.playing];
    this.arriving.shift()?.take();
    this.isGoing = this.playing.length + this.arriving.length > 0;
    if (this.isGoing) setImmediate(() => this.run());
  }
}
