/*
 * Draws head and frame from App.playerVo, once at the start and again on each of the three events
 * it listens to.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { HeadCell } from '#widgets/base/HeadCell';

/** The player's own head, as others see it. It follows every change. */
export class PlayerHead extends HeadCell {
  override initView(): void {
    this.update();
  }

  override initEvent(): void {
    this.listen([GEvent.INIT_PLAYER_INFO, GEvent.UPDATEHEAD_INFO, GEvent.PLAYER_MODEL_CHANGE], this.update);
  }

  private update(): void {
    const { head, frame, currentHead, currentFrame, sex } = App.playerVo;
    // An id of 0 or none falls back to 1 before the lookup, so currentHead 0 shows head 1 with the
    // entry head[1].
    const [worn, framed] = [currentHead || 1, currentFrame || 1];
    this.setData(worn, head[worn], framed, frame[framed], sex);
  }
}
