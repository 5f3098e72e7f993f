/*
 * Tells the result of a fight in timed steps. All five parts start hidden; draw then reveals those
 * that suit the result, some at once and some through a timer bound to the popup. Disposing of the
 * popup tells the rest of the game with BATTLESHIP_END.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { later } from '#core/time/later';
import type { DisplayObject } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const FIRST = 500;
const SECOND = 1500;

/** How a fight of war ships has ended. */
export class BattleshipEndPopUi extends PopUI {
  declare groundImg: DisplayObject;
  declare descLab: DisplayObject;
  declare winImg1: DisplayObject;
  declare winImg2: DisplayObject;
  declare loseImg: DisplayObject;

  override initView(): void {
    for (const part of [this.groundImg, this.descLab, this.winImg1, this.winImg2, this.loseImg])
      part.visible = false;
  }

  protected override draw(win: number | boolean = 0): void {
    const show = (part: DisplayObject, after: number) =>
      later(this, after, () => {
        part.visible = true;
      });
    // Without an argument win is 0 and counts as lost: just the lose picture comes, and the ground
    // and the text stay hidden.
    if (!win) {
      show(this.loseImg, FIRST);
      return;
    }
    this.groundImg.visible = this.descLab.visible = true;
    show(this.winImg1, FIRST);
    show(this.winImg2, SECOND);
  }

  override dispose(): void {
    // Keeps a repeated call from dispatching BATTLESHIP_END again.
    if (this.disposed) return;
    super.dispose();
    DispatcherManager.dispatch(GEvent.BATTLESHIP_END);
  }
}
