/*
 * Shows the challenges left, the time until the rat comes or goes, and the ranking. Counts and
 * days are read from App.goldRat and drawn again on its update event, while the heartbeat renews
 * the time and swaps the two buttons. The ranking comes on its own way through askGeneralRank. A
 * tap on the attack button ends in a hint, in the question whether to buy a challenge, or in the
 * burrow.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { askGeneralRank } from '#core/ranks/askRank';
import type { GeneralRank } from '#core/ranks/records';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type Label, type List } from '#engine';
import { prepareBy } from '#hud/base/growing';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { hasReward } from './damageRewards.ts';
import type { RatPlace } from './GoldRatRankItem.ts';
import { GoldRatRewardPopUi } from './GoldRatRewardPopUi.ts';
import { RAT_LASTS, RAT_PLACES, RAT_RANK } from './scene.ts';

/** The burrow of the gold rat, whose days come and go: challenges, damage rewards, and who has driven it how far. */
export class GoldRatFrame extends BaseUI {
  declare countLab: Label;
  declare addBtn: Button;
  declare rewardBtn: Button;
  declare rankList: List;
  declare myRankLab: Label;
  declare atkBtn: Button;
  declare prepareBtn: Button;
  private readonly rows = new ArrayCollection<RatPlace>();

  override initView(): void {
    this.atkBtn.label = Language.getString('37');
    this.rankList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.onTap(this.atkBtn, this.challenge);
    prepareBy(this.prepareBtn);
    this.onTap(this.addBtn, () => App.goldRat.challengeHandler());
    this.onTap(this.rewardBtn, () => App.ui.popup(null, GoldRatRewardPopUi));
    this.listen(GEvent.GOLD_RAT_UPDATE, this.updateView);
    this.listen(KsEvent.HEARTBEAT, this.showTime);
    const events = [GEvent.GOLD_RAT_UPDATE];
    dots(
      this,
      { on: this.rewardBtn, rule: hasReward, events },
      { on: this.atkBtn, rule: () => App.goldRat.checkOpen() && App.goldRat.count > 0, events },
    );
  }

  /**
   * The list has RAT_PLACES rows whatever the answer holds: missing places get an empty object,
   * and without a ranking all of them are vacant. A myrank of 0 gives the text of public042.
   */
  override initData(): void {
    const redraw = (rank: GeneralRank | null) => {
      const places = (rank?.rank ?? []) as RatPlace[];
      this.rows.replaceAll(Array.from({ length: RAT_PLACES }, (_, index) => places[index] ?? {}));
      this.myRankLab.text = Language.getString('rank0', rank?.myrank || Language.getString('public042'));
    };
    // Whoever comes back from a fight wants to see what it was worth.
    askGeneralRank(this, RAT_RANK, redraw, { age: 1000 * RAT_LASTS });
    // Does not wait for the ranking, since counts and time do not depend on it.
    this.updateView();
  }

  private updateView(): void {
    const { count, limits } = App.goldRat;
    const colour = count > 0 ? Color.B_S : Color.C_S;
    this.countLab.textFlow = Language.getFlow('martialart27', colour, count, limits.daily);
    this.showTime();
  }

  /**
   * Runs with each heartbeat, so the buttons change over at the start and the end even if no
   * message comes.
   */
  private showTime(): void {
    const [start, end] = App.goldRat.getCurrTime();
    const now = App.clock.serverSecond;
    const isOpen = App.goldRat.checkOpen();
    showPart(this.atkBtn, isOpen);
    showPart(this.prepareBtn, !isOpen);
    // While it is open this counts to the end, otherwise to the start: with the end at 5000 and
    // now at 4400, 600 seconds are left. Once the last start is past and the rat is gone, the
    // value is negative and the text rat_away takes its place; 0 still shows as a time.
    const left = (isOpen ? end : start) - now;
    const time = Language.getString(isOpen ? 'goldRat13' : 'goldRat12', DateUtil.formatDateBySec4_3(left));
    // After the last of its days nobody knows yet when it comes back.
    setScene(this, { value: left >= 0 ? time : Language.getString('rat_away') });
  }

  private challenge(): void {
    // The days are checked first, so this button offers no purchase while the rat is away. With
    // the count used up it leads to the purchase and not into the burrow.
    if (!App.goldRat.checkOpen()) msgTip(Language.getString('rat_away'));
    else if (App.goldRat.count <= 0) App.goldRat.challengeHandler();
    else App.goldRat.gotoMap();
  }
}
