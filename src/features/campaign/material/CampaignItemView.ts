/*
 * Draws one row of the material copies and lets the player challenge the copy or buy another try.
 * dataChanged redraws the whole row from the copy's record and runs again on the events for copies
 * and experience, so the tap handlers only send requests and leave the row alone. A purchase goes
 * from askToBuy, which shows a price, to buy, which checks everything again once the player has
 * agreed.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { standing, turnOf } from '#core/gates/standing';
import { waivers } from '#core/gates/waivers';
import { msgTip } from '#core/globals';
import { costText } from '#core/goods/costText';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type ProgressBar } from '#engine';
import { enterMap } from '#scene/enterMap';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import { shareGame } from '#widgets/platform/shareGame';
import { doubled } from '../hub/activity.ts';
import { CopyTab } from '../hub/copyTab.ts';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import type { CampVO } from '../state/CampVO.ts';
import {
  asksPower,
  bonusOf,
  COPY_SHARE,
  checkCond,
  condText,
  type Earnings,
  fightNeed,
  GEAR,
  getMaterialLv,
  isDue,
  isForSale,
  isMet,
  powerNeed,
  priceOf,
  SOUL,
  spoilsOf,
  stepsOf,
} from './rules.ts';

/** A copy with what a rebirth adds to its spoils. */
export type MaterialCopy = CampVO & { data?: Earnings };

/** One share of each copy a day brings another try. */
const SHARES = 1;

/** The power stands there in full, as everywhere: not all languages count in ten thousands. */
const tooWeak = (need: number): string => Language.getString('campaign74', need);

/** A material copy: what it brings, how far it is raised, and the tries left. */
export class CampaignItemView extends BaseItemRenderer<MaterialCopy> {
  /**
   * Declared only: a real field would start as undefined and could overwrite a part that the base
   * class has already set.
   */
  declare item: BaseItemView;
  declare nameLab: Label;
  declare lvLab: Label;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare upStarLab: Label;
  declare condLable: Label;
  declare numLab: Label;
  declare doBtn: Button;
  declare numBtn: Button;

  override initEvent(): void {
    this.doBtn.addEventListener(Events.TOUCH_TAP, this.challenge, this);
    this.numBtn.addEventListener(Events.TOUCH_TAP, this.askToBuy, this);
    this.listen([GEvent.CAMP_INFO_UPDATE, GEvent.MAT_COP_EXP], this.dataChanged);
  }

  override dataChanged(): void {
    const { data } = this;
    // Can be called before the parts exist or without a copy; the helpers below rely on this check
    // and do none of their own.
    if (!this.initFinish || !data?.templateInfo) return;
    const { type, atkno, templateInfo, data: earnings } = data;
    const level = getMaterialLv(type);
    // Only the first of the spoils is shown; a copy without any clears the icon.
    const [spoils] = spoilsOf(templateInfo, level, earnings?.level);
    this.item.data = spoils ? doubled(goodsOf(spoils.tid, spoils.count)) : null;
    this.nameLab.text = templateInfo.name;
    this.lvLab.text = Language.getString('copy_level', level);
    this.showExperience(type);
    // Level 1 is the plain yield, so a bonus is named from level 2 on; without earnings the label
    // stays empty.
    const bonus = earnings && earnings.level > 1;
    this.upStarLab.text = bonus ? Language.getString('copy_bonus', bonusOf(earnings.level)) : '';
    this.numLab.text = Language.getString('copy_left', atkno);
    this.numLab.textColor = atkno > 0 ? Color.B : Color.C;
    this.doBtnLabel();
    showPart(this.numBtn, isForSale(data) && App.campaign.totalBuyCount > 0);
    showDot(this.doBtn, isDue(data));
  }

  /**
   * The bar runs from the last step reached to the next. With steps at 100 and 300, an experience
   * of 150 fills 100 * 50 / 200 = 25 percent. A step counts as reached at exactly its number, so
   * the divisor is never zero. Past the last step the bar is full and the numbers vanish.
   */
  private showExperience(type: number): void {
    const experience = App.campaign.materialCounterpartExpInfo[type] ?? 0;
    const next = stepsOf(type).find(([need]) => need > experience)?.[0];
    const before = stepsOf(type).findLast(([need]) => need <= experience)?.[0] ?? 0;
    this.proBar.value = next === undefined ? 100 : (100 * (experience - before)) / (next - before);
    this.proLab.text = next === undefined ? '' : Language.getString('public022', experience, next);
  }

  /** The button, or why there is none. */
  private doBtnLabel(): void {
    const { type, templateInfo = {} } = this.data;
    const { con = 0, conval = 0 } = templateInfo as { con?: number; conval?: number };
    const place = getMaterialLv(type) - 1;
    let closed = '';
    if (place > 1 && asksPower()) {
      const need = powerNeed(type, place);
      if (need > standing.power()) closed = tooWeak(need);
    } else if (!isMet({ con, conval })) {
      // Soul copies, and gear copies unless waived, name the rebirth to reach; the others get the
      // general text for their condition.
      const byRebirth = type === SOUL || (type === GEAR && !waivers.getImmSuitAct());
      closed = byRebirth ? Language.getString('412', turnOf(conval)) : condText(con, conval);
    }
    this.condLable.text = closed;
    this.condLable.textColor = Color.C;
    // Either the reason stands there or the button with its tries, never both.
    showPart(this.condLable, !!closed);
    showPart(this.doBtn, !closed);
    showPart(this.numLab, !closed);
  }

  private challenge(): void {
    const { type, atkno, templateInfo } = this.data;
    const { con = 0, conval = 0, mapid = 0 } = templateInfo ?? {};
    // Comes first, so a player without tries hears of that and not of power or conditions.
    if (atkno <= 0) {
      msgTip(Language.getString('campaign5'));
      return;
    }
    const level = getMaterialLv(type);
    if (level > 1 && asksPower()) {
      const need = fightNeed(type);
      if (need > standing.power()) {
        msgTip(tooWeak(need));
        return;
      }
    } else if ((type === GEAR && !checkCond(6, StaticData.LINGZHUANG_OPENTIME)) || !checkCond(con, conval))
      return;
    // Whoever learns it goes on with the lesson.
    const isLesson = App.task.taskTurnVo?.tid === -GuideConst.ID_BOSS_CAM;
    enterMap(mapid, { back: isLesson ? undefined : [UIConst.CAMPAIGN, CopyTab.MATERIAL] });
  }

  // One more try

  private askToBuy(): void {
    const { buyno = 0, share = 0 } = this.data;
    const price = priceOf(buyno);
    // No price means that no further try can be bought, so no question comes up.
    if (price === undefined) return;
    const { totalBuyCount: most } = App.campaign;
    // With 5 purchases at most and 2 made, 3 are left; one share today leaves 0 of 1.
    const [left, shares] = [most - buyno, SHARES - share];
    // Keeps the price that the question shows, so buy can tell whether it still holds.
    const buy = () => this.buy(price);
    const color = (count: number) => (count > 0 ? Color.B_S : Color.C_S);
    if (!App.tavrelSDK.isOpenMaterialAward()) {
      Alert.show2({
        text: Language.getString('472', costText({ tid: StaticData.TID_JADE_ID, count: price }), left, most),
        confirmCall: buy,
      });
      return;
    }
    // Here the second button is no refusal: it starts sharing, which is the other way to a try.
    Alert.show2({
      text: Language.getString('484', color(shares), shares, SHARES, price, color(left), left, most),
      flag: Alert.YES | Alert.NO,
      confirmCall: buy,
      cancelCall: () => shareGame({ type: COPY_SHARE, parm: this.data.tid, name: '材料副本分享添加次数' }),
      yesText: Language.getString('shop6'),
      noText: Language.getString('share45'),
      exchangeBtn: true,
      unableCloseEvent: true,
    });
  }

  /**
   * Reads the record again, since it may have changed while the question was open. If it showed 10
   * and a late answer has raised the price to 20, the player is asked anew instead of paying 20
   * unasked. The notice of success depends on sendOnce reporting that the request went out.
   */
  private buy(price: number): void {
    const { data } = this;
    const isSoldOut = (data.buyno ?? 0) >= App.campaign.totalBuyCount;
    if (!isForSale(data)) msgTip(Language.getString('campaign82'));
    else if (isSoldOut) msgTip(Language.getString('304'));
    // The last purchase was still on its way as the question came up.
    else if (price !== priceOf(data.buyno)) this.askToBuy();
    else if (App.playerVo.fjade < price) msgTip(Language.getString('moneyType6'));
    else if (sendOnce(this, () => CampaignMsgProxy.buyNum(data.tid), GEvent.CAMP_INFO_UPDATE))
      msgTip(Language.getString('campaign2'));
  }
}
