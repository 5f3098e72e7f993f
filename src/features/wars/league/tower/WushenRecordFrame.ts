/*
 * Lists the records of beaten bosses and the player's own storey. On opening it asks the server
 * and at once draws what `App.rank` holds already; a later RANK_UPDATE_DATA draws it again.
 */
import { App } from '#core/App';
import { keepNew } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankListVO, RankVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** Who has beaten which boss of the tower. */
export class WushenRecordFrame extends PopUI {
  declare titleLab: Label;
  declare itemGroup: List;
  declare myRankingTxt: Label;
  private readonly rows = new ArrayCollection<RankVO>();

  override initView(): void {
    this.titleLab.text = Language.getString('martialart21');
    this.itemGroup.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.listen(GEvent.RANK_UPDATE_DATA, ({ type }: RankListVO) => {
      // The event carries the type of the ranking it is about, so news of other rankings must not
      // redraw this list.
      if (type === RankType.wulin_wushenta) this.update();
    });
    keepNew(this, this.ask);
  }

  override initData(): void {
    this.ask();
    this.update();
  }

  private readonly ask = (): void => RankMsgProxy.getRankList(RankType.wulin_wushenta);

  private update(): void {
    // Until an answer has been stored there may be no data, which gives an empty list instead of
    // an error.
    this.rows.replaceAll(App.rank.getData(RankType.wulin_wushenta)?.list ?? []);
    this.myRankingTxt.text = Language.getString(
      'league_own_storey',
      App.wulinLeague.wuShenTowerInfo.my_storey ?? 0,
    );
  }
}
