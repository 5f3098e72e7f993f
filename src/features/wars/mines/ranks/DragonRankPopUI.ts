/*
 * Switches one list between the score targets of the day and two weekly rankings. A change of tab
 * runs choose, which empties the list, sets the renderer for the new kind of row, asks the server
 * for fresh data and draws what is already known. Later events redraw the ranking or the red dot,
 * and the heartbeat keeps the line about the opening hours current. selectIndex is the state they
 * share: it decides which ranking, if any, is meant.
 */
import { App } from '#core/App';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { RankType } from '#core/tables/RankType';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type Scroller,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import type { MineReward } from '../floors/MineReward.ts';
import { AskOp } from '../protocol.ts';
import { scoreTargets } from '../rules.ts';
import { DragonRankItem, type MineRank } from './DragonRankItem.ts';
import { DragonScoreItem } from './DragonScoreItem.ts';

const { CROSS_DRGRON_WEEK: WEEK, CROSS_DRGRON_FAMILLY: FAMILIES } = RankType;

/** The rankings of the pages; the first one has none. */
const PAGES = [undefined, WEEK, FAMILIES] as const;

/** What the own place and score are called. */
const OWN = {
  [WEEK]: ['dragoncraft_<CROSS_DRGRON_WEEK>', 'dragoncraftp_<CROSS_DRGRON_WEEK>'],
  [FAMILIES]: ['dragoncraft_<CROSS_DRGRON_FAMILLY>', 'dragoncraftp_<CROSS_DRGRON_FAMILLY>'],
} as const;

/** What the score of a day brings, and who has dug most in a week. */
export class DragonRankPopUI extends PopUI {
  declare scoreBtn: ToggleButton;
  declare pzRankBtn: ToggleButton;
  declare fRankBtn: ToggleButton;
  declare itemScroller: Scroller;
  declare itemList: List;
  declare condLabel: Label;
  declare timeLabel: Label;
  declare rankGroup: DisplayObject;
  declare rewardIcon: MineReward;
  declare myRankLab: Label;
  declare myScoreLab: Label;
  /**
   * The page to start with, read by initData; from then on choose keeps it in step with the tabs.
   */
  selectIndex = 0;
  private readonly tabs = new ToggleButtonGroup();
  /**
   * Holds plain scores on the first page and places of a ranking on the others, never both at
   * once.
   */
  private readonly rows = new ArrayCollection<number | MineRank>();

  override initView(): void {
    for (const button of [this.scoreBtn, this.pzRankBtn, this.fRankBtn]) this.tabs.addToggleButton(button);
    this.itemList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.tabs.addEventListener(Events.CHANGE, this.choose, this);
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
    this.listen([GEvent.DRAGON_CRAFT_SCORE_EVENT, GEvent.DRAGON_CRAFT_MINE_INFO], this.updateDot);
    this.listen(GEvent.GENERAL_RANK_UPDATE, this.drawRanking);
  }

  override initData(): void {
    this.tabs.selectedIndex = this.selectIndex;
    this.updateTime();
    this.updateDot();
  }

  private get rankType(): typeof WEEK | typeof FAMILIES | undefined {
    return PAGES[this.selectIndex];
  }

  private choose(): void {
    // A negative index, with no tab chosen, counts as the first page.
    this.selectIndex = Math.max(this.tabs.selectedIndex, 0);
    const { rankType } = this;
    // Has to come before the change of renderer, or the new one could be given rows of the other
    // kind: a number where it expects a place, or the reverse.
    this.rows.replaceAll([]);
    this.itemList.itemRenderer = rankType ? DragonRankItem : DragonScoreItem;
    this.itemScroller.scrollV = 0;
    showPart(this.rankGroup, !!rankType);
    if (rankType) {
      RankMsgProxy.sendGeneralRank(rankType);
      this.drawRanking();
      return;
    }
    DragonMsgProxy.getDragonInfo(AskOp.OWN);
    this.condLabel.text = Language.getString('dragoncraft81');
    this.rows.replaceAll([...scoreTargets()]);
  }

  /**
   * Runs from choose with the ranking known so far, and again on GENERAL_RANK_UPDATE. On the score
   * page rankType is undefined and the method returns, so a late answer can't replace the score
   * targets.
   */
  private drawRanking(): void {
    const { rankType } = this;
    if (!this.initFinish || !rankType) return;
    const { count, cond } = App.dragon.getValueFromType(rankType);
    const { myrank = 0, myscore = 0, rank = [] } = App.rank.getGeneralRankByType(rankType) ?? {};
    const [placeKey, scoreKey] = OWN[rankType];
    // From the last place shown onwards the exact place is hidden: with a count of 50, place 12
    // reads "12" and place 73 reads "50+". A place of 0 means unranked, which gets its own text
    // and a score of 0.
    const place = myrank >= count ? `${count}+` : String(myrank);
    this.myRankLab.text = myrank ? Language.getString(placeKey, place) : Language.getString('public042');
    this.myScoreLab.text = Language.getString(scoreKey, myrank ? myscore : 0);
    this.condLabel.text = Language.getString('dragoncraft26', cond);
    const prize = App.dragon.getGoodsInfoFromType(rankType);
    this.rewardIcon.show(prize, String(prize?.count ?? ''));
    // The list has count rows however many players are ranked. With a count of 3 and one player,
    // places 2 and 3 get no entry and are drawn as vacant.
    this.rows.replaceAll(
      Array.from({ length: count }, (_, index) => ({ rankType, place: index + 1, entry: rank[index] })),
    );
  }

  private updateDot(): void {
    showDot(this.scoreBtn, RedPointUtils.checkScoreReward());
  }

  private updateTime(): void {
    const { serverSecond: now } = App.clock;
    const [start, end] = App.dragon.today;
    // The start belongs to the opening hours and the end doesn't: from 100 to 200 the mines are
    // open at 100 and closed at 200, so the time left is always above 0.
    const isOpen = start <= now && now < end;
    this.timeLabel.textColor = isOpen ? Color.B : Color.C;
    if (isOpen) {
      const left = DateUtil.formatDateBySec4(end - now);
      this.timeLabel.textFlow = Language.getFlow('dragoncraft53', left);
    } else this.timeLabel.text = Language.getString(now < start ? 'dragoncraft49' : 'dragoncraft50');
  }

  override dispose(): void {
    // Once destory is set, a further call ends here, and the tabs aren't disposed of twice.
    if (this.destory) return;
    this.tabs.dispose();
    super.dispose();
  }
}
