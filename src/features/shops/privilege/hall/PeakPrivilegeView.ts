/*
 * Sells a timed privilege and hands out its daily goods. The offer of the running activity
 * supplies the end time, the number of waiting rewards and the bags, while grade and points come
 * from App.privilege. Each of the three events leads back to showPrivilege, which rebuilds the
 * view from that state. Buying and claiming change nothing here themselves; the view follows when
 * an update arrives.
 */
import { buyBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { PeakBag } from './activity.ts';
import { peakGrade, peakPerks } from './peak.ts';

/** A privilege for some days, which brings goods on each of them, and more of everything as its grade rises. */
export class PeakPrivilegeView extends BaseUI {
  declare descLab1: Label;
  declare level: Label;
  declare culPro: ProgressBar;
  declare culTxt: Label;
  declare itemList: List;
  declare buyRewardGroup: List;
  declare getRewardGroup: List;
  declare buyBtn: Button;
  declare getBtn: Button;
  declare gotImg: DisplayObject;
  declare lastTimeLab: TimeLabel;

  constructor() {
    super('PeakPrivilegeView');
    this.horizontalCenter = this.top = this.bottom = 0;
  }

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(
      [GEvent.FUNNY_USER_UPDATE, GEvent.PEAK_PRIVILEGE_INFO, GEvent.PEAK_PRIVILEGE_EXPIRE],
      this.showPrivilege,
    );
  }

  override initData(): void {
    this.getBtn.label = Language.getString('104');
    // The dot can stay on for good, because the button itself is shown only while a reward waits.
    showDot(this.getBtn, true);
    this.showPrivilege();
  }

  /**
   * An activity that is known but not running counts as no offer, which leaves the view as it was.
   */
  private get offer() {
    const offer = App.funny.peakPrivilegeVo;
    return offer?.isExist ? offer : undefined;
  }

  /**
   * Bags are told apart by the value of their first condition, not by their position in the list.
   */
  private bag(kind: number): FunnyBagData | undefined {
    return this.offer?.bagList.find(({ conditionList: [condition] }) => condition.value === kind);
  }

  private showPrivilege(): void {
    const { offer } = this;
    if (!offer) return;
    // Until the player has data both fall back to 0, so the privilege reads as ended with nothing
    // to claim.
    const { p1: end = 0, p2: waits = 0 } = offer.actData ?? {};
    const left = end - App.clock.serverSecond;
    const [most = 0] = parseNotation(
      TemplateManager.getConfigValue(ConfigConst.PEAK_PRIVILEGE_MAX_TIME),
      'numbers',
    );
    this.descLab1.text = Language.getString('peakPrivilege3', Math.trunc(Number(offer.p1) / DAY_SECONDS));
    this.showLevel();
    showPart(this.getBtn, left > 0 && waits > 0);
    showPart(this.gotImg, left > 0 && waits <= 0);
    // Time can be added until the limit is reached: with a limit of 100 seconds, 40 left shows the
    // button and 100 left hides it. An ended privilege can be bought even if the configuration
    // gives no limit and most is 0.
    showPart(this.buyBtn, isSold() && (left <= 0 || left < most));
    const price = TolvaneUtil.moneyText(this.bag(PeakBag.BOUGHT)?.conditionList[0].p1 ?? 0);
    const text = Language.getString(left > 0 ? 'privilege70' : 'peakPrivilege2', price);
    this.buyBtn.label = TolvaneUtil.tranString(text);
    showPart(this.lastTimeLab, left > 0);
    // Counts only towards an end that lies ahead; an ended privilege has its label hidden above.
    if (left > 0) this.countDown(end);
    this.getRewardGroup.dataProvider = new ArrayCollection(this.bag(PeakBag.DAILY)?.getGoods() ?? []);
    this.buyRewardGroup.dataProvider = new ArrayCollection(this.bag(PeakBag.BOUGHT)?.getGoods() ?? []);
  }

  private countDown(end: number): void {
    this.lastTimeLab.countTo(end, {
      left: 'peakPrivilege5',
      format: DateUtil.formatDateBySec4_2,
      // The view listens to this event itself, so at the end it is drawn anew: the timer and the
      // claim button go, and the label for a first purchase returns.
      onEnd: () => DispatcherManager.dispatch(GEvent.PEAK_PRIVILEGE_EXPIRE),
    });
  }

  private showLevel(): void {
    const info = App.privilege.peakPrivilegeVo;
    if (!info) return;
    const { grade, gp } = info;
    // The bar covers the current grade alone. If a grade begins at 100 and the next at 250, 180
    // points show as 80 of 150. Without a next grade the span is 1 and the value equals it, which
    // gives a full bar marked MAX.
    const begin = peakGrade(grade)?.needgp ?? 0;
    const next = peakGrade(grade + 1)?.needgp;
    const span = next === undefined ? 1 : next - begin;
    this.level.text = Language.getString('peakPrivilege1', grade);
    this.culPro.maximum = span;
    this.culPro.value = next === undefined ? span : gp - begin;
    this.culTxt.text = next === undefined ? 'MAX' : Language.getString('public022', gp - begin, span);
    // A grade without a row of its own, as before the first one, previews the perks of the next
    // grade.
    const perks = peakGrade(grade) ? peakPerks(grade) : peakPerks(grade + 1);
    if (perks.length) this.itemList.dataProvider = new ArrayCollection(perks);
  }

  private __buyHandler(): void {
    // Looked up again at the tap, since the offer may have ended after the button was drawn.
    const bag = this.bag(PeakBag.BOUGHT);
    if (bag) buyBag(this, bag);
    else msgTip(Language.getString('public035'));
  }

  private __getHandler(): void {
    const bag = this.bag(PeakBag.DAILY);
    if (!bag) return;
    const claim = () => FunnyMsgProxy.sendGetPeakPrivilege(bag.id);
    // The request sits behind the check for bag room. The event named here is also one that
    // redraws this view, so the button disappears once no reward waits.
    withBagRoom(bag.getGoods(), () => void sendOnce(this, claim, GEvent.FUNNY_USER_UPDATE));
  }
}
