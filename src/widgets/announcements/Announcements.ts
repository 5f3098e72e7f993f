import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { zup } from '#core/zup';
import { clock, now } from '#engine';
import { AnnouncementLine } from './AnnouncementLine.ts';

/** What comes first when several wait. */
export const Turn = { WELCOME: 0, SKILL: 1, POWER: 2, MAP: 3, CELEBRATION: 4, GOODS: 5 } as const;

export interface Announcement {
  turn: (typeof Turn)[keyof typeof Turn];
  /** Of a kind one waits at most: a newer one takes its place. Each without a kind waits for itself. */
  kind?: string;
  /** After so many milliseconds of waiting it is no news any more. */
  patience?: number;
  /** It is about the map, and would only be in the way while a frame or popup is open. */
  onMap?: boolean;
  /** It waits until this agrees, where a moment has to be freer than for others. */
  mayBegin?(): boolean;
  /** Begins. It calls back when it is over, in whatever way. */
  begin(over: () => void): void;
}

interface Waiting extends Announcement {
  since: number;
}

const topBar = neighbour('topToolsBar', { isUnfolded: false as boolean });

/** Nothing is on show for longer. Whoever forgets to call back doesn't silence the others. */
const LONGEST = 12_000;

/**
 * Lets what the player shall notice pass one after the other: new skills, power, the name of a map, goods, and whatever
 * later features celebrate. It decides what begins when; how a thing looks and moves is its own. Notices by `msgTip`
 * don't wait here. `App.announcements`
 *
 *     App.announcements.add({ turn: Turn.CELEBRATION, begin: (over) => banner.once(GEvent.DISPOSE, over).show() });
 */
export class Announcements {
  /** Where those of one line stand, out of the way of all buttons. */
  readonly line = new AnnouncementLine();
  private waiting: Waiting[] = [];
  private current: Waiting | null = null;
  private fighting = false;
  private told = false;
  private timer = 0;
  private heldUntil = 0;

  init(): void {
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.endFight, this);
    DispatcherManager.addListener(GEvent.CLOSE_FRAME_DESTORY, this.next, this);
    // With the end of the opening the road is free, and a newcomer is welcomed before anything else.
    DispatcherManager.addListener(GEvent.GET_NEW_TASK, this.next, this);
    // Popups go without a word.
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.next, this);
  }

  end(): void {
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.endFight, this);
    DispatcherManager.removeListener(GEvent.CLOSE_FRAME_DESTORY, this.next, this);
    DispatcherManager.removeListener(GEvent.GET_NEW_TASK, this.next, this);
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.next, this);
    this.waiting = [];
    clock.clearTimeout(this.timer);
    this.line.dispose();
  }

  get isFighting(): boolean {
    return this.fighting;
  }

  /** A fight with a boss: nothing shall cover it. Over an open frame things go on. */
  set isFighting(isFighting: boolean) {
    if (isFighting === this.fighting) return;
    this.fighting = isFighting;
    App.specialTips.isFighting = isFighting;
    this.next();
  }

  /** A story is being told, which nothing shall interrupt. */
  set isTold(isTold: boolean) {
    if (isTold === this.told) return;
    this.told = isTold;
    this.next();
  }

  /** For so many milliseconds something else has the stage, as the great skill: until then nothing begins. */
  hold(milliseconds: number): void {
    this.heldUntil = now() + milliseconds;
    clock.setTimeout(() => this.next(), milliseconds);
  }

  /** Something is on show that needs the middle of the screen for itself. */
  get isCentral(): boolean {
    return this.current?.turn === Turn.SKILL || this.current?.turn === Turn.CELEBRATION;
  }

  /** Something is on show, here or anywhere on the screen. */
  get isTelling(): boolean {
    return this.current !== null;
  }

  get isHeld(): boolean {
    return now() < this.heldUntil;
  }

  /** The player looks for a way among his buttons: what passes below them would lie over the fight. */
  get isSearching(): boolean {
    return topBar.isUnfolded && App.player.isShowMap() && !App.ui.existUI;
  }

  add(announcement: Announcement): void {
    const { kind } = announcement;
    const entry = { ...announcement, since: now() };
    const place = kind ? this.waiting.findIndex((other) => other.kind === kind) : -1;
    if (place < 0) this.waiting.push(entry);
    else this.waiting[place] = entry;
    this.next();
  }

  private endFight(): void {
    this.isFighting = false;
  }

  private next(): void {
    const isFrameOpen = App.ui.existUI;
    const isLate = this.isHeld || this.told || this.isSearching || (this.fighting && !isFrameOpen);
    if (this.current || isLate) return;
    this.waiting = this.waiting.filter(({ since, patience = Infinity }) => now() - since <= patience);
    const isMapCovered = isFrameOpen || App.layer.topLayer.isCovered;
    const mayCome = this.waiting.filter(
      (entry) => !(entry.onMap && isMapCovered) && (entry.mayBegin?.() ?? true),
    );
    const first = Math.min(...mayCome.map(({ turn }) => turn));
    const entry = mayCome.find(({ turn }) => turn === first);
    if (!entry) return;
    this.waiting.splice(this.waiting.indexOf(entry), 1);
    this.current = entry;
    const over = () => this.release(entry);
    this.timer = clock.setTimeout(over, LONGEST);
    try {
      entry.begin(over);
    } catch (error) {
      zup.warn('An announcement failed.', error);
      over();
    }
  }

  private release(entry: Waiting): void {
    if (this.current !== entry) return;
    this.current = null;
    clock.clearTimeout(this.timer);
    this.next();
  }
}
