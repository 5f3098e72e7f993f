import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { type Button, type Container, type DisplayObject, TextInput } from '#engine';
import { MapExitBar } from '#scene/presentation/bars/MapExitBar';
import { TreasureBoxFrame } from '../../src/features/character/boxes/TreasureBoxFrame.ts';
import { nameOf, popup, screen, visibleIn } from './eyes.ts';
import { HOME, Newcomer } from './Newcomer.ts';

/** So often somebody taps the same thing while nothing answers. */
const ENOUGH = 12;
/** So often somebody takes what a thing gives, without getting stronger, before leaving the rest for tomorrow. */
const MANY = 60;
/** The same answer so often in a row leads nowhere. */
const IN_A_ROW = 3;
/** Seconds in front of a screen where there is nothing to do, and on a map with a fight that doesn't end. */
const BORED = 10;
const LONGEST = 300;

const OPINION = 'I like it here';

type Counts = Record<string, number>;
const count = (counts: Counts, what: string, more = 1) => {
  counts[what] = (counts[what] ?? 0) + more;
  return counts[what];
};

/** A button with its words: the next question has others. */
const saidBy = (target: DisplayObject) => `${nameOf(target)} ${(target as Partial<Button>).label}`;

/** A newcomer who has come to know the game: leaves alone what is lit for ever, and walks out of what doesn't end. */
export class Regular extends Newcomer {
  /** Seconds lost today, by what held the player. */
  held: Counts = {};
  /** Taps since the player last got stronger, and since something last answered. */
  private taps: Counts = {};
  private silent: Counts = {};
  private power = 0;
  private last = { what: '', row: 0 };
  private idle = 0;
  private away = 0;
  private left = new Set<number>();

  /** Tomorrow things may look different. */
  newDay(): void {
    this.held = {};
    this.taps = {};
    this.silent = {};
    this.inVain = {};
    this.shown = {};
    this.visits = {};
    this.left.clear();
    this.idle = this.away = 0;
  }

  override async play(seconds: number): Promise<void> {
    for (let second = 0; second < seconds; second++) {
      const taps = this.diary.length;
      await super.play(1);
      this.idle = this.diary.length > taps ? 0 : this.idle + 1;
      this.away = HOME.includes(App.scene.sceneType) ? 0 : this.away + 1;
      // A fight is an answer, too.
      if (this.away) this.silent = {};
      const open = popup() ?? screen();
      if (open && this.idle >= BORED) this.close(open);
      else if (this.away > LONGEST || (this.away > IN_A_ROW && this.left.has(App.scene.sceneType)))
        this.leaveMap();
    }
  }

  protected override tap(target: DisplayObject): void {
    const what = saidBy(target);
    const sent = this.game.sent.length;
    super.tap(target);
    const isSilent = this.game.sent.length === sent;
    if (!isSilent) this.silent = {};
    this.last = { what, row: isSilent && what === this.last.what ? this.last.row + 1 : 0 };
  }

  protected override follow(target: DisplayObject): void {
    const what = this.called(target);
    if (App.player.totalCap > this.power) this.taps = {};
    this.power = App.player.totalCap;
    const open = popup();
    // Who holds the button long enough opens all boxes at once.
    if (open instanceof TreasureBoxFrame) open.countPicker.selectedCount = open.countPicker.maxCount;
    // Who is asked for words writes some.
    for (const one of open ? visibleIn(open) : []) if (one instanceof TextInput) one.text ||= OPINION;
    count(this.silent, what);
    count(this.taps, what);
    super.follow(target);
    if (this.silent[what] >= ENOUGH) this.complaints.add(`The dot on ${what} never goes out`);
  }

  protected override hasGivenUp(target: DisplayObject): boolean {
    const what = this.called(target);
    return this.silent[what] >= ENOUGH || this.taps[what] >= MANY || super.hasGivenUp(target);
  }

  protected override answerIn(open: Container): DisplayObject | undefined {
    const found = super.answerIn(open);
    const isStuck = found && this.last.row >= IN_A_ROW && saidBy(found) === this.last.what;
    return isStuck ? ((open as { closeBtn?: Button }).closeBtn ?? found) : found;
  }

  private close(open: Container): void {
    const { name } = open.constructor;
    count(this.held, name, this.idle);
    this.idle = 0;
    const { okBtn, closeBtn } = open as { okBtn?: Button; closeBtn?: Button };
    const way = okBtn ?? closeBtn;
    if (way) this.game.stage.tap(way);
    else if (open === screen()) App.ui.closeAll();
    // A story goes on by itself.
    else if (!/Dialog|Plot/.test(name)) GObj.disposeObject(open as never);
  }

  private leaveMap(): void {
    const { sceneType } = App.scene;
    count(this.held, `map ${sceneType}`, this.away);
    this.left.add(sceneType);
    this.away = 0;
    const way = visibleIn(this.game.stage).find((one) => one instanceof MapExitBar);
    if (way) way.exit();
    else App.scene.enterChapter();
  }
}
