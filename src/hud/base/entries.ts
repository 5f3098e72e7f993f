import { App } from '#core/App';
import { contributions } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import type { TextKey } from '#core/text/TextTable';
import { isRed, type RedRule } from '#redpoint/anyRed';
import type { FamilyName } from '#widgets/look/index';
import { type ActivityRow, withActivity } from './activityEntry.ts';
import type { EntryBtn } from './EntryBtn.ts';

/** The bars that have places for the buttons of features. */
export type EntryBar = 'top' | 'topRight' | 'left' | 'right';

/** A way into a feature from the bars around the map. */
export interface Entry {
  bar: EntryBar;
  /** Names the button and its icon; mostly one of `TopButtonType`. */
  type: string;
  /** Lower numbers stand further ahead in the bar, and come in tens to leave room. Without one it stands at the end. */
  place?: number;
  /** Its colour; only for types that are not in `FAMILIES`. */
  family?: FamilyName;
  /** The key of its name, up to 8 letters. */
  label?: TextKey;
  /** The name of a frame or of a tab, or what a tap does. */
  open: string | (() => void);
  /** Whether the button is there at all. */
  show?: () => boolean;
  dot?: RedRule;
  /** Its way leads to a timed activity: it is there while that is on show, and lit while something waits there. */
  activity?: ActivityRow;
  /** Events of the game after which `show` and `dot` may answer otherwise. */
  events?: readonly string[];
  /** The dot shows until the player has tapped the button, whatever its rule says. */
  litAtFirst?: boolean;
  /** A light runs along its edge. */
  effect?: boolean;
  /** The server's second that it counts down to; 0 for none. */
  until?: () => number;
  /** A word under a large button: who leads, or what is about to begin. */
  caption?: () => string;
  /** Asks the server for what the caption tells, as the button comes. */
  ask?: () => void;
  /** The key of the icon where it is not the type. */
  icon?: string | (() => string);
  /** For buttons that do more. */
  button?: new (
    entry: Entry,
  ) => EntryBtn;
}

declare module '#core/contributions' {
  interface Feature {
    /** Buttons in the bars. One type may have several, of which mostly one shows. */
    entries?: Entry[];
  }
}

export function entriesOf(bar: EntryBar): Entry[] {
  return contributions('entries')
    .filter((entry) => entry.bar === bar)
    .map(withActivity);
}

/** Buttons that all stand in one bar. */
export function inBar(bar: EntryBar, entries: Omit<Entry, 'bar'>[]): Entry[] {
  return entries.map((entry) => ({ bar, ...entry }));
}

/** A button that leads to a screen which is still closed would only annoy, as would its dot. */
export function isShown({ open, show }: Entry): boolean {
  const isOpen = typeof open === 'function' || (App.uiset.isRegistered(open) && isFrameOpen(open));
  return isOpen && (show?.() ?? true);
}

export function isLit({ open, dot }: Pick<Entry, 'open' | 'dot'>): boolean {
  return dot !== undefined && (typeof open === 'function' || isFrameOpen(open)) && isRed(dot);
}

export function openEntry({ open }: Pick<Entry, 'open'>): void {
  if (typeof open === 'function') open();
  else App.ui.openMain(open);
}
