import { closeWhenOver } from '#activities/closeWhenOver';
import { keepNew } from '#core/ranks/askRank';
import { TabFrame } from '#widgets/base/TabFrame';
import { godkingRank } from './activity.ts';
import { GodKingRankMsgProxy } from './GodKingRankMsgProxy.ts';

/** The contest for the throne of the god-king. */
export class GodKingRankFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, godkingRank);
    keepNew(this, () => GodKingRankMsgProxy.checkGodKingRankMsg());
  }

  override initData(): void {
    super.initData();
    GodKingRankMsgProxy.checkGodKingRankMsg();
  }

  /** There is only one way to open it. */
  override preData(): void {}
}
