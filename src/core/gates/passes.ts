import { msgTip } from '../globals.ts';
import { Language } from '../text/Language.ts';
import type { TextKey, TextValue } from '../text/TextTable.ts';

/** A test on the way to something, and what the player reads when it fails. */
export interface Gate {
  test: () => boolean;
  /** Without it, the way just ends. */
  refuse?: () => void;
  /** What he reads then, for pages that say so before he tries. */
  reason?: () => string;
}

/**
 * Runs the gates in order. The first that fails tells the player why, and nothing further is tested. What stands as
 * false is no gate here: `passes(chapter(5), tab === 2 && day(3))`.
 */
export function passes(...gates: readonly (Gate | false)[]): boolean {
  const closed = gates.find((gate) => gate && !gate.test());
  if (closed) closed.refuse?.();
  return !closed;
}

/** Whether all gates are open, without a word to the player: what would only refuse looks so. */
export const areOpen = (...gates: readonly (Gate | false | undefined)[]): boolean =>
  gates.every((gate) => !gate || gate.test());

/** A gate that refuses with a text. */
export function gate(test: () => boolean, text?: TextKey, ...values: TextValue[]): Gate {
  if (text === undefined) return { test };
  const reason = () => Language.getString(text, ...values);
  return { test, reason, refuse: () => msgTip(reason()) };
}

/** Passes where either holds, and refuses as the gate does. */
export function unless(waived: () => boolean, closed: Gate): Gate {
  return { ...closed, test: () => waived() || closed.test() };
}
