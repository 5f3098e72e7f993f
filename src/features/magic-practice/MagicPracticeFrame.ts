import { askRank } from '#core/ranks/askRank';
import { TabFrame } from '#widgets/base/TabFrame';
import { branchStages } from './MagicPracticeManager.ts';
import { rankKey } from './rules.ts';

/** The practice of magic, and who has come furthest in it. */
export class MagicPracticeFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    // The dot of the ranking needs to know whom there is to worship.
    for (const stage of branchStages()) askRank(this, rankKey(stage), () => {});
  }
}
