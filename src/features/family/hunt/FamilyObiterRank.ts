/*
 * Shows the week's ranking of families, the reader's own place and score, and the time that is
 * left. Opening it sends a question through RankMsgProxy; the answer is read from
 * App.familyHunter.rankData when FAMILY_HUNTER_RANK is heard. The heartbeat moves just the clock
 * and leaves the rows alone.
 */
import { App } from '#core/App';
import { keepNew } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { RankType } from '#core/tables/RankType';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { HuntPlace } from './FamilyObiterManager.ts';
import { HUNT_PLACES } from './scene.ts';

/**
 * In seconds, like the time left in showTime.
 */
const WEEK = 604_800;
const NOTHING = '--';

/** The families by what they have hunted this week. */
export class FamilyObiterRank extends PopUI {
  declare titleLab: Label;
  declare rankList: List;
  declare myRankLab: Label;
  declare myScoreLab: Label;
  declare timeLab: Label;
  private readonly rows = new ArrayCollection<Partial<HuntPlace>>();

  override initView(): void {
    this.titleLab.text = Language.getString('fm_19');
    this.rankList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.listen(GEvent.FAMILY_HUNTER_RANK, this.updateView);
    this.listen(KsEvent.HEARTBEAT, this.showTime);
    keepNew(this, this.ask);
  }

  override initData(): void {
    this.ask();
  }

  private readonly ask = (): void => RankMsgProxy.getRankList(RankType.FAMILY_HUNT);

  private updateView(): void {
    const { myRank, myScore, rank = [] } = App.familyHunter.rankData;
    // A rank or score of 0 is treated like a missing one and shown as NOTHING. The rank also picks
    // the sentence for the score, so a score of 5 without a rank is reported as not ranked.
    this.myRankLab.text = Language.getString('rank0', myRank || NOTHING);
    this.myScoreLab.text = Language.getString(myRank ? 'fm_20' : 'fm_28', myScore || NOTHING);
    // The list has HUNT_PLACES rows whatever the answer holds: places without a family get an
    // empty object, which the row draws as vacant.
    this.rows.replaceAll(Array.from({ length: HUNT_PLACES }, (_, index) => rank[index] ?? {}));
    this.showTime();
  }

  private showTime(): void {
    const { rtime } = App.familyHunter.rankData;
    // Until the first answer there is no rtime, and the label is left as it is.
    if (!rtime) return;
    const left = Math.max(0, Math.floor(rtime / 1000) - App.clock.serverSecond);
    // An end more than a week away is shown one week shorter: 700,000 seconds become 95,200.
    // Exactly one week stays as it is.
    const shown = left > WEEK ? left - WEEK : left;
    this.timeLab.textFlow = Language.getFlow('public050', DateUtil.formatDateBySec4_3(shown));
  }
}
