/*
 * Shows the second track of devils in the inherited view, with its own events, texts and request.
 * Everything drawn follows from the overridden members, and the activity's record decides whether
 * the devils are still there.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { devils } from './activity.ts';
import type { DevilTrack } from './DevilTrack.ts';
import { FuDevilMsgProxy } from './FuDevilMsgProxy.ts';
import { FuDevilView } from './FuDevilView.ts';

/** Devils that have broken out again, for as long as the activity runs. */
export class FuDevilViewNew extends FuDevilView {
  protected override readonly screen = UIConst.FU_DEVIL_NEW;
  /**
   * The state is computed from the activity's record, so its updates redraw the view.
   */
  protected override readonly events: readonly [string, ...string[]] = [
    GEvent.FUNNY_USER_UPDATE,
    GEvent.FUNNY_TEMP_UPDATE,
  ];
  protected override readonly clearedText = 'gold_mouse_11';
  protected override readonly chargeText = '430';

  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, devils);
  }

  protected override get track(): DevilTrack {
    return App.fuDevil.second;
  }

  protected override get isOver(): boolean {
    // A missing record counts as over, too.
    return !App.funny.fuDevilVo?.isExist;
  }

  protected override seal(chapter: number): void {
    FuDevilMsgProxy.fuDevilNewMopping(chapter);
  }
}
