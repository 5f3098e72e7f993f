/*
 * Shows one ranking per branch stage, chosen by four tabs. A change of tab asks for its ranking
 * the first time and draws at once from what App.rank already holds; the answer comes back as
 * RANK_UPDATE_DATA and draws again. The first player goes to firstPlace with a way to worship him,
 * and the places behind him fill the list. A worship returns through the same handler as a change
 * of tab, which renews the count of worships left and the dots.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankListVO } from '#core/ranks/records';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  Events,
  type Label,
  type List,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { setScene } from '#widgets/figure/SceneView';
import type { FirstPlace } from '#widgets/goals/FirstPlace';
import { asPower } from '#widgets/goals/RankBoard';
import type { RankPlace } from '#widgets/goals/RankRow';
import { stageName } from './growth.ts';
import { layeredFigure } from './layeredFigure.ts';
import { branchStages, lastStage } from './MagicPracticeManager.ts';
import { isOwn, mostWorships, type PracticeRank, rankKey, worshipsLeft } from './rules.ts';

/**
 * Numbers of the rankBtn fields. The index of a tab here is also its index in branchStages() and
 * in the button group, so the three must keep the same order.
 */
const TABS = [1, 2, 3, 4] as const;

/**
 * The stage that somebody has brought to an end or is in. Whoever ends one stands in its robe here, and not yet in that
 * of the next.
 */
function stageOfRank(grade: number): number {
  // If a stage had 10 grades, grade 10 would give 1 and grade 11 would give 2. Grade 0 is lifted
  // to 1, and nothing goes beyond lastStage().
  return Math.min(Math.max(Math.ceil(grade / StaticData.MAGIC_PRACTICE_STAGE_GRADE), 1), lastStage());
}

/** Who has come furthest on each branch stage: the first player in all his looks, and those behind him. */
export class MagicPracticeRankView extends BaseUI {
  declare rankBtn1: ToggleButton;
  declare rankBtn2: ToggleButton;
  declare rankBtn3: ToggleButton;
  declare rankBtn4: ToggleButton;
  declare firstPlace: FirstPlace;
  declare rankList: List;
  declare myRankLab: Label;
  declare myRankValLab: Label;
  declare lessLabel: Label;
  private readonly btnGroup = new ToggleButtonGroup();
  private readonly rankData = new ArrayCollection<RankPlace>([]);
  /** The rankings that this view has asked for. */
  private readonly asked = new Set<string>();

  /**
   * While no tab is chosen the index is below 0 and this yields undefined in spite of its type,
   * which is why the change handler tests it.
   */
  private get branch(): number {
    return branchStages()[this.btnGroup.selectedIndex];
  }

  override initView(): void {
    this.rankList.dataProvider = this.rankData;
    for (const [index, tab] of TABS.entries()) {
      const button = this[`rankBtn${tab}`];
      button.label = stageName(branchStages()[index]);
      this.btnGroup.addToggleButton(button);
    }
  }

  override initEvent(): void {
    this.btnGroup.addEventListener(Events.CHANGE, this.__selectedChangeHandler, this);
    this.listen(GEvent.MAGIC_PRACTICE_WORSHIP, this.__selectedChangeHandler);
    this.listen(GEvent.RANK_UPDATE_DATA, ({ type }: RankListVO) => {
      // An answer for another tab must not redraw this one, but its dot may have changed, so the
      // dots are renewed for any ranking.
      if (type === rankKey(this.branch)) this.updateView();
      this.showPoint();
    });
  }

  override initData(): void {
    // The first place stands in the scene by itself.
    setScene(this, { name: '', note: '', value: '', figure: {} });
    // A tab that is already chosen stays chosen when the data is set up again.
    if (this.btnGroup.selectedIndex < 0) this.btnGroup.selectedIndex = 0;
  }

  override dispose(): void {
    if (this.destory) return;
    this.btnGroup.dispose();
    super.dispose();
  }

  /**
   * Serves both a change of tab and the answer to a worship. The set asked keeps each ranking to
   * one request for the life of this view, however often the tabs are switched.
   */
  private __selectedChangeHandler(): void {
    const { branch: stage, asked } = this;
    if (!stage) return;
    const type = rankKey(stage);
    if (!asked.has(type)) {
      asked.add(type);
      RankMsgProxy.getRankList(type);
    }
    this.updateView();
    this.showPoint();
  }

  private updateView(): void {
    const { branch: stage } = this;
    // Before the ranking has arrived there may be no data. The zeros and the empty list then show
    // the player as unranked and the places as vacant.
    const { order = 0, score = 0, list: ranked } = App.rank.getData(rankKey(stage)) ?? {};
    const list = (ranked ?? []) as PracticeRank[];
    // Order 0 means no place. If the board held 20, order 20 would still count as ranked and 21
    // would not.
    const isRanked = order > 0 && order <= StaticData.MAGIC_PRACTICE_MAX_RANK;
    this.myRankLab.text = isRanked
      ? Language.getString('magic_practice40', order)
      : Language.getString('magic_practice41');
    this.myRankValLab.text = Language.getString(
      'magic_practice42',
      stageName(stage),
      NumberUtil.goodsCount(score),
    );
    const left = worshipsLeft();
    // The number left changes colour when it reaches 0.
    this.lessLabel.textFlow = Language.getFlow(
      'nineimmortal12',
      left ? Color.DQ1 : Color.C,
      left,
      mostWorships(),
    );
    this.updateFirstRankData(list[0]);
    this.updateRankList(list);
  }

  /**
   * With nobody in first place, every entry is undefined and firstPlace is still told so, which
   * replaces the player of the tab before. The player himself gets no worship action when he
   * leads.
   */
  private updateFirstRankData(first: PracticeRank | undefined): void {
    const { branch: stage, firstPlace } = this;
    firstPlace.show({
      player: first,
      value: first && Language.getString('magic_practice19', NumberUtil.goodsCount(first.score ?? 0)),
      note: first && Language.getString('practice_worshipped', first.bwc ?? 0),
      title: first && StaticData.MAGIC_PRACTICE_APPELL[this.btnGroup.selectedIndex],
      subject:
        first &&
        layeredFigure(stageOfRank(first.mxxx_1 ?? 0), (branch) => first[`mxxx_${branch}`], first.sex),
      worship: first && !isOwn(first) ? () => this.worship(first) : undefined,
    });
    showDot(firstPlace.worshipBtn, RedPointUtils.checkGodMagicRankPoint(rankKey(stage)));
  }

  private updateRankList(list: readonly PracticeRank[]): void {
    // Place 1 is shown apart, so the rows start at 2: index 0 is place 2 and reads list[1]. A
    // board of 20 gives 19 rows, and a row without a player is kept with its place alone.
    const behind = Array.from({ length: StaticData.MAGIC_PRACTICE_MAX_RANK - 1 }, (_, index) => index + 2);
    this.rankData.replaceAll(
      behind.map((place) => {
        const player = list[place - 1];
        return { place, player, value: player && asPower(player.score) };
      }),
    );
  }

  private showPoint(): void {
    // Goes through all four tabs, not only the open one, since a dot is there to point at a tab
    // that isn't open.
    for (const [index, tab] of TABS.entries())
      showDot(this[`rankBtn${tab}`], RedPointUtils.checkGodMagicRankPoint(rankKey(branchStages()[index])));
  }

  /**
   * Having no worships left is told before having worshipped this player already, and either one
   * ends the matter without a request. The event named here is the one that the proxy sends on
   * after storing the new count, and it also redraws this view.
   */
  private worship(first: PracticeRank): void {
    const { branch: stage } = this;
    if (!worshipsLeft()) msgTip(Language.getString('nineimmortal13'));
    else if (first.use) msgTip(Language.getString('nineimmortal15'));
    else {
      sendOnce(
        this,
        () => App.skinManager.sendWorshipInfo(MasterType.MAGIC_PRACTICE_STAGE, stage, first.uid, 1),
        GEvent.MAGIC_PRACTICE_WORSHIP,
      );
    }
  }
}
