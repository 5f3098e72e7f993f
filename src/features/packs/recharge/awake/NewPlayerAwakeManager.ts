import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { instanceOf } from '#core/services';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DateUtil } from '#core/text/DateUtil';

/** From this chapter on new players are offered packs of their own. */
const OFFERS_FROM = 10;

/** What a chapter promises: its goods, and who awakens with them. */
type Promised = [chapter: number, goods: number, awakened: number, count: number];

/** What new players are promised for the chapters ahead, and which packs they are offered. */
export class NewPlayerAwakeManager {
  /** The taken ones: `a_1` is the first. */
  readonly awakeData: Record<string, number | boolean | undefined> = {};

  static get instance(): NewPlayerAwakeManager {
    return instanceOf(NewPlayerAwakeManager);
  }

  /** Places count from 0. */
  getChapterAndItem(place: number): Promised | undefined {
    const row = parseNotation(TemplateManager.getConfigValue(ConfigConst.PREVIEW_REWARD), 'rows')[place];
    if (!row) return undefined;
    const [chapter = 0, goods = 0, awakened = 0, count = 1] = row;
    return [chapter, goods, awakened, count];
  }

  getCurRewardStatus(place: number): boolean {
    return !!this.awakeData[`a_${place + 1}`];
  }

  getCurRewardEnable(place: number): boolean {
    const [chapter] = this.getChapterAndItem(place) ?? [];
    return chapter !== undefined && !this.getCurRewardStatus(place) && standing.chapter() >= chapter;
  }

  /** The last one of those that were taken one after the other; −1 without any. */
  getLastRewardIndex(): number {
    let place = 0;
    while (Number(this.awakeData[`a_${place + 1}`]) === 1) place++;
    return place - 1;
  }

  /** The pack behind one of the three buttons, for whoever meets one of its conditions. */
  getCurBagData(button: number): FunnyBagData | null {
    const { newPurchase } = App.funny;
    if (standing.chapter() < OFFERS_FROM || !newPurchase?.isExist) return null;
    const meets = ({ conditionList: [need], status }: FunnyBagData) => {
      const { p1, p3, p4, p5 } = need ?? {};
      if (p1 !== button || status === BagStatus.DONE) return false;
      return (
        (!!p3 && standing.power() >= p3) ||
        (!!p4 && standing.vip() >= p4) ||
        (!!p5 && DateUtil.getDayNumber2() >= p5)
      );
    };
    return newPurchase.bagList.find(meets) ?? null;
  }
}
