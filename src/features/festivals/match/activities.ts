import type { Activity } from '#activities/Activity';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { type RewardSteps, rewardSteps } from '#core/growth/rewardSteps';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';

/** The stages of the score, and which rewards were taken. */
export function stagesOf({ score = 0, award = 0 }: { score?: number; award?: number }): RewardSteps {
  return rewardSteps(
    parseNotation(TemplateManager.getConfigValue(ConfigConst.ELI_STAGE_SCORE), 'numbers'),
    score,
    award,
  );
}

/** A garden in which things that lie side by side want to be together. */
export const secretGarden: Activity = {
  type: 31421,
  dot: (record) => {
    const { eliminateInfo: info } = App.common;
    return (record.isProcessing && (info.moves ?? 0) > 0) || stagesOf(info).claimable.length > 0;
  },
  settleOn: [GEvent.ELIMINATE_INFO],
};
