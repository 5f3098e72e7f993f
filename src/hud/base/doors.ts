import { App } from '#core/App';
import type { Listener } from '#core/events/GDispatcher';
import { isFrameOpen } from '#core/gates/frameCheck';
import { GATE_EVENTS } from '#core/gates/gates';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import type { ScreenId } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { inTime } from '#core/time/inTime';
import { type Button, type DisplayObject, Events, type Image } from '#engine';
import { announceNew } from '#widgets/announcements/announceNew';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { hasOpenTab, tabEvents, tabsOf } from '#widgets/base/tabs';
import { showPart } from '#widgets/dialogs/showPart';
import type { FamilyName } from '#widgets/look/index';
import { waitsBehindScreen } from './behindScreens.ts';
import { type Entry, isLit } from './entries.ts';
import { plaqueIcon } from './families.ts';

/** A button that always belongs to its bar or popup, and where it leads. */
export interface Door extends Pick<Entry, 'show' | 'dot' | 'events'> {
  /** A screen, without which the button hides, or what a tap does. It answers false when the way was refused. */
  open: ScreenId | (() => unknown);
  /** The frame that a tap leads to, where `open` doesn't name it. What lights its tabs may light the button. */
  frame?: string;
  /** The key of the text under the picture. */
  label?: TextKey;
  /** The picture of a button of the kind "entry". */
  art?: string;
  /** What it has for a dot, where the red one would say too much. */
  sign?: string;
  /** The button stays once it has come, so it is announced. Buttons that open a screen always are. */
  stays?: boolean;
}

/** Whether the button of a door shows now. Whatever is still closed is missing. */
export const isThere = ({ open, show }: Door): boolean =>
  (typeof open === 'function' || hasSomething(open)) && (show?.() ?? true);

/** A frame all of whose tabs are closed would be an empty one. */
const hasSomething = (frame: string): boolean =>
  App.uiset.isRegistered(frame) && isFrameOpen(frame) && (!tabsOf(frame).length || hasOpenTab(frame));

/** After which the button may look otherwise. Most of what can be done takes goods, which also come while one looks. */
function eventsOf({ open, frame, dot, events = [] }: Door): readonly string[] {
  if (!dot) return events;
  const tabs = frame ?? (typeof open === 'string' ? open : '');
  return [...new Set([GEvent.GOODS_UPDATE, ...tabEvents(tabs), ...events])];
}

/** For a button that is lit while one of these doors is. Features bring their tabs, so they are known late. */
export const eventsOfAll = (doors: Record<string, Door>): string[] => Object.values(doors).flatMap(eventsOf);

type Way = readonly [button: Button, door: Door];

type View<Name extends string> = Record<Name, Button> &
  Listener &
  DisplayObject & { readonly disposed: boolean };

interface Options {
  /** Runs after a tap that was not refused. */
  left?: () => void;
  /** Runs after the buttons and their dots were brought up to date. */
  updated?: () => void;
}

/**
 * Keeps the buttons of a bar in step with the game, for as long as the bar lives: which are there, and which are lit.
 * A burst of events is answered once, on the next frame; behind an open screen once that has closed.
 */
export class Doors<Name extends string> {
  private readonly doors: readonly Way[];
  private readonly looks = new Map<Way, () => void>();
  /** Those to ask again, since something has happened. */
  private readonly changed = new Set<Way>();
  /** Those that have been there, and the chapter at the last look. */
  private known = { buttons: new Set<Button>(), chapter: 0 };

  constructor(
    private readonly view: View<NoInfer<Name>>,
    table: Record<Name, Door>,
    private readonly options: Options = {},
  ) {
    this.doors = Object.entries<Door>(table).map(([name, door]) => [view[name as Name], door]);
    view.listen(GATE_EVENTS, () => this.updateSoon(this.doors));
    for (const way of this.doors) {
      const soon = () => this.updateSoon([way]);
      view.listen(eventsOf(way[1]), soon);
      this.looks.set(
        way,
        inTime(view, () => this.look(way), soon),
      );
      this.prepare(...way);
    }
    this.update();
  }

  /** Whether any button on show has a dot. */
  get lit(): boolean {
    this.settle();
    return this.doors.some(([{ visible, icon }]) => visible && icon !== null);
  }

  update(ways: Iterable<Way> = this.doors): void {
    for (const way of ways) this.looks.get(way)?.();
    this.known.chapter = standing.chapter();
    this.options.updated?.();
  }

  private look([button, door]: Way): void {
    const { buttons, chapter } = this.known;
    // Buttons that appear during the log-in are not new to the player: only a later chapter brings news.
    const isFurther = chapter > 0 && standing.chapter() > chapter;
    const isHere = isThere(door);
    showPart(button, isHere);
    showDot(button, isHere && isLit(door), door.sign);
    const stays = door.stays || typeof door.open === 'string';
    if (isHere && stays && isFurther && !buttons.has(button)) announceNew(button.label, button);
    if (isHere) buttons.add(button);
  }

  $delayExecute(): void {
    if (!this.view.disposed && !waitsBehindScreen(this, this.view)) this.settle();
  }

  private settle(): void {
    if (!this.changed.size) return;
    const changed = [...this.changed];
    this.changed.clear();
    this.update(changed);
  }

  private updateSoon(ways: readonly Way[]): void {
    for (const way of ways) this.changed.add(way);
    App.enterFrame.addDelay(this);
  }

  private prepare(button: Button, door: Door): void {
    const { open } = door;
    dress(button, door);
    button.addEventListener(Events.TOUCH_TAP, () => {
      const answer = typeof open === 'function' ? open() : App.ui.openMain(open);
      if (answer !== false) this.options.left?.();
    });
  }
}

/** Gives a button its text and its picture. */
export function dress(
  button: Button & { artImg?: Image },
  { label, art }: Pick<Door, 'label' | 'art'>,
): void {
  if (label) button.label = Language.getString(label);
  if (art && button.artImg) button.artImg.source = art;
}

/** Makes a button with the skin of a plaque look like the entries around it. */
export function dressPlaque(
  button: Button & { groundImg?: Image },
  { family, icon, label }: { family: FamilyName; icon: string; label: TextKey },
): void {
  dress(button, { label, art: IconManager.getTopToolsBtnIcon(icon) });
  if (button.groundImg) button.groundImg.source = plaqueIcon(family);
}

/** The way to a screen that has no name in `UIConst`, or that opens with parameters. */
export function toScreen(id: string, ...params: unknown[]): Pick<Door, 'open' | 'show' | 'frame'> {
  return {
    frame: id,
    show: () => App.uiset.isRegistered(id) && isFrameOpen(id),
    open: () => App.ui.openMain(id, ...params),
  };
}
