import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { EntryBtn } from '#hud/base/EntryBtn';

/** The way to the race for treasure. Its dot depends on the player's place there. */
export class TopToolsTreasureHeavenBtn extends EntryBtn {
  override initData(): void {
    super.initData();
    RankMsgProxy.sendTreasureHeavenRank();
  }
}
