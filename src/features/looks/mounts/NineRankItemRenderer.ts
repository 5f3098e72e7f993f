/*
 * Draws one row of a look's ranking and lets the player worship whoever holds that place. lookOf
 * turns the row's record into place, holder and score text for RankRow, and dataChanged then sets
 * the button from the same record. A tap goes on to worship, with the record that the row has at
 * that moment.
 */
import type { GreatLook } from '#core/growth/Look';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, registerPart } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';
import type { LookOwner } from '../core/greatState.ts';
import { canWorship, isOwn, worship } from './worship.ts';

/** A place behind the first in the ranking of a look; vacant while nobody holds it. */
export interface RankedOwner {
  place: number;
  rankVo?: LookOwner;
  look: GreatLook;
  part: number;
}

export class NineRankItemRenderer extends RankRow<RankedOwner> {
  declare worshipBtn: Button;

  override initEvent(): void {
    // Data is read at the tap, so one listener serves whatever record the row holds by then. A
    // vacant row does nothing.
    this.worshipBtn.addEventListener(Events.TOUCH_TAP, () => {
      const { rankVo, look, part = 0 } = this.data ?? {};
      if (rankVo && look) worship(this, look, part, rankVo);
    });
  }

  protected override lookOf({ place, rankVo }: RankedOwner): RankPlace {
    // Stays undefined for a vacant place, so that no score is read from nobody.
    const value = rankVo && Language.getString('rank30', NumberUtil.goodsCount(rankVo.score));
    return { place, player: rankVo, value };
  }

  override dataChanged(): void {
    super.dataChanged();
    // Data may come before the skin's parts are there, and the button can't be touched until then.
    if (!this.initFinish || !this.data) return;
    const { rankVo, look, part } = this.data;
    showPart(this.worshipBtn, !!rankVo && !isOwn(rankVo));
    // Set both ways: a row that showed 'later' for one holder loses it with the next.
    if (rankVo) this.worshipBtn.skinState = canWorship(look.master, part, rankVo) ? undefined : 'later';
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    NineRankItemRenderer: NineRankItemRenderer;
  }
}

registerPart('NineRankItemRenderer', NineRankItemRenderer);
