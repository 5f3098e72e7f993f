import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { Button, type Component, type Container, type DisplayObject } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { TaskBar } from '#hud/task/TaskBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import type { TestGame } from '../startGame.ts';

/** A finger needs a moment from one thing to the next. */
const THOUGHT = 1000;
/** So often a newcomer tries a button that keeps its dot, before asking what is wrong with it. */
const TRIES = 6;

/**
 * Somebody who knows nothing of the game: follows the pointer, answers questions with yes, and taps what a red dot lies
 * on. Everything else is left to the character.
 */
export class Newcomer {
  /** What was tapped last, and how often in a row it has kept its dot. */
  private tried = { name: '', times: 0 };
  /** Dots that led nowhere. */
  readonly complaints: string[] = [];
  lastTap = '';

  constructor(private readonly game: TestGame) {}

  /** Plays for some seconds. */
  async play(seconds: number): Promise<void> {
    for (let second = 0; second < seconds; second++) {
      await this.game.advance(THOUGHT);
      const next =
        this.pointed() ??
        this.question() ??
        this.dotted() ??
        this.wayBack() ??
        this.reward() ??
        this.automatic();
      if (next) this.tap(next);
    }
  }

  private tap(target: DisplayObject): void {
    this.lastTap = nameOf(target);
    this.game.stage.layoutNow();
    if (this.canReach(target)) this.game.stage.tap(target);
  }

  private canReach(target: DisplayObject): boolean {
    if (!target.stage || !target.isVisible) return false;
    const { x, y } = target.localToGlobal(target.width / 2, target.height / 2);
    for (let under = this.game.stage.hitTest(x, y); under; under = under.parent)
      if (under === target) return true;
    return false;
  }

  private pointed(): DisplayObject | undefined {
    const { arrowView } = NoviceArrowManager.instance;
    const target = arrowView?.stage && arrowView.isVisible ? arrowView.target : null;
    return target && this.canReach(target) ? target : undefined;
  }

  /** A dialog, or any other popup with something to confirm. */
  private question(): DisplayObject | undefined {
    const top = App.layer.topLayer.children.at(-1) as
      | { yesBtn?: Button; sureBtn?: Button; closeBtn?: Button }
      | undefined;
    return [top?.yesBtn, top?.sureBtn, top?.closeBtn].find((button) => button && this.canReach(button));
  }

  private dotted(): DisplayObject | undefined {
    const root: Container = (App.ui.getExistUIFrame() as Component | undefined) ?? App.layer.uiLayer;
    const found = buttonsOf(root).find(
      (button) =>
        button.icon === StaticData.RED_POINT_PNG &&
        button.enabled &&
        this.canReach(button) &&
        !this.hasGivenUp(button),
    );
    if (found) this.count(nameOf(found));
    return found;
  }

  private count(name: string): void {
    this.tried = name === this.tried.name ? { name, times: this.tried.times + 1 } : { name, times: 1 };
    if (this.tried.times === TRIES) this.complaints.push(name);
  }

  private hasGivenUp(button: Button): boolean {
    return this.complaints.includes(nameOf(button));
  }

  private wayBack(): DisplayObject | undefined {
    const frame = App.ui.getExistUIFrame() as { closeBtn?: Button } | undefined;
    return frame?.closeBtn;
  }

  private reward(): DisplayObject | undefined {
    const panel = TurnUpToolsBar.instance;
    return panel.currTurnVo?.taskOver && panel.stage ? panel.backGroup : undefined;
  }

  private automatic(): DisplayObject | undefined {
    const { autoTaskBtn, autoTaskSelected, stage } = TaskBar.instance;
    return stage && autoTaskBtn?.isVisible && !autoTaskSelected ? autoTaskBtn : undefined;
  }
}

function buttonsOf(object: DisplayObject): Button[] {
  if (!object.visible) return [];
  const children = (object as Container).children ?? [];
  const inside = children.flatMap(buttonsOf);
  return object instanceof Button ? [object, ...inside] : inside;
}

/** As people would call it: the screen, and the part of it. */
function nameOf(object: DisplayObject): string {
  for (let owner = object.parent; owner; owner = owner.parent) {
    const field = Object.entries(owner).find(([, value]) => value === object)?.[0];
    if (field) return `${owner.constructor.name}.${field}`;
  }
  return object.constructor.name;
}
