/*
 * Shows a ranking with its first contender on the throne and the ranks below as rows with their
 * prizes. The record from preData supplies the prizes, while the contenders come from the stored
 * ranking or from RANK_UPDATE_DATA. Both meet in draw, which keeps the list in ranking and
 * rebuilds everything. Changes of the user or the arena refresh only the buttons, through
 * showLikes, which works on that kept list.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import type { RankListVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { FirstPlace } from '#widgets/goals/FirstPlace';
import { ArenaMsgProxy } from '../../wars/arena/ArenaMsgProxy.ts';
import type { SeasonPlace } from './SeasonRankItem.ts';
import { type Contender, isLiked, mayClaimThrone } from './throne.ts';

const THRONE = RankType.rank_cross_four_boss;

/** Who has hurt the beast most: one on the throne, and all others below. */
export class SeasonRankView extends BaseUI {
  declare firstPlace: FirstPlace;
  declare rewardGroup: PreviewList;
  declare rankDataGroup: List;
  declare likeBtn: Button;
  declare getBtn: Button;
  private record: FunnyVo | null = null;
  private ranking: readonly Contender[] = [];
  private readonly places = new ArrayCollection<SeasonPlace>();

  override preData(record?: unknown): void {
    if (!record) return;
    this.record = record as FunnyVo;
    // A record that comes before the parts are ready is only kept, since drawing needs them.
    if (this.initFinish) this.initData();
  }

  override initView(): void {
    this.rankDataGroup.dataProvider = this.places;
  }

  override initEvent(): void {
    this.likeBtn.addEventListener(Events.TOUCH_TAP, this.like, this);
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.claim, this);
    this.listen(GEvent.RANK_UPDATE_DATA, (rank: RankListVO) => {
      // The event serves other rankings too, so the rest are passed over.
      if (rank.type === THRONE) this.draw(rank.list);
    });
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.CROSS_ARENA_INFO], this.showLikes);
  }

  override initData(): void {
    if (!this.record) return;
    // What is already known is drawn at once, or an empty ranking, before newer data is asked for.
    // A season that is over asks for nothing.
    this.draw(App.rank.getData(THRONE)?.list ?? []);
    if (this.record.isExist) ArenaMsgProxy.crossArenaCrossRank(THRONE);
  }

  private get first(): Contender | undefined {
    return this.ranking[0];
  }

  private draw(list: readonly Contender[]): void {
    const { record } = this;
    if (!record) return;
    this.ranking = list;
    const { first } = this;
    this.firstPlace.show({
      player: first,
      value: Language.getString('season_rank_damage', NumberUtil.goodsCount(first?.score ?? 0)),
      note:
        first &&
        `${Language.getString('public018', NumberUtil.goodsCount(first.cap ?? 0))}\n${Language.getString('season_rank_likes', first.clicklike ?? 0)}`,
    });
    this.rewardGroup.goods = record.bagList[0]?.getGoods() ?? [];
    this.places.replaceAll(
      Array.from({ length: StaticData.SEASON_RANK - 1 }, (_, index): SeasonPlace => {
        // Index 0 is rank 2, as the throne has rank 1, and its prizes lie in bagList[1].
        // Contenders are found by rank and not by position, so a gap in the list leaves a row
        // without a player and shifts nobody.
        const rank = index + 2;
        const { rewardList = [] } = record.bagList[rank - 1] ?? {};
        return {
          rank,
          rankData: list.find((one) => one.rank === rank),
          awardDate: rewardList.map(({ tempId, count }) => `${tempId},${count}`),
        };
      }),
    );
    this.showLikes();
  }

  private showLikes(): void {
    const { first, record } = this;
    // A claim that is owed takes precedence and hides the like button, so the two never show
    // together.
    const isOwed = !!record && mayClaimThrone(record, first);
    showPart(this.getBtn, isOwed);
    showPart(this.likeBtn, !!first && !isOwed && !!record?.isExist);
    // This dot can stay on, because the button itself shows only while a claim is owed.
    showDot(this.getBtn, true);
    showDot(this.likeBtn, !!first && !isLiked(first));
  }

  private like(): void {
    const { first } = this;
    if (!first) return;
    // Someone already liked gets a tip and nothing is sent; the other tip appears only if sendOnce
    // returns a truthy value.
    if (isLiked(first)) msgTip(Language.getString('season2'));
    else if (sendOnce(this, () => ArenaMsgProxy.seasonRankLike(first.uid), GEvent.CROSS_ARENA_INFO))
      msgTip(Language.getString('season3'));
  }

  private claim(): void {
    // The first bag is the one whose goods rewardGroup shows.
    const [bag] = this.record?.bagList ?? [];
    if (bag)
      sendOnce(this, () => FunnyMsgProxy.sendReceiveReward(bag.id), GEvent.FUNNY_USER_UPDATE, {
        isQuick: true,
      });
  }
}
