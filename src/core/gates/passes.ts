import { msgTip } from '../globals.ts';
import { Language } from '../text/Language.ts';
import type { TextKey, TextValue } from '../text/TextTable.ts';

/** A test on the way to something, and what the player reads when it fails. */
export interface Gate {
  test: () => boolean;
  /** Without it, the way just ends. */
  refuse?: () => void;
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
  return text === undefined ? { test } : { test, refuse: () => msgTip(Language.getString(text, ...values)) };
}

/** Passes where either holds, and refuses as the gate does. */
export function unless(waived: () => boolean, { test, refuse }: Gate): Gate {
  return { test: () => waived() || test(), refuse };
}
