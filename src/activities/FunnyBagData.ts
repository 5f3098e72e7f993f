import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { type BagCondition, type BagRecord, type BagReward, BagStatus } from './records.ts';

/** One bag of rewards of an activity. */
export class FunnyBagData implements BagRecord {
  id = 0;
  /** Its activity, and the type of that. */
  activity = 0;
  funnyType = 0;
  sort = 0;
  status: BagStatus = BagStatus.UNMET;
  haveGet = 0;
  totalGet = 1;
  haveFinish = 0;
  totalFinish = 0;
  conditionList: BagCondition[] = [];
  rewardList: BagReward[] = [];
  p1?: number | string;
  p2?: number | string;
  p4?: number | string;
  bagTitle?: string;

  constructor(fields?: Partial<BagRecord & Pick<FunnyBagData, 'activity' | 'funnyType'>>) {
    Object.assign(this, fields);
  }

  /** What it gives. */
  getGoods(): GoodsInfo[] {
    return this.rewardList.map(({ tempId, count }) => goodsOf(tempId, count));
  }

  /** What one exchange costs: the conditions name the goods and their counts. */
  getConditionGoods(): GoodsInfo[] {
    return this.conditionList
      .filter(({ value, p1 = 0 }) => value > 0 && p1 > 0)
      .map(({ value, p1 = 0 }) => goodsOf(value, p1));
  }

  /** Claimed or bought as often as it can be. */
  get isExhausted(): boolean {
    return this.haveGet >= this.totalGet;
  }

  /** A bag of its own with the same fields, for activities that send one and have many. */
  copy(fields: Partial<BagRecord> = {}): FunnyBagData {
    const [first, ...others] = this.conditionList;
    return new FunnyBagData({
      ...this,
      conditionList: [{ ...first }, ...others],
      rewardList: [...this.rewardList],
      ...fields,
    });
  }
}

export function goodsOf(tid: number, count: number): GoodsInfo {
  const goods = GObj.create(GoodsInfo);
  goods.tid = tid;
  goods.count = count;
  return goods;
}
