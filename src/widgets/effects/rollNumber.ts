import { type Label, motion, now, Tween } from '#engine';

const ROLLS = 400;

class Roll {
  /** What the label shows. */
  value: number;
  /** When it has shown its goal, or will have. */
  end = 0;

  constructor(
    private readonly label: Label,
    value: number,
  ) {
    this.value = value;
  }

  get disposed(): boolean {
    return this.label.disposed;
  }
}

const rolls = new WeakMap<Label, Roll>();

/** Shows a number that has grown: after the delay it rolls up to its new value. A smaller one shows at once. */
export function rollNumber(label: Label, value: number, format: (value: number) => string, delay = 0): void {
  const roll = rolls.get(label) ?? new Roll(label, value);
  rolls.set(label, roll);
  const write = () => {
    label.text = format(Math.round(roll.value));
  };
  Tween.removeTweens(roll);
  if (!motion.isSeen || value <= roll.value || !label.stage) {
    roll.value = value;
    write();
    return;
  }
  // What comes while it waits for the first goods to arrive is added without another wait.
  const wait = Math.max(0, roll.end > now() ? roll.end - ROLLS - now() : delay);
  roll.end = now() + wait + ROLLS;
  Tween.get(roll, { onChange: write }).wait(wait).to({ value }, ROLLS);
}
