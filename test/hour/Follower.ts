import { App } from '#core/App';
import type { DisplayObject, Stage } from '#engine';
import { TaskBar } from '#hud/task/TaskBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import type { TestGame } from '../startGame.ts';
import { askedFor, canReach, nameOf, popup, screen } from './eyes.ts';
import { HOME } from './Newcomer.ts';

/** So many seconds he looks on, at the map or at a page, before he presses a card, or leaves. */
const WAITS = 15;

/** Somebody who presses nothing but what the hand shows, and the cards of his tasks while there is none. */
export class Follower {
  /** All taps, for whoever asks why he stands still. */
  readonly diary: string[] = [];
  private idle = 0;
  /** How often he has pressed a card: they take turns. */
  private cards = 0;

  constructor(private readonly game: TestGame) {}

  /** Plays for some seconds. */
  async play(seconds: number): Promise<void> {
    const { stage } = this.game;
    for (let second = 0; second < seconds; second++) {
      await this.game.advance(1000);
      stage.layoutNow();
      const shown = askedFor(stage);
      const target = shown && canReach(stage, shown) ? shown : ++this.idle >= WAITS && this.wayOn(stage);
      if (target) this.tap(target);
    }
  }

  private wayOn(stage: Stage): DisplayObject | undefined {
    const open = popup() ?? screen();
    if (open) return (open as { closeBtn?: DisplayObject }).closeBtn ?? open;
    if (!HOME.includes(App.scene.sceneType)) return;
    const cards = [TurnUpToolsBar.instance.backGroup, TaskBar.instance.backGroup];
    if (this.cards++ % 2) cards.reverse();
    return cards.find((card) => card?.stage && canReach(stage, card));
  }

  private tap(target: DisplayObject): void {
    this.idle = 0;
    this.diary.push(nameOf(target));
    this.game.stage.tap(target);
  }
}
