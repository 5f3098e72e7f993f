/*
 * Shows what the war pays. One view handles the day's reward: its button sends the claim, and the
 * events redraw button and mark from App.harry. The other asks for the ranking of fighters and
 * fills its list and the player's own labels from the answer. Each of its rows can open a preview
 * of the goods for its place.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { askRank } from '#core/ranks/askRank';
import type { RankVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { showPart } from '#widgets/dialogs/showPart';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';
import { HarryMsgProxy } from '../HarryMsgProxy.ts';
import { DayReward, HARRY_PREVIEW, placePreview } from '../rules.ts';
import { sectName } from '../sects.ts';

/** What the war brings: to a sect, for a day, and to the best fighters. */
export class HarryJoinFrame extends PopUI {}

/** What a sect wins or loses, and the reward for whoever has taken part today. */
export class HarryJoinMartialArtView extends BaseUI {
  declare getBtn: Button;
  declare gotImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, () =>
      sendOnce(this, HarryMsgProxy.getDay, GEvent.HARRY_BOX_RES),
    );
    // Claiming a score's box also waits for HARRY_BOX_RES, so the event alone doesn't prove that
    // the day's reward was claimed. The redraw reads dbval instead.
    this.listen([GEvent.HARRY_INFO_UPDATE, GEvent.HARRY_BOX_RES], this.initData);
  }

  override initData(): void {
    // An absent state counts as waiting and shows the button. NONE hides both the button and the
    // mark.
    const { dbval = DayReward.WAITS } = App.harry.harryVo;
    showPart(this.getBtn, dbval === DayReward.WAITS);
    showDot(this.getBtn, dbval === DayReward.WAITS);
    showPart(this.gotImg, dbval === DayReward.CLAIMED);
  }
}

/** Somebody who has fought. */
export interface HarryPlace extends RankVO {
  fid?: number;
  /** His sect has won. */
  p1?: number;
}

const NOBODY = '10+';

/** The best fighters of the last war, with a box for each. */
export class HarryJoinOneView extends BaseUI {
  declare rankList: List;
  declare myScoreLab: Label;
  declare myRankLab: Label;
  private readonly places = new ArrayCollection<HarryPlace>();

  override initView(): void {
    this.rankList.dataProvider = this.places;
  }

  override initData(): void {
    askRank(
      this,
      RankType.harry_uscore,
      (rank) => {
        // A missing answer empties the list.
        this.places.replaceAll(rank?.list ?? []);
        this.myScoreLab.text = Language.getString('martialart100', rank?.score ?? 0);
        // An order of 0 reads as 10+ too, which ?? would let through as 0.
        this.myRankLab.text = Language.getString('rank0', rank?.order || NOBODY);
      },
      { age: 0 },
    );
  }
}

export class HarryJoinOneItem extends RankRow<HarryPlace> {
  protected override readonly nameRoom = 200;

  protected override lookOf({ rank, fid, score, ...player }: HarryPlace): RankPlace {
    // Place 2 opens preview 12; place 4 and all later ones open 14.
    const box = () => new BoxFrame('BoxFrame').show(HARRY_PREVIEW, 1, 1, placePreview(rank));
    return { place: rank, player, value: `${sectName(fid)}  ${score}`, box };
  }
}
