import { App } from '#core/App';
import { Button, type Container, type DisplayObject, ToggleButton } from '#engine';
import { TaskBar } from '#hud/task/TaskBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { SceneType } from '#scene/SceneType';
import { FightAnimationFrame } from '#widgets/fights/FightAnimationFrame';
import { MatchPopup } from '#widgets/fights/MatchPopup';
import { DrawButton } from '#widgets/prizes/DrawButton';
import { ResultFrame } from '#widgets/results/ResultFrame';
import { FightingLoseFrame } from '../../src/features/campaign/state/results/FightingLoseFrame.ts';
import { TeamMatchFrame } from '../../src/features/campaign/teamcopy/TeamMatchFrame.ts';
import { TaskGoPopUi } from '../../src/features/goals/chapter/TaskGoPopUi.ts';
import { TaskLeaderAnimeView } from '../../src/features/goals/chapter/TaskLeaderAnimeView.ts';
import type { TestGame } from '../startGame.ts';
import {
  canReach,
  dotted,
  hasDot,
  isBeside,
  isChosen,
  isWithin,
  lookFurther,
  nameOf,
  pointedAt,
  popup,
  rankOf,
  screen,
} from './eyes.ts';

/** A finger needs a moment from one thing to the next. */
const THOUGHT = 1000;
/** So many seconds a newcomer watches the fight before tapping what leads on. */
const WATCHES = 10;
/** After so many doors somebody turns back to the road, whatever else is lit. */
const DETOURS = 12;
/** So often somebody taps in vain before calling it a fault. */
const TRIES = 3;

/** Where life goes on. Elsewhere a fight was begun, which takes a while. */
export const HOME: readonly number[] = [0, SceneType.CHAPTER, SceneType.CHAPTER_BOSS, SceneType.FIRST_RUN];
export const LONGEST_FIGHT = 90;

/** What answers a question, the way on first. */
const ANSWERS = [
  'yesBtn',
  'sureBtn',
  'nextBtn',
  'startBtn',
  'getBtn',
  'receiveBtn',
  'answerBtn_0',
  'handBtn_0',
  'confirmBtn',
  'okBtn',
  'closeBtn',
];

/** What comes by itself, whatever the player does. */
const NEWS = [ResultFrame, TaskGoPopUi, TaskLeaderAnimeView];

/** Who looks for company or for a foe waits for somebody to come, but not for ever. */
const SEARCHES = [MatchPopup, TeamMatchFrame];
const PATIENCE = 12;

const isWayOut = (answer: DisplayObject) => nameOf(answer).endsWith('.closeBtn');

interface Tap {
  what: string;
  target: DisplayObject;
  /** What was open, and how often the server had refused, when the finger came down. */
  open: unknown;
  refusals: number;
  /** The tap has sent a request. */
  sends: boolean;
  /** The player's power at that moment: some requests wait until a bar has filled. */
  power: number;
}

/**
 * Somebody who knows nothing of the game: follows the pointer, answers questions with yes, and taps what a red dot lies
 * on. Everything else is left to the character.
 */
export class Newcomer {
  /** What a player would write to the makers. */
  readonly complaints = new Set<string>();
  /** All taps, for whoever reads a complaint. */
  readonly diary: string[] = [];
  /** The dot that was followed last, until it has led to something. */
  private followed: Tap | null = null;
  protected inVain: Record<string, number> = {};
  /** How often the pointer has shown something. */
  protected shown: Record<string, number> = {};
  /** All that it has shown since a tap on it did something. */
  private readonly trail: string[] = [];
  /** Seconds in which there was nothing to do but watch. */
  private watched = 0;
  /** How often each door around the map was opened. */
  protected visits: Record<string, number> = {};
  /** Doors that were opened since the player last turned to the road. */
  private detours = 0;
  /** How often the player has turned to the road. */
  private returns = 0;
  /** Seconds in which somebody was looked for. */
  private searched = 0;
  /** Seconds on a map with a fight of its own. */
  private fought = 0;

  /** `refusals` grows whenever the server says no. */
  constructor(
    public game: TestGame,
    private readonly refusals: readonly string[],
  ) {}

  /** Plays for some seconds. */
  async play(seconds: number): Promise<void> {
    for (let second = 0; second < seconds; second++) {
      await this.game.advance(THOUGHT);
      this.game.stage.layoutNow();
      this.judge();
      this.act();
    }
  }

  private act(): void {
    const hand = pointedAt();
    if (hand === null) this.blame('The pointer shows nothing');
    const open = popup() ?? screen();
    if (hand && this.reach(hand)) this.obey(hand);
    else if (open) this.workOn(open);
    else if (hand) this.blame(`The pointer shows ${nameOf(hand)}, which nobody can reach`);
    else this.goOn();
  }

  /** A lesson that shows the same thing again and again teaches nothing. */
  private obey(hand: DisplayObject): void {
    const { tid, pro } = App.task.taskTurnVo;
    const what = `${nameOf(hand)} for task ${tid} at ${pro}`;
    const sent = this.game.sent.length;
    this.tap(hand);
    this.shown[what] = (this.shown[what] ?? 0) + 1;
    this.trail.push(what);
    // One reward after the other is no repetition, nor is the way to each of them.
    if (this.game.sent.length > sent) {
      for (const step of this.trail.splice(0)) this.shown[step] = 0;
      if (this.followed) this.followed.sends = true;
    }
    if (this.shown[what] > TRIES) this.blame(`The pointer keeps showing ${what}`);
  }

  private workOn(open: Container): void {
    if (open instanceof FightingLoseFrame) this.blame(`Lost a fight in chapter ${App.playerVo.chapter}`);
    // Dice are watched until they lie still.
    if (App.task.rollTimes && open === screen()) {
      this.followed = null;
      return;
    }
    // A fight that was begun brings what it brings.
    if (open instanceof FightAnimationFrame) this.followed = null;
    const isSearch = SEARCHES.some((kind) => open instanceof kind);
    this.searched = isSearch ? this.searched + 1 : 0;
    if (isSearch && this.searched < PATIENCE) return;
    const dot = this.nextDot(open);
    const answer = this.answerIn(open);
    if (dot) this.follow(dot);
    // News of a fight or of a leap come in between, and say nothing of the dot that was followed.
    else if (NEWS.some((kind) => open instanceof kind)) this.tap(answer ?? open);
    else if (this.followed && answer && !isWayOut(answer)) this.agree(answer, this.followed);
    else if (!this.followed || !lookFurther(open)) {
      this.leaveEmptyHanded();
      if (answer) this.tap(answer);
      else this.game.stage.tap(open);
    }
  }

  /** A question that a dot has raised: what the answer does, the dot has done. */
  private agree(answer: DisplayObject, dot: Tap): void {
    const sent = this.game.sent.length;
    this.tap(answer);
    dot.sends ||= this.game.sent.length > sent;
  }

  private goOn(): void {
    if (!HOME.includes(App.scene.sceneType) && ++this.fought < LONGEST_FIGHT) {
      // A fight that was begun is seen to its end.
      this.followed = null;
      return;
    }
    this.fought = 0;
    const { currTurnVo, backGroup } = TurnUpToolsBar.instance;
    const door = this.nextDoor();
    const isOnRoad = TaskBar.instance.autoTaskSelected;
    if (currTurnVo?.taskOver && this.reach(backGroup)) this.tap(backGroup);
    else if (door && (isOnRoad || this.detours < DETOURS)) {
      this.detours++;
      this.visits[nameOf(door)] = (this.visits[nameOf(door)] ?? 0) + 1;
      this.follow(door);
    } else if (!isOnRoad && (door || ++this.watched % WATCHES === 0)) this.moveOn();
  }

  /** The switch of the automatic tasks is tried first. While it refuses, the task itself leads on. */
  private moveOn(): void {
    const { autoTaskBtn, backGroup } = TaskBar.instance;
    const ways = [autoTaskBtn, backGroup].filter((way) => way && this.reach(way));
    const way = ways[this.returns++ % ways.length];
    this.detours = 0;
    if (way) this.tap(way);
  }

  // Dots

  /** What was chosen comes to its end before what lies beside it. */
  private nextDot(root: DisplayObject): DisplayObject | undefined {
    const last = this.followed?.target;
    const isNext = (target: DisplayObject) => Number(!!last && isBeside(last, target));
    // What belongs to a page may stand beside it, in the frame.
    const isTab = last instanceof ToggleButton;
    const dots = dotted(root)
      .filter((target) => target !== root && !this.hasGivenUp(target))
      .sort((a, b) => (isTab && isNext(a) - isNext(b)) || rankOf(a) - rankOf(b) || isNext(a) - isNext(b));
    const first = dots.find((target) => this.reach(target));
    // Who can pay for ten draws takes ten: their button stands last.
    const isDraw = ({ parent }: DisplayObject) => parent instanceof DrawButton;
    return first && isDraw(first) ? dots.findLast((target) => isDraw(target) && this.reach(target)) : first;
  }

  /** Of the doors around the map, the one that was opened least. */
  private nextDoor(): DisplayObject | undefined {
    const doors = dotted(App.layer.uiLayer).filter((door) => !this.hasGivenUp(door));
    const visits = (door: DisplayObject) => this.visits[nameOf(door)] ?? 0;
    return doors.sort((a, b) => visits(a) - visits(b)).find((door) => this.reach(door));
  }

  protected follow(target: DisplayObject): void {
    const last = this.followed;
    // The last dot has led to this one, or to nothing but the choice beside it.
    if (last && isBeside(last.target, target)) this.leaveEmptyHanded();
    else if (last && this.inVain[last.what] < TRIES) this.inVain[last.what] = 0;
    const { open } = this;
    const [sent, refusals] = [this.game.sent.length, this.refusals.length];
    const what = this.called(target);
    const power = App.player.totalCap;
    this.tap(target);
    this.followed = { what, target, open, refusals, sends: this.game.sent.length > sent, power };
  }

  /** Whether the tap on a dot has done anything. */
  private judge(): void {
    const tap = this.followed;
    if (!tap) return;
    const { what, target, open, refusals, sends, power } = tap;
    if (this.refusals.length > refusals) {
      this.blame(`The dot on ${what} leads to a refusal: ${this.refusals.at(-1)}`);
      this.followed = null;
    } else if (sends || App.player.totalCap > power) {
      this.inVain[what] = 0;
      this.followed = null;
    } else if (this.open === open && this.isStuckAt(target)) {
      this.countInVain(what);
      this.followed = null;
    }
  }

  /** Something that was chosen may keep its dot, and lead to a button with another one. */
  private isStuckAt(target: DisplayObject): boolean {
    const isLit = hasDot(target) && target.isVisible && !isChosen(target);
    const root = popup() ?? screen();
    return isLit && (!root || this.nextDot(root) === target);
  }

  /** The screen was opened for its dot, and nothing on it has one. */
  private leaveEmptyHanded(): void {
    const { followed: door } = this;
    this.followed = null;
    if (!door || !hasDot(door.target)) return;
    const root = popup() ?? screen();
    const marked = root ? dotted(root) : [];
    // A button beside the pages comes after all of them.
    const isOnFrame = (one: DisplayObject) => one instanceof Button && !(one instanceof ToggleButton);
    if (marked.some((one) => isOnFrame(one) && !this.hasGivenUp(one))) return;
    // A game that is played on the page itself speaks for the door.
    const isKnown = marked.some((one) => one === root || (one !== door.target && this.hasGivenUp(one)));
    this.countInVain(door.what, isKnown);
  }

  /** Once somebody has complained of what lies behind a door, the door is no news. */
  private countInVain(what: string, isKnown = false): void {
    this.inVain[what] = (this.inVain[what] ?? 0) + 1;
    if (this.inVain[what] >= TRIES && !isKnown) this.blame(`The dot on ${what} leads nowhere`);
  }

  protected hasGivenUp(target: DisplayObject): boolean {
    return (this.inVain[this.called(target)] ?? 0) >= TRIES;
  }

  /** Many pages share their kinds of rows and buttons. */
  protected called(target: DisplayObject): string {
    const name = nameOf(target);
    const page = this.open as Container | undefined;
    // Rows of a frame say something else on each of its pages.
    const isShared = !!page && (isWithin(target, page) || !(target instanceof Button));
    return !isShared || name.startsWith(page.constructor.name) ? name : `${name} on ${page.constructor.name}`;
  }

  // Hands

  private get open(): unknown {
    return popup() ?? (screen() as { currView?: unknown } | undefined)?.currView ?? screen();
  }

  protected answerIn(open: Container): DisplayObject | undefined {
    const parts = open as unknown as Record<string, Button | undefined>;
    return ANSWERS.map((name) => parts[name]).find((button) => button && this.reach(button));
  }

  private reach(target: DisplayObject): boolean {
    return canReach(this.game.stage, target);
  }

  protected tap(target: DisplayObject): void {
    this.diary.push(nameOf(target));
    this.game.stage.tap(target);
  }

  private blame(complaint: string): void {
    if (this.complaints.has(complaint)) return;
    this.complaints.add(complaint);
    this.diary.push(`!! ${complaint}`);
  }
}
