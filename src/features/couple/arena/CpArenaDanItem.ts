/*
 * Turns a dan into a goal that its row can show and claim. Progress and claims come from the
 * arena's info, so the row is drawn anew whenever that info changes.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { CpArenaMsgProxy } from './CpArenaMsgProxy.ts';
import type { CpArenaDanVo } from './records.ts';
import { Op } from './rules.ts';

/** A dan and its reward. They are claimed one after the other. */
export class CpArenaDanItem extends ClaimRow<CpArenaDanVo> {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.CP_ARENA_INFO_UPDATE, this.dataChanged);
  }

  protected override get goal(): Goal | undefined {
    if (!this.data) return undefined;
    const { index, score, name, reward } = this.data;
    // s counts from 1, index from 0. With s = 3 rows 0 and 1 are claimed, and row 2 joins them
    // once a is set. Progress stops at the target: 130 points for a score of 100 show as 100.
    const { mypoint, s, a } = App.cpArena.info;
    return {
      title: Language.getString('CpArena17', name),
      progress: Math.min(mypoint, score),
      target: score,
      claimed: index + 1 < s || (index + 1 === s && !!a),
      goods: reward,
      claim: () => {
        // The request names no dan, so it fits just the one row that canUpgrade lets through.
        const sent = sendOnce(
          this,
          () => CpArenaMsgProxy.sendCpArenaOp(Op.CLAIM),
          [GEvent.CP_ARENA_INFO_UPDATE, GEvent.CP_ARENA_CODE_UPDATE],
          { isQuick: true },
        );
        if (sent) msgTip(Language.getString('xiwu08'));
      },
    };
  }

  override get canUpgrade(): boolean {
    const { s, a } = App.cpArena.info;
    return this.data?.index === s - 1 && !a;
  }
}
