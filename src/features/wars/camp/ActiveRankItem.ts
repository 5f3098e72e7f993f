import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { AwardFrame } from '#widgets/dialogs/AwardFrame';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';

/** What a place of the ranking wins: the first bag that still covers it. */
export function awardOf(place: number): GoodsInfo[] {
  const record = App.funny.activeBossVo;
  const bag = record?.isExist
    ? record.bagList.find(({ conditionList: [bound] }) => Number(bound?.value) >= place)
    : undefined;
  return bag?.getGoods() ?? [];
}

/** A place among the hunters, with the box that it wins. */
export class ActiveRankItem extends RankRow {
  protected override lookOf(record: RankPlace): RankPlace {
    return { ...record, box: () => this.showAward() };
  }

  private showAward(): void {
    const place = this.itemIndex + 1;
    const goods = awardOf(place);
    if (goods.length) GObj.create(AwardFrame).show(goods, place);
  }
}
