import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { StaticData } from '#core/tables/StaticData';
import type { DisplayObject } from '#engine';
import type { WayToGrow } from '#hud/base/growing';
import { TaskBar } from '#hud/task/TaskBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';
import { frontScreen } from '../frontScreen.ts';
import { type Entry, Lesson } from '../Lesson.ts';
import { litThings } from './litThings.ts';

/** How often it looks for something that is lit, and the milliseconds in between. */
const PATIENCE = 3;
const LOOK = 1000;
/** What is open already needs less of it. */
const SETTLED = 2;
/** So often it shows a thing that doesn't make stronger. */
const TRIES = 2;
/** After so many taps by which nothing grows it leads out again. */
const MOST_IN_VAIN = 12;
/** The fingertip lies on the way: right beside it is the switch. */
const WITHIN = 16;

const isQuestion = (screen: unknown): boolean => screen instanceof Alert;

/**
 * Shows the switch with which the character runs from chapter to chapter by itself; or, to whoever is too weak for the
 * next one, the way to what makes him stronger.
 */
export class NoviceAutoTask extends Lesson {
  private readonly inVain = new WeakMap<DisplayObject, number>();
  /** What was tapped last, and how strong the player was before. */
  private last?: { thing: DisplayObject; power: number };
  private gain = 0;
  private idle = 0;
  /** Where that was. */
  private lastScreen?: DisplayObject;
  /** The way that he was led through. */
  private walked?: WayToGrow;

  protected override entry: Entry = {
    at: () => TaskBar.instance.autoTaskBtn,
    when: () => !TaskBar.instance.autoTaskSelected,
    on: App.layer.topLayer,
    // The card above the switch says what is to be done, and the line beside it how.
    keepsFree: () => TurnUpToolsBar.instance,
    fromRight: true,
    text: 'guid41',
    tap: 'end',
  };

  override next(): void {
    const { growsBy, backGroup } = TaskBar.instance;
    if (growsBy) {
      const tap = () => this.lookRound(growsBy);
      this.point(backGroup, { direction: '', x: -WITHIN, tap });
      return;
    }
    // The switch is seen before it works: until then the player calls each master himself.
    if (standing.chapter() < StaticData.TASK_AUTO_ID) {
      this.point(backGroup, { direction: '', x: -WITHIN, tap: () => this.dispose() });
      return;
    }
    super.next();
  }

  /** Leads through all that is lit on that way, and out again once nothing is left. */
  private lookRound(way: WayToGrow, looks = PATIENCE): void {
    this.later(LOOK, () => {
      this.judge();
      const screen = frontScreen();
      // A question is the player's own.
      if (isQuestion(screen)) {
        this.lookRound(way);
        return;
      }
      // Whoever was led into a window is led on there, and not straight out again.
      const isEntered = !!this.lastScreen && screen !== this.lastScreen && screen instanceof PopUI;
      const thing = screen && litThings(screen).find((one) => isEntered || this.isWorthIt(one));
      if (thing) this.point(thing, { direction: '', tap: () => this.follow(thing, way) });
      else if (looks > (screen ? SETTLED : 0)) this.lookRound(way, looks - 1);
      else if (screen?.closeBtn)
        this.point(screen.closeBtn, { direction: '', tap: () => this.lookRound(way) });
      else {
        this.walked = way;
        this.dispose();
      }
    });
  }

  override dispose(): void {
    if (this.walked && !this.disposed) TaskBar.instance.noteGain(this.walked, this.gain);
    super.dispose();
  }

  private follow(thing: DisplayObject, way: WayToGrow): void {
    this.last = { thing, power: standing.power() };
    this.lastScreen = frontScreen();
    this.walked = way;
    this.lookRound(way);
  }

  /** What was tapped counts as in vain until the player has grown by it. */
  private judge(): void {
    if (!this.last) return;
    const { thing, power } = this.last;
    const gain = Math.max(0, standing.power() - power);
    this.last = undefined;
    this.gain += gain;
    this.inVain.set(thing, gain ? 0 : (this.inVain.get(thing) ?? 0) + 1);
    this.idle = gain ? 0 : this.idle + 1;
  }

  private isWorthIt(thing: DisplayObject): boolean {
    return this.idle < MOST_IN_VAIN && (this.inVain.get(thing) ?? 0) < TRIES;
  }
}
