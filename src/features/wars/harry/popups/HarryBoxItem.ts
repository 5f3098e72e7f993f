/*
 * Turns a score and its bit index into the goal that a claim row shows. Progress and the claimed
 * mark are read from App.harry each time the goal is asked for, so the row keeps no copy of them.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { hasBit } from '#core/hasBit';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { HarryMsgProxy } from '../HarryMsgProxy.ts';
import { HARRY_PREVIEW } from '../rules.ts';

export interface ScoreBox {
  /** Its bit among the claimed ones. */
  index: number;
  score: number;
}

/** A box that a score brings, once in each war. */
export class HarryBoxItem extends ClaimRow<ScoreBox> {
  override initEvent(): void {
    super.initEvent();
    this.listen([GEvent.HARRY_SCORE_UPDATE, GEvent.HARRY_BOX_RES], this.dataChanged);
  }

  protected override get goal(): Goal | undefined {
    if (!this.data) return undefined;
    const { index, score } = this.data;
    const { harryScoreVo, harryBoxRes } = App.harry;
    return {
      title: Language.getString('harry7', score),
      progress: harryScoreVo.tsc ?? 0,
      target: score,
      claimed: hasBit(harryBoxRes, index),
      goods: TemplateManager.getPreviewGInfo(HARRY_PREVIEW, score),
      // Sends the score, not the index: claimBox looks up the bit in the same list of scores, and
      // ignores a score that isn't there.
      claim: () =>
        sendOnce(this, () => HarryMsgProxy.getScoreBox(score), GEvent.HARRY_BOX_RES, { isQuick: true }),
    };
  }
}
