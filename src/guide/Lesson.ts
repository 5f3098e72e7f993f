import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { standing } from '#core/gates/standing';
import { Language } from '#core/text/Language';
import type { PlainText } from '#core/text/TextTable';
import { later } from '#core/time/later';
import { type Container, type DisplayObject, ToggleButton, Tween } from '#engine';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { MainToolBar } from '#hud/main/MainToolBar';
import { TaskBar } from '#hud/task/TaskBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { TopToolsBar } from '#hud/top/TopToolsBar';
import { SceneType } from '#scene/SceneType';
import { TabFrame } from '#widgets/base/TabFrame';
import { type ArrowDirection, NoviceArrowData } from './arrow/NoviceArrowData.ts';
import { NoviceArrowManager } from './arrow/NoviceArrowManager.ts';
import { NoviceNodeBase } from './NoviceNodeBase.ts';

/** How an arrow looks, and what follows a tap on its target. */
export interface Arrow {
  text?: PlainText;
  /** A text that is made up already. */
  words?: string;
  /** Darkens the rest of the screen. */
  masked?: boolean;
  direction?: ArrowDirection;
  /** What the arrow lies on: the topmost layer, unless said otherwise. */
  on?: Container;
  x?: number;
  y?: number;
  /** Something beside the target that the words leave free. */
  keepsFree?: () => DisplayObject;
  /** The hand comes from the right, where it would else lie on what stands at the left. */
  fromRight?: boolean;
  /**
   * Seconds until the lesson ends, and comes back in its time; else 10. In the first chapters the hand stays. Nobody
   * decides for the player.
   */
  wait?: number;
  /** Stays where the target was. */
  fixed?: boolean;
  /** Comes before the target's own action: the lesson's end, whatever a function does, or nothing but waiting. */
  tap?: 'end' | 'wait' | (() => void);
  /** Without a target the last arrow stays, unless the lesson ends or waits for the time to be up. */
  missing?: 'end' | 'timeout';
}

/** The way in. */
export interface Entry extends Arrow {
  at: () => DisplayObject | null | undefined;
  /** Whether the way in is shown now. */
  when?: () => boolean;
}

/**
 * What a report brings: an arrow at the first thing reported; the lesson's end, or a hidden arrow, once the lesson has
 * begun; or whatever a function does with the things reported.
 */
export type Step = Arrow | 'end' | 'hide' | ((...targets: never[]) => void);

export type Steps = Partial<Record<number, Step>>;

/** So far there is one way only, and whoever reads slowly finds it still shown. */
const FIRST_CHAPTERS = 3;
const SCREEN_CLOSES = 50;
const TOP_BAR_SLIDES = 400;
/** Above the cards of the map the life of the foe begins here in the column. */
const BESIDE_LIFE = 286;

/**
 * A lesson as a table: the way in, and what follows each report of its screens.
 *
 *     export class NoviceExpUse extends Lesson {
 *       protected override report = GuideConst.EXP_USE;
 *       protected override entry: Entry = { at: () => MainToolBar.instance.bagBtn, text: 'guid23' };
 *       protected override steps: Steps = { [STEP_1]: { tap: 'end' }, [STEP_2]: 'end' };
 *     }
 */
export class Lesson extends NoviceNodeBase {
  /** The reports it takes. */
  protected report = '';
  /** Whether screens that ask hear that their lesson runs. */
  protected answers = false;
  /** What its arrows have in common. */
  protected look: Arrow = {};
  protected entry?: Entry;
  protected steps: Steps = {};

  override next(): void {
    if (this.entry && (this.entry.when?.() ?? true)) this.point(this.entry.at(), this.entry);
  }

  override execute(type: string, step?: unknown, ...targets: unknown[]): boolean | null {
    if (type !== this.report) return null;
    this.take(this.steps[Number(step)], targets);
    return this.answers || null;
  }

  private take(step: Step | undefined, targets: unknown[]): void {
    if (typeof step === 'function') (step as (...targets: unknown[]) => void)(...targets);
    else if (typeof step === 'object') this.point(targets[0] as DisplayObject | undefined, step);
    else if (!this._isStart) return;
    else if (step === 'end') this.dispose();
    else if (step === 'hide') this.visibleArrowView(false);
  }

  /** Shows the arrow at the target, in place of the last one. */
  protected point(target: DisplayObject | null | undefined, arrow: Arrow = {}): void {
    this.show(target, { ...this.look, ...arrow });
  }

  private show(target: DisplayObject | null | undefined, arrow: Arrow): void {
    if (this._isDie) return;
    if (!target && arrow.missing === 'end') this.dispose();
    if (!target && arrow.missing !== 'timeout') return;
    const { text, masked, tap, on = App.layer.stageTopLayer } = arrow;
    // A frame that just opens shows its first tab by itself.
    this.later(SCREEN_CLOSES, () => reveal(target));
    const data = Object.assign(GObj.create(NoviceArrowData), {
      followTarget: target,
      spot: spotOf(target),
      keepsFree: arrow.keepsFree?.() ?? rowAbove(target),
      endsAt: isOnCards(target) ? BESIDE_LIFE : Number.POSITIVE_INFINITY,
      fromRight: !!arrow.fromRight,
      parentC: on,
      txt: arrow.words ?? (text ? Language.getString(text) : null),
      arrowDirection: arrow.direction ?? 'down',
      offsetX: arrow.x ?? 0,
      offsetY: arrow.y ?? 0,
      waitTime: arrow.wait ?? 10,
      // The first run is a story: it goes on for whoever only looks.
      autoClick: App.scene.sceneType === SceneType.FIRST_RUN,
      stays: standing.chapter() <= FIRST_CHAPTERS,
      loopFollow: !arrow.fixed,
    });
    if (tap === 'end') data.setCallBack(this.dispose, this);
    else if (typeof tap === 'function') data.setCallBack(tap, this);
    NoviceArrowManager.instance.showArrowView(data, masked && !App.guide.isRepeating);
  }

  /** Waits, and does nothing if the lesson has ended by then. */
  protected later(ms: number, call: () => void): void {
    later(this, ms, call);
  }

  /**
   * Points at the close button of a screen, once whatever covers it has closed. Without one the lesson ends. Whoever is
   * still reading there closes it himself.
   */
  protected closeHop(frame: string, arrow: Arrow = {}, ms = SCREEN_CLOSES): void {
    this.later(ms, () => {
      const screen = App.ui.getUIById(frame) as { closeBtn?: DisplayObject } | undefined;
      const look: Arrow = { masked: true, direction: '', tap: 'end', missing: 'end' };
      this.show(screen?.closeBtn, { ...look, ...arrow });
    });
  }

  /** After the last screen: points at the finished realm task, whose reward waits. */
  protected taskHop(ms = SCREEN_CLOSES): void {
    if (!this._isStart) return;
    this.later(ms, () => {
      const panel = TurnUpToolsBar.instance;
      const target = panel.currTurnVo?.taskOver ? panel : null;
      this.show(target, { on: panel.parent ?? undefined, text: 'guid30', tap: 'end', missing: 'end' });
    });
  }

  /** Brings the top bar out, if need be, before an arrow points at one of its buttons. */
  protected revealTopBar(point: () => void): void {
    const bar = TopToolsBar.instance;
    const arrive = () => {
      Tween.removeTweens(this);
      point();
    };
    if (bar.displayState) arrive();
    else {
      bar.displayState = true;
      Tween.get(this).wait(TOP_BAR_SLIDES).call(arrive);
    }
  }

  override dispose(): void {
    Tween.removeTweens(this);
    super.dispose();
  }
}

/** A tab may stand in a line that isn't in sight. */
function reveal(target: DisplayObject | null | undefined): void {
  if (!(target instanceof ToggleButton)) return;
  for (let at: DisplayObject | null = target.parent; at; at = at.parent)
    if (at instanceof TabFrame) at.revealButton(target);
}

/** Words above the dock would lie on the skills and signs of the row there. */
function rowAbove(target: DisplayObject | null | undefined): DisplayObject | null {
  return MainToolBar.instance.contains(target) ? BottomToolsBar.instance.switchBtn : null;
}

const isOnCards = (target: DisplayObject | null | undefined) =>
  TaskBar.instance.contains(target) || TurnUpToolsBar.instance.contains(target);

/** Tasks say at their edge what a tap does; a hand in the middle would hide what is to be done. */
function spotOf(target: DisplayObject | null | undefined): DisplayObject | null {
  const panel = TurnUpToolsBar.instance;
  const { backGroup, wayGroup } = TaskBar.instance;
  if (target && target === backGroup && wayGroup.visible) return wayGroup;
  return target && (target === panel || target === panel.backGroup) ? panel.descTxt : null;
}
