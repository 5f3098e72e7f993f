import { closeWhenOver } from '#activities/closeWhenOver';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab, TabView } from '#widgets/base/tabs';
import { SNOW_GROUP, snowman, snowmanAddUp, snowmanDirect, snowmanGroup } from './activities.ts';

const { SNOW_MAN_PERSONAL_RANK, SNOW_MAN_GROUP_RANK } = RankType;

/** The records of the tabs that have another one than the snow man's. */
const RECORDS: Record<string, () => FunnyVo | null | undefined> = {
  SnowManGiftView: () => App.funny.snowmanGiftVo,
  SnowManGroupBuyView: () => App.funny.snowmanGroupVo,
  SnowDirectView: () => App.funny.getFunnyP3Type(SNOW_GROUP, snowmanDirect.type),
  AddUpView: () => App.funny.getFunnyP3Type(SNOW_GROUP, snowmanAddUp.type),
};

/** The snow man that a whole server builds, and all that there is around him. It opens with the number of a tab, from 1 on. */
export class SnowManFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, snowman);
    this.listen(GEvent.GOTO_SNOWMAN, () => this.showTab(0));
  }

  override initData(): void {
    super.initData();
    // Others build, too.
    FunnyMsgProxy.sendFunnyData([snowman.type, snowmanGroup.type]);
    const { snowmanVo } = App.funny;
    if (!snowmanVo || App.rank.getGeneralRankByType(SNOW_MAN_PERSONAL_RANK, snowmanVo.id)) return;
    RankMsgProxy.sendGeneralRank(SNOW_MAN_PERSONAL_RANK);
    RankMsgProxy.sendGeneralRank(SNOW_MAN_GROUP_RANK);
  }

  override preData(place?: unknown): void {
    if (place) super.preData(Number(place) - 1);
  }

  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    view.preData?.((RECORDS[tab.id] ?? (() => App.funny.snowmanVo))());
    return view;
  }
}
