/** How long a push lasts: in this many ms its speed falls to about a third. */
const GLIDE_MS = 325;
/** The same for a mouse wheel. */
const WHEEL_MS = 90;
/** The same behind an end, where the content is braked and drawn back. */
const BRAKE_MS = 40;
const RETURN_MS = 70;
/** The finger's speed is that of its last moments; resting before letting go gives none. */
const SPEED_MS = 100;
/** Behind an end the content follows at half the finger's way, then ever less, and never further than this. */
const REACH = 160;
/** Pixels per ms below which nothing is seen to move. */
const REST = 0.02;

function reachOf(pull: number): number {
  return (REACH * pull) / (Math.abs(pull) + 2 * REACH);
}

/** How far a finger has pulled for the content to be so far behind an end. */
function pullFor(reach: number): number {
  return (2 * REACH * reach) / Math.max(REACH - Math.abs(reach), 1);
}

/** One direction of scrolling: follows a finger, glides on when it lets go, and springs back from behind an end. */
export class ScrollAxis {
  /** Where the content ends, in pixels scrolled. */
  max = 0;
  private speed = 0;
  private fall = GLIDE_MS;
  private start = 0;
  private trail: { time: number; position: number }[] = [];

  get moving(): boolean {
    return this.speed !== 0;
  }

  clamp(position: number): number {
    return Math.min(Math.max(position, 0), this.max);
  }

  halt(): void {
    this.speed = 0;
    this.trail = [];
  }

  press(position: number, time: number): void {
    this.halt();
    this.fall = GLIDE_MS;
    const end = this.clamp(position);
    this.start = end + pullFor(position - end);
    this.trail.push({ time, position });
  }

  /** Answers the position when the finger is `moved` pixels from where it was pressed. */
  drag(moved: number, time: number): number {
    const asked = this.start - moved;
    const end = this.clamp(asked);
    const position = end + reachOf(asked - end);
    // One older point stays, or on a slow device there would be nothing to measure by.
    while (this.trail.length > 1 && time - this.trail[1].time > SPEED_MS) this.trail.shift();
    this.trail.push({ time, position });
    return position;
  }

  release(time: number): void {
    const [first] = this.trail;
    const last = this.trail.at(-1);
    if (first && last && last.time > first.time && time - last.time <= SPEED_MS)
      this.push((last.position - first.position) / (last.time - first.time));
    this.trail = [];
  }

  /** Moves on by so many pixels, at most to an end. False when it is there already. */
  roll(position: number, way: number): boolean {
    const ahead = position + this.speed * this.fall;
    this.fall = WHEEL_MS;
    this.push((this.clamp(ahead + way) - position) / WHEEL_MS);
    return this.moving;
  }

  /** Sets it moving, in pixels per ms. */
  push(speed: number): void {
    this.speed = Math.abs(speed) < REST ? 0 : speed;
  }

  /** Answers the position `ms` later; behind an end it returns even without speed. */
  step(position: number, ms: number): number {
    const end = this.clamp(position);
    if (position === end) return this.glide(position, ms, this.fall);
    const back = end + (this.glide(position, ms, BRAKE_MS) - end) * Math.exp(-ms / RETURN_MS);
    return this.moving || Math.abs(back - end) > 0.5 ? back : end;
  }

  private glide(position: number, ms: number, fall: number): number {
    const left = Math.exp(-ms / fall);
    const way = this.speed * fall * (1 - left);
    this.push(this.speed * left);
    return position + way;
  }
}
