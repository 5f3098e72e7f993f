import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import type { BarView } from '#hud/base/BarView';
import type { BattleScene } from '#scene/BattleScene';

/**
 * While a story plays the bars are away and the fight waits, unless it is told in passing; afterwards both come back. A
 * story without a word ends before it has said that it begins, so every event asks whether one plays now.
 */
export class Hush {
  private taken: BarView[] = [];
  private held: BattleScene | null = null;
  /** The bars of the last map are still there. */
  private isSwitching = false;

  constructor() {
    DispatcherManager.addListener(GEvent.UI_OUT, this.arrange, this);
    DispatcherManager.addListener(GEvent.UI_ENTER, this.arrange, this);
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.__sceneSwitchHandler, this);
  }

  /** Another map shows the bars of its own, as soon as it has said that it is there. */
  private __sceneSwitchHandler(): void {
    this.taken = [];
    this.held = null;
    this.isSwitching = true;
    App.enterFrame.addDelay(this);
  }

  $delayExecute(): void {
    this.isSwitching = false;
    this.arrange();
  }

  private arrange(): void {
    const isPlaying = !!App.story.storyInfo.currNameId;
    // Cards that propose something wait, too.
    App.layer.toolsLayer.visible = !isPlaying;
    App.announcements.isTold = isPlaying;
    if (this.isSwitching) return;
    if (isPlaying) this.begin();
    else this.end();
  }

  private begin(): void {
    const bars = Object.values(contributedTable('bars')).map(instanceOf);
    for (const bar of bars) {
      if (!bar.parent) continue;
      bar.hide();
      this.taken.push(bar);
    }
    const { scene } = App.scene;
    // Somebody else may have stopped it, and will let it go on.
    if (!scene || scene.pause || App.story.storyInfo.isPassing) return;
    scene.pause = true;
    this.held = scene;
  }

  private end(): void {
    for (const bar of this.taken.splice(0)) bar.show();
    if (this.held) this.held.pause = false;
    this.held = null;
  }
}
