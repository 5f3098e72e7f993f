/** How long a push lasts: in this many ms its speed falls to about a third. */
const GLIDE_MS = 325;
/** The same for a mouse wheel. */
const WHEEL_MS = 90;
/** The same behind an end, where the content is braked and drawn back. */
const BRAKE_MS = 40;
const RETURN_MS = 70;
/** The finger's speed is that of its last moments; resting before letting go gives none. */
const SPEED_MS = 100;
/** Behind an end the content follows the finger only so far. */
const SOFTNESS = 0.4;
/** Pixels per ms below which nothing is seen to move. */
const REST = 0.02;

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
    this.start = position;
    this.trail.push({ time, position });
  }

  /** Answers the position when the finger is `moved` pixels from where it was pressed. */
  drag(moved: number, time: number): number {
    const asked = this.start - moved;
    const end = this.clamp(asked);
    const position = end + (asked - end) * SOFTNESS;
    this.trail = this.trail.filter((point) => time - point.time <= SPEED_MS);
    this.trail.push({ time, position });
    return position;
  }

  release(time: number): void {
    const [first] = this.trail.filter((point) => time - point.time <= SPEED_MS);
    const last = this.trail.at(-1);
    if (first && last && last.time > first.time)
      this.push((last.position - first.position) / (time - first.time));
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
