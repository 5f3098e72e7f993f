/*
 * Lists the material copies in a useful order, sweeps them in one go and buys one more try for
 * each. initData builds the list, count works out the tries left and the dot, and showNext picks
 * the hint; events call them again, so sweeping and buying only send requests. The frame also
 * drives the lesson: initData points it at a row's button, and dispose moves it on.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing, turnOf } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { isSold } from '#platform/game/isSold';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { surround } from '#widgets/goods/FittedEffect';
import { DropPlace } from '../hub/activity.ts';
import { CampaignDisFrame } from '../hub/CampaignDisFrame.ts';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import type { CampVO } from '../state/CampVO.ts';
import type { CampaignItemView, MaterialCopy } from './CampaignItemView.ts';
import {
  bonusOf,
  type Earnings,
  earningsAt,
  GEAR,
  isForSale,
  isGearDay,
  isMet,
  maySweepCopies,
  priceOf,
  REALM,
  REBIRTH,
  triesToSweep,
} from './rules.ts';

/** From this VIP grade on the sweep is worth a dot. */
const DOT_VIP = 4;
/** The copy whose challenge the lesson is about. */
const LESSON_COPY = 11;
const SETTLE = 50;
/** The rebirth that nobody reaches. */
const NEVER = 100;

/** Open copies with tries left come first, closed ones last. */
const OPEN_BUT_DONE = 500;
/**
 * The three groups stay apart only while conval is below 499.
 */
const CLOSED = 999;

/** The copies that bring materials: each to be challenged, all of them to be swept. */
export class MaterialFrame extends BaseUI {
  declare itemList: List;
  declare sweepBtn: Button;
  declare fastBuyBtn: Button;
  declare rechargeBtn: Button;
  declare disFallBtn: Button;
  declare privilegeLab: Label;
  declare shareLab: Label;
  declare nextLab: Label;
  /** Tries left in the copies that are open to the player. */
  leftTime = 0;
  /**
   * The effect around the drop button, null once the first tap has removed it.
   */
  private btn_mc: MeanEffect | null = null;

  override initView(): void {
    const may = maySweepCopies();
    // Players who may sweep get these two buttons; the others see the way to recharge instead,
    // where it is sold.
    for (const part of [this.sweepBtn, this.fastBuyBtn]) showPart(part, may);
    for (const part of [this.rechargeBtn, this.privilegeLab]) showPart(part, !may && isSold());
    // showNext reads whether this label is visible, so it has to be settled before that runs.
    showPart(this.shareLab, App.tavrelSDK.isOpenMaterialAward());
    this.btn_mc = surround(this.disFallBtn);
  }

  override initEvent(): void {
    this.sweepBtn.addEventListener(Events.TOUCH_TAP, this.sweep, this);
    this.fastBuyBtn.addEventListener(Events.TOUCH_TAP, this.buyAll, this);
    this.rechargeBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openRecharge());
    this.disFallBtn.addEventListener(Events.TOUCH_TAP, this.showDrops, this);
    // The list itself isn't rebuilt: rows redraw themselves, and a copy just used up keeps its
    // place until initData runs again.
    this.listen([GEvent.CAMP_INFO_UPDATE, GEvent.GOODS_UPDATE], this.count);
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.showNext);
    // One of the copies opens on a day of the server.
    this.listen(KsEvent.UPDATE_HOUR24, this.initData);
  }

  override initData(): void {
    const data = earningsAt(standing.rebirth());
    // Writes onto the manager's own copies, which all share this one object; it may be undefined,
    // and the rows allow for that.
    const copies = this.listed().map((copy): MaterialCopy => Object.assign(copy, { data }));
    // The sort changes copies in place, so the index found below matches the row on screen.
    this.itemList.dataProvider = new ArrayCollection(copies.sort((a, b) => weightOf(a) - weightOf(b)));
    this.showNext();
    this.count();
    // The row's renderer may not exist right after the list is filled, hence the delay. If there
    // is still none, or the copy isn't listed, the lesson isn't moved on.
    later(this, SETTLE, () => {
      const place = copies.findIndex(({ type }) => type === LESSON_COPY);
      const row = this.itemList.getRendererAt(place) as CampaignItemView | undefined;
      if (row) App.guide.execute(GuideConst.TYPE_BOSS_CAM, GuideConst.STEP_2, row.doBtn);
    });
  }

  override dispose(): void {
    // Without this check a second call would run the lesson's steps again.
    if (this.destory) return;
    App.guide.execute(GuideConst.TYPE_CAMPAIGN, GuideConst.STEP_2);
    App.guide.execute(GuideConst.TYPE_BOSS_CAM, GuideConst.STEP_3);
    super.dispose();
  }

  /** What drops there for a while, or when all spoils grow again. */
  private showNext(): void {
    // When no earnings are found, NEVER keeps the label hidden and level 1 merely lets its text be
    // built.
    const { next, level }: Earnings = earningsAt(standing.rebirth()) ?? { next: NEVER, level: 1 };
    const drops = SwitchHelps.isOpenLimitDrop(DropPlace.MATERIAL);
    showPart(this.disFallBtn, drops);
    // One thing at a time stands there.
    const isFree = !this.shareLab.visible && !drops;
    showPart(this.nextLab, isFree && next < NEVER);
    // Names the bonus of the level after the present one: at level 2 it shows that of level 3.
    this.nextLab.text = Language.getString('copy_bonus_next', turnOf(next), bonusOf(level + 1));
  }

  private listed(): CampVO[] {
    return App.campaign.mtcampList.filter(({ type }) => type !== GEAR || isGearDay());
  }

  private count(): void {
    const counted = App.campaign.mtcampList.filter(({ templateInfo }) => {
      const { con } = templateInfo ?? {};
      // Copies bound to any other kind of condition are left out of the sum, even when they are
      // open.
      return (con === REALM || con === REBIRTH) && isMet(templateInfo);
    });
    // A count that is absent or no number adds 0 instead of turning the sum into NaN: 2, undefined
    // and 1 make 3.
    this.leftTime = counted.reduce((sum, { atkno }) => sum + (Number(atkno) || 0), 0);
    const isDue = this.leftTime > 0 && triesToSweep(App.campaign.mtcampList) > 0;
    showDot(this.sweepBtn, isDue && standing.vip() >= DOT_VIP);
    setScene(this, {
      name: Language.getString('copy_materials'),
      note: Language.getString('teamcopy5'),
      value: this.leftTime,
      relic: 'furnace',
    });
  }

  private sweep(): void {
    // Tries may be left though none can be swept; the message tells that case from having none
    // left.
    if (triesToSweep(App.campaign.mtcampList) > 0)
      sendOnce(this.sweepBtn, () => CampaignMsgProxy.sweep(), GEvent.CAMP_INFO_UPDATE);
    else msgTip(Language.getString(this.leftTime > 0 ? 'copy_weak' : 'campaign5'));
  }

  /**
   * Worked out at each read, which lets buyAll compare the offers it asked about with those of the
   * moment.
   */
  private get offers(): { tid: number; price: number }[] {
    return this.listed()
      .filter((copy) => isForSale(copy) && (copy.buyno ?? 0) < App.campaign.totalBuyCount)
      .flatMap(({ tid, buyno }) => {
        const price = priceOf(buyno);
        // The empty list drops a copy without a price, so the sum only meets numbers.
        return price === undefined ? [] : { tid, price };
      });
  }

  /** One more try for each copy. */
  private buyAll(): void {
    // A snapshot: the sum, the question and the requests all rest on the same offers.
    const { offers } = this;
    const sum = offers.reduce((all, { price }) => all + price, 0);
    const buy = () => {
      // One request goes out for each copy, but all within a single sendOnce, so they count as one
      // action.
      for (const { tid } of offers) CampaignMsgProxy.buyNum(tid);
    };
    // Compares the prices as text, since two arrays are never equal by themselves: "10,20" against
    // "20,20" asks again with the new sum.
    const confirmCall = () => {
      // The last purchase was still on its way as the question came up.
      if (String(offers.map(({ price }) => price)) !== String(this.offers.map(({ price }) => price)))
        this.buyAll();
      else if (App.playerVo.fjade < sum) msgTip(Language.getString('moneyType6'));
      else if (sendOnce(this.fastBuyBtn, buy, GEvent.CAMP_INFO_UPDATE))
        msgTip(Language.getString('campaign2'));
    };
    if (offers.length)
      Alert.show2({ text: Language.getString('campaign79', sum, offers.length), confirmCall });
    else msgTip(Language.getString('campaign80'));
  }

  private showDrops(): void {
    // The effect has done its work after one tap; the field is cleared so that a later tap doesn't
    // dispose of it again.
    GObj.disposeObject(this.btn_mc);
    this.btn_mc = null;
    // Checked once more, because the drops may have ended since the button was shown.
    if (SwitchHelps.isOpenLimitDrop(DropPlace.MATERIAL))
      GObj.create(CampaignDisFrame).show(UIConst.CAMPAIGNDISFRAME, DropPlace.MATERIAL);
  }
}

/**
 * A lower weight stands higher. With conval 80, an open copy with tries weighs 80, one without
 * tries 580 and a closed one 1079; within a group the smaller conval comes first.
 */
function weightOf({ templateInfo, atkno }: CampVO): number {
  const { conval = 0 } = templateInfo ?? {};
  if (!isMet(templateInfo)) return CLOSED + conval;
  return atkno > 0 ? conval : OPEN_BUT_DONE + conval;
}
