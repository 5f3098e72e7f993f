import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { instanceOf } from '#core/services';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { enterMap } from '#scene/enterMap';
import { Alert } from '#widgets/dialogs/Alert';
import { eventDay } from './eventDays.ts';
import { GoldRatMsgProxy } from './GoldRatMsgProxy.ts';

const CHALLENGES = 2;
const PRICE = 50;

/** The gold rat: its days, the player's challenges, and what he has knocked out of it. */
export class GoldRatMaganer {
  /** Challenges left, and bought. */
  count = 0;
  buyCount = 0;
  /** The second from which the event days count. */
  t = 0;
  level = 1;
  /** Damage rewards that are claimed, a bit each. */
  getNum = 0;
  todayDamage = 0;
  /** The second at which the fight ends. Other fights with an end use it, too. */
  mapTime = 0;
  damage = 0;

  static get instance(): GoldRatMaganer {
    return instanceOf(GoldRatMaganer);
  }

  getCurrTime(): [start: number, end: number] {
    const days = App.config.getDataByName(ConfigConst.GOLD_MOUSE_START) ?? [];
    return eventDay(this.t, days, App.clock.serverSecond);
  }

  checkOpen(): boolean {
    const [start, end] = this.getCurrTime();
    // The server tells of the new day in its very first second.
    return App.clock.hasCome(start + 1) && !App.clock.hasCome(end);
  }

  /** As many as a day has, and the most that can be bought. */
  get limits(): { daily: number; buys: number } {
    const [daily, , , buys = 0] = App.config.getDataByName(ConfigConst.GOLD_MOUSE_COMMON) ?? [];
    return { daily: daily || CHALLENGES, buys };
  }

  /** Asks whether to buy one more challenge. */
  challengeHandler(): void {
    const { daily, buys } = this.limits;
    const left = buys - this.buyCount;
    const refusal = !buys
      ? 'animal6'
      : this.count >= daily
        ? 'martialart123'
        : left <= 0
          ? 'martialart124'
          : null;
    if (refusal) {
      msgTip(Language.getString(refusal));
      return;
    }
    const [tid = 0, count] = App.config.getDataByName(ConfigConst.GOLD_MOUSE_BUY) ?? [];
    const price = count || PRICE;
    const name = TemplateManager.getGoodsTempsById(tid)?.name ?? '';
    Alert.show2({
      text: Language.getString('goldRat9', price, name, left, buys),
      confirmCall: () => {
        const isEnough = App.goods.getGoodsCount(tid) >= price;
        msgTip(isEnough ? Language.getString('campaign2') : Language.getString('mount03', name));
        if (isEnough) GoldRatMsgProxy.sendGoldRatAdd(2);
      },
    });
  }

  /** Leads into the burrow, and afterwards back to its screen. Answers whether it does. */
  gotoMap(): boolean {
    if (!App.scene.isCanSwitc()) return false;
    enterMap(StaticData.GOLD_RAT_MAP_ID, {
      back: [UIConst.GOLD_RAT, 0],
      before: () => Object.assign(this, { damage: 0, level: 1, mapTime: 0 }),
    });
    return true;
  }
}
