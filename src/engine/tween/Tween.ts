import { clock, engineLog, now } from '../clock/index.ts';
import { Ease, type EaseFunction } from './Ease.ts';

export interface TweenOptions {
  /** Runs after each change that the chain makes to its target. */
  onChange?: () => void;
  receiver?: unknown;
  /** Begins again at the first step, until it is removed. */
  loop?: boolean;
}

type Values = Record<string, number>;

/** One part of a chain. It is asked with the time since it began, and says by `ms` how long it lasts. */
interface Step {
  ms: number;
  begin?(): void;
  /** `share` runs from 0 to 1, which is always reached. */
  update?(share: number): void;
}

/**
 * A chain of movements, waits and calls on one object. It starts by itself, and runs whether or not the object is
 * shown. Several chains of one object run side by side; `removeTweens` ends them all, which also makes a chain of
 * `wait` and `call` the timer of whatever may close early. A disposed object loses its chains by itself.
 */
export class Tween {
  /** All chains that run, by target; a target's chains in the order in which they were made. */
  private static readonly running = new Map<object, Tween[]>();

  static get(target: object, options: TweenOptions = {}): Tween {
    return new Tween(target, options);
  }

  /** Ends all chains of the object at once. Its values stay as they are, and nothing is called any more. */
  static removeTweens(target: object): void {
    for (const tween of Tween.running.get(target) ?? []) tween.active = false;
    Tween.running.delete(target);
  }

  /** Ends all chains of everybody: a new game begins on this page. */
  static restart(): void {
    for (const target of Tween.running.keys()) Tween.removeTweens(target);
  }

  static has(target: object): boolean {
    return Tween.running.has(target);
  }

  static {
    clock.onFrame(Tween.frame, Tween);
  }

  private static frame(): void {
    if (!Tween.running.size) return;
    const time = now();
    // Chains that begin during this frame have their first step in the next one.
    for (const tween of [...Tween.running.values()].flat()) {
      if ((tween.target as { disposed?: boolean }).disposed === true) Tween.removeTweens(tween.target);
      if (tween.active) tween.advanceTo(time);
    }
  }

  private readonly steps: Step[] = [];
  private index = 0;
  private begun = false;
  /** When the current step began, on the engine's clock. */
  private since = 0;
  private active = false;

  private constructor(
    private readonly target: object,
    private readonly options: TweenOptions,
  ) {}

  /** Moves numbers of the target to new values. Where they start is read when the step begins. */
  to(values: Values, ms: number, ease: EaseFunction = Ease.linear): this {
    const target = this.target as Values;
    // The setters may round (whole pixels on the desktop), so the way is kept here and never read back.
    const ways: { name: string; from: number; to: number }[] = [];
    return this.add({
      ms,
      begin: () => {
        ways.length = 0;
        for (const [name, to] of Object.entries(values)) {
          const from = target[name];
          // What has no value yet, such as a constraint that was never set, has no way to go.
          ways.push({ name, from: Number.isFinite(from) ? from : to, to });
        }
      },
      update: (share) => {
        const done = ease(share);
        for (const { name, from, to } of ways) target[name] = share === 1 ? to : from + (to - from) * done;
        this.changed();
      },
    });
  }

  wait(ms: number): this {
    return this.add({ ms });
  }

  call<A extends unknown[]>(fn: (...args: A) => unknown, receiver?: unknown, args?: A): this {
    return this.add({ ms: 0, update: () => fn.apply(receiver, args ?? ([] as unknown[] as A)) });
  }

  set(values: Record<string, unknown>): this {
    return this.add({
      ms: 0,
      update: () => {
        Object.assign(this.target, values);
        this.changed();
      },
    });
  }

  private add(step: Step): this {
    this.steps.push(step);
    if (!this.active && this.index === this.steps.length - 1) this.start();
    return this;
  }

  private start(): void {
    const chains = Tween.running.get(this.target);
    if (chains) chains.push(this);
    else Tween.running.set(this.target, [this]);
    this.active = true;
    this.since = now();
  }

  private end(): void {
    this.active = false;
    const left = Tween.running.get(this.target)?.filter((tween) => tween !== this);
    if (left?.length) Tween.running.set(this.target, left);
    else Tween.running.delete(this.target);
  }

  private changed(): void {
    if (this.active) this.options.onChange?.call(this.options.receiver);
  }

  /** Runs all steps that are due. A step that fails is logged and left out; the rest of the chain goes on. */
  private advanceTo(time: number): void {
    while (this.active) {
      const step = this.steps[this.index];
      if (!step) {
        if (this.options.loop && this.rewind(time)) continue;
        if (!this.options.loop) this.end();
        return;
      }
      const passed = Math.max(time - this.since, 0);
      const over = passed >= step.ms;
      if (over) {
        // Counted first: the step may add to the chain, remove it, or fail.
        this.index++;
        this.since += Math.max(step.ms, 0);
      }
      try {
        if (!this.begun) step.begin?.();
        this.begun = !over;
        step.update?.(over ? 1 : passed / step.ms);
      } catch (error) {
        engineLog.warn('A tween step failed', error);
        this.begun = false;
        if (over) continue;
        this.index++;
        this.since = time;
      }
      if (!over) return;
    }
  }

  /** After a pause of the page only the last round is caught up with. Answers whether more of it is due now. */
  private rewind(time: number): boolean {
    const round = this.steps.reduce((sum, { ms }) => sum + Math.max(ms, 0), 0);
    this.index = 0;
    this.since = round > 0 ? time - ((time - this.since) % round) : time;
    return round > 0;
  }
}
