import { ActivityFrame } from '#activities/ActivityFrame';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { inTime } from '#core/time/inTime';
import type { Tab } from '#widgets/base/tabs';
import { shownOf, warScores } from './activities.ts';

/** The war order of one growth system: its levels, packs for it, and rewards for its points. */
export class AdvanceFrame extends ActivityFrame {
  private type = 0;
  private hasAsked = false;

  override preData(type: number): void {
    this.type = type;
    if (!this.initFinish) return;
    this.readTabs();
    this.initData();
  }

  override initEvent(): void {
    super.initEvent();
    // The packs go by an hour of their own.
    inTime(this, () => this.readTabs())();
  }

  protected override get shown(): FunnyVo[] {
    // Who names none sees the first that runs.
    return shownOf(this.type || Number(Object.keys(App.funny.advanceDict)[0]));
  }

  protected override tabShown(tab: Tab): void {
    super.tabShown(tab);
    if (this.hasAsked || this.recordOf(tab)?.type !== warScores.type) return;
    this.hasAsked = true;
    CommonMsgProxy.getUiData('all_warorder_data');
  }
}
