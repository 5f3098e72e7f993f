import { ActivityPage } from '#activities/ActivityPage';
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { DAY_SECONDS } from '#core/time/dayStart';
import { ArrayCollection, type Button, type DisplayObject, Events, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';

/** A place for a seal: set, due today, or still empty. */
export type Seal = 'set' | 'next' | 'empty';

/** The bag that asks for no day is that of today: it sets the next seal. */
const isDaily = ({ conditionList: [first] }: FunnyBagData) => !first?.p1;

/** A sheet with a place for a seal of each day, and gifts for every few of them. */
export class SeasonSignView extends ActivityPage {
  declare sealList: List;
  declare todayList: PreviewList;
  declare signBtn: Button;
  declare signedLab: DisplayObject;
  private today: FunnyBagData | undefined;

  override initEvent(): void {
    super.initEvent();
    this.signBtn.addEventListener(Events.TOUCH_TAP, () => this.today && claimBag(this, this.today));
  }

  protected override bagsOf({ bagList }: FunnyVo): readonly FunnyBagData[] {
    return bagList.filter((bag) => !isDaily(bag));
  }

  protected override draw({ actData, bagList, startTime, endTime }: FunnyVo): void {
    const signed = actData.p1 ?? 0;
    const days = Math.round((endTime - startTime) / DAY_SECONDS);
    this.today = bagList.find(isDaily);
    const isDue = this.today?.status === BagStatus.CLAIMABLE;
    const seals = Array.from({ length: days }, (_, index): Seal => {
      if (index < signed) return 'set';
      return index === signed && isDue ? 'next' : 'empty';
    });
    this.sealList.dataProvider = new ArrayCollection(seals);
    this.todayList.goods = this.today?.getGoods() ?? [];
    showPart(this.signBtn, isDue);
    showPart(this.signedLab, !isDue);
    showDot(this.signBtn, isDue);
  }
}
