import { App } from '#core/App';
import type { Listener } from '#core/events/GDispatcher';
import { GObj } from '#core/GObj';
import { GATE_EVENTS } from '#core/gates/gates';
import { GEvent } from '#core/tables/GEvent';
import { inTime } from '#core/time/inTime';
import { type Container, type DisplayObject, Events } from '#engine';
import { waitsBehindScreen } from './behindScreens.ts';
import { EntryBtn } from './EntryBtn.ts';
import { type Entry, isShown, openEntry } from './entries.ts';

const AT_END = Number.MAX_SAFE_INTEGER;

interface Options {
  /** Lives as long as the buttons do: the bar or popup around them. */
  owner: Listener & DisplayObject & { readonly disposed: boolean };
  entries: readonly Entry[];
  /** Where a button stands; nothing for one that lives outside the bar, such as the inside buttons of a group. */
  place: (entry: Entry) => Container | null;
  /** Runs after buttons have come or gone. */
  placed?: () => void;
  /** What a tap does. It opens what the entry leads to, unless told otherwise. */
  tapped?: (button: EntryBtn) => void;
}

/** The buttons of a bar, group or popup. Each is made when its test first passes, and kept while it is hidden. */
export class EntryButtons {
  /** Grows with each change of the buttons, in any bar. */
  static arranged = 0;
  private readonly byType: Record<string, EntryBtn | undefined> = {};
  private readonly entries: readonly Entry[];
  private readonly made = new Map<Entry, EntryBtn>();
  /** Looks whether a button is there, also when a time has come that its test asks for. */
  private readonly looks = new Map<Entry, () => void>();
  private readonly there = new Set<Entry>();
  private shown = new Set<Entry>();
  /** Those to ask again, since something has happened. */
  private readonly changed = new Set<Entry>();

  constructor(private readonly options: Options) {
    const { owner, entries } = options;
    this.entries = [...entries].sort(({ place: a = AT_END }, { place: b = AT_END }) => a - b);
    owner.listen(GATE_EVENTS, () => this.updateSoon());
    for (const entry of entries) owner.listen(entry.events ?? [], () => this.updateSoon([entry]));
    for (const entry of this.entries) {
      const look = () => void this.there[isShown(entry) ? 'add' : 'delete'](entry);
      this.looks.set(
        entry,
        inTime(owner, look, () => this.updateSoon([entry])),
      );
    }
    this.update();
  }

  /** The buttons on show by type; of several with one type the last. */
  get allBtns(): Readonly<Record<string, EntryBtn | undefined>> {
    this.settle();
    return this.byType;
  }

  /** The buttons on show, in their order. */
  get buttons(): EntryBtn[] {
    this.settle();
    return this.entries.filter((entry) => this.shown.has(entry)).map((entry) => this.buttonOf(entry));
  }

  /** Whether any button on show has a dot. One that is being made may ask: it counts once it is there. */
  get lit(): boolean {
    this.settle();
    return [...this.shown].some((entry) => this.made.get(entry)?.showRedPoint);
  }

  /** Asks again which buttons are there: all, or those of one type. */
  update(type?: string): void {
    if (!type) this.changed.clear();
    this.updateEntries(type ? this.entries.filter((entry) => entry.type === type) : this.entries);
  }

  /**
   * A burst of events is answered once: on the next frame, once an open screen has closed, or when somebody asks for a
   * button.
   */
  updateSoon(entries = this.entries): void {
    for (const entry of entries) this.changed.add(entry);
    App.enterFrame.addDelay(this);
  }

  $delayExecute(): void {
    const { owner } = this.options;
    if (!owner.disposed && !waitsBehindScreen(this, owner)) this.settle();
  }

  /** For owners that end with the game still running; the hidden buttons go, too. */
  dispose(): void {
    for (const button of [...this.made.values()]) button.dispose();
  }

  private settle(): void {
    if (!this.changed.size) return;
    const changed = [...this.changed];
    this.changed.clear();
    this.updateEntries(changed);
  }

  private updateEntries(entries: readonly Entry[]): void {
    for (const entry of entries) this.looks.get(entry)?.();
    const changed = entries.filter((entry) => this.there.has(entry) !== this.shown.has(entry));
    if (!changed.length) return;
    for (const entry of changed) {
      if (!this.shown.delete(entry)) this.shown.add(entry);
      else this.made.get(entry)?.removeFromParent();
    }
    this.arrange();
  }

  /** Every button moves to the end in turn, and so they stand in order. For owners whose places have changed. */
  arrange(): void {
    EntryButtons.arranged++;
    for (const type of Object.keys(this.byType)) delete this.byType[type];
    for (const button of this.buttons) {
      this.byType[button.btnType] = button;
      this.options.place(button.entry)?.addChild(button);
    }
    this.options.placed?.();
  }

  private buttonOf(entry: Entry): EntryBtn {
    const known = this.made.get(entry);
    if (known) return known;
    const button = GObj.create(entry.button ?? EntryBtn, entry);
    button.addEventListener(Events.TOUCH_TAP, () => {
      const { tapped = ({ entry }: EntryBtn) => openEntry(entry) } = this.options;
      tapped(button);
    });
    button.addEventListener(GEvent.DISPOSE, () => this.forget(entry));
    this.made.set(entry, button);
    return button;
  }

  /** A button may end itself; the next passing test makes a new one. */
  private forget(entry: Entry): void {
    const button = this.made.get(entry);
    this.made.delete(entry);
    this.shown.delete(entry);
    if (button && this.byType[entry.type] === button) delete this.byType[entry.type];
  }
}
