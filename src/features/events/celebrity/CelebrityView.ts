/*
 * Shows one grade at a time, picked by `currIndex` from the bags of the event's record. `initData`
 * chooses the grade to open with, the arrows go through `turnTo`, and both the arrows and a new
 * record end in `draw`, which leaves the chosen grade alone. `draw` then fills three areas:
 * progress and privilege, the large reward, and the buttons. The first condition of a bag carries
 * both the privilege, as `p1`, and the goods to show in large, as `p2`.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { claimBag } from '#activities/bags';
import { type FunnyBagData, goodsOf } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { hasBit } from '#core/hasBit';
import { EffectData } from '#core/tables/EffectData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Group,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import { figureOfGoods } from '#widgets/figure/ItemAvatarView';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { reachedGrade } from './CelebrityManager.ts';

/** The grades of fame, one at a time: what each brings, and how far the player is. */
export class CelebrityView extends ActivityPage {
  declare preGradeBtn: Button;
  declare nextGradeBtn: Button;
  declare gradeLab: Label;
  /** The reward in large: something to wear, or a picture of the grade and its title. */
  declare stageGroup: Group;
  declare figureView: SubjectView;
  declare rewardImg: ImageIcon;
  declare titleImg: ImageIcon;
  declare nameLab: Label;
  declare figureBtn: Button;
  declare vipDesc: Label;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare privilegeBtn: Button;
  declare rewardList: List;
  declare receiveBtn: Button;
  declare receivedImg: DisplayObject;
  declare goPayBtn: Button;
  /** The grade on show, counted from 0. */
  currIndex = 0;

  override initView(): void {
    super.initView();
    const { uiEffFactory } = App;
    const light = uiEffFactory.getUIEffect(EffectData.VIP_REWARD_BG);
    // Between the land and what stands there.
    this.stageGroup.addChildAt(Object.assign(light, { horizontalCenter: 0, verticalCenter: 0 }), 1);
    const shine = uiEffFactory.getUIEffect(EffectData.PAY_BTN_EFFECT_NEW, 100, 0);
    this.goPayBtn.addChild(Object.assign(shine, { horizontalCenter: 0, verticalCenter: 0 }));
  }

  override initEvent(): void {
    super.initEvent();
    const on: [Button, () => void][] = [
      [this.preGradeBtn, this.__preVipGradeHandler],
      [this.nextGradeBtn, this.__nextVipGradeHandler],
      [this.receiveBtn, this.__receiveRewardHandler],
      [this.goPayBtn, this.__goPayHandler],
      [this.privilegeBtn, this.__privitHandler],
      [this.figureBtn, this.__figureHandler],
    ];
    // The handlers are plain methods, so `this` is passed along for them to be called on the view.
    for (const [button, call] of on) button.addEventListener(Events.TOUCH_TAP, call, this);
  }

  /** Opens with the first gift that waits, else with the next grade. */
  override initData(): void {
    const record = App.funny.celebrityVo;
    if (!record) return;
    const waiting = record.bagList.findIndex(({ status }) => status === BagStatus.CLAIMABLE);
    // The grade counts from 1 and the index from 0, so reached grade 3 opens index 3, which is the
    // fourth grade. At the highest of ten grades that would be index 10, so it is held at 9.
    this.currIndex = Math.min(waiting < 0 ? reachedGrade(record) : waiting, record.bagList.length - 1);
    // Comes after `currIndex`, by which `draw` picks its bag.
    this.funnyData = record;
  }

  protected override draw(record: FunnyVo): void {
    const bag = record.bagList[this.currIndex];
    // An index without a bag, as in an empty record, leaves the page as it is.
    if (!bag) return;
    // Beside the tabs there is no room for more than the prize.
    setScene(this, { name: Language.getString('celebrity_grade', reachedGrade(record)), relic: '' });
    this.updatePrivilege(bag);
    this.updateRewardAvatar(bag);
    this.updateRewardBtn(record);
  }

  private get maxLv(): number {
    return this.record?.bagList.length ?? 0;
  }

  private turnTo(index: number): void {
    // Held between the first and the last grade, then drawn from the record at hand without asking
    // the server.
    this.currIndex = Math.min(Math.max(index, 0), this.maxLv - 1);
    if (this.record) this.draw(this.record);
  }

  private updatePrivilege(bag: FunnyBagData): void {
    const { currIndex, maxLv } = this;
    const { haveFinish, totalFinish: need } = bag;
    // Held at the need, so the bar ends at 100 and the missing sum can't fall below 0. With 300 of
    // 500 the bar stands at 60 and the text asks for 200 more; with 700 it counts as 500.
    const paid = Math.min(haveFinish, need);
    const kind = bag.conditionList[0]?.p1;
    this.gradeLab.text = Language.getString('celebrity_grade', currIndex + 1);
    this.vipDesc.text =
      paid < need
        ? Language.getString('celebrity_need', TolvaneUtil.moneyText(need - paid))
        : Language.getString('celebrity_reached');
    // Nobody can come any closer to it then.
    showPart(this.vipDesc, paid >= need || (!!this.record?.isProcessing && isSold()));
    showPart(this.proLab, isSold());
    // A grade that needs nothing is shown as full, which also avoids a division by 0.
    this.proBar.value = need ? (100 * paid) / need : 100;
    this.proLab.text = Language.getString(
      'public022',
      TolvaneUtil.moneyText(paid),
      TolvaneUtil.moneyText(need),
    );
    this.rewardList.dataProvider = new ArrayCollection(bag.getGoods());
    this.preGradeBtn.visible = currIndex > 0;
    this.nextGradeBtn.visible = currIndex === 0 || currIndex < maxLv - 1;
    this.privilegeBtn.label = Language.getString(
      'celebrity13',
      Language.getString(`celebrity_p${kind ?? 0}`),
    );
    // Without a privilege the label above falls back to kind 0, but the button is hidden.
    showPart(this.privilegeBtn, !!kind);
  }

  private updateRewardAvatar({ conditionList: [condition] }: FunnyBagData): void {
    const { currIndex } = this;
    const tid = Number(condition?.p2) || 0;
    this.figureView.show(tid ? { figure: figureOfGoods(tid) } : {});
    // With goods to show, both pictures are emptied; otherwise those of the grade seen before
    // would stay behind the figure.
    this.rewardImg.source = tid ? null : IconManager.getCelebrityIcon(`reward_${currIndex}`);
    this.titleImg.source = tid ? null : IconManager.getCelebrityIcon(`title_${currIndex}`);
    this.nameLab.text = tid ? goodsOf(tid, 1).name : '';
    this.figureBtn.visible = !!tid;
  }

  private updateRewardBtn(record: FunnyVo): void {
    const { currIndex } = this;
    // At reached grade 3 the indexes 0, 1 and 2 are reached.
    const isReached = currIndex < reachedGrade(record);
    // `p3` is read as one bit for each grade. Claimed and waiting exclude each other, and both
    // require the grade to be reached, so at most one of the mark, the claim button and the pay
    // button shows.
    const isClaimed = isReached && hasBit(Number(record.p3), currIndex);
    const isWaiting = isReached && !isClaimed;
    showPart(this.receivedImg, isClaimed);
    showPart(this.receiveBtn, isWaiting);
    showDot(this.receiveBtn, isWaiting);
    // Offered only for a grade still ahead, and only while the event runs and recharging is on
    // sale.
    showPart(this.goPayBtn, !isReached && record.isProcessing && isSold());
  }

  private __preVipGradeHandler(): void {
    this.turnTo(this.currIndex - 1);
  }

  private __nextVipGradeHandler(): void {
    this.turnTo(this.currIndex + 1);
  }

  private __receiveRewardHandler(): void {
    const bag = this.record?.bagList[this.currIndex];
    if (bag) claimBag(this, bag);
  }

  private __goPayHandler(): void {
    SwitchHelps.openRecharge();
  }

  private __figureHandler(): void {
    // Looked up again at the tap, so it belongs to the grade on show. Grades without goods have no
    // id here and open nothing.
    const tid = this.record?.bagList[this.currIndex]?.conditionList[0]?.p2;
    if (tid) App.goods.showGoodsDetails(goodsOf(tid, 1), false);
  }

  private __privitHandler(): void {
    // The button shows only for a grade with a privilege, so a kind is there to name the texts by.
    const kind = this.record?.bagList[this.currIndex]?.conditionList[0]?.p1;
    const name = Language.getString(`celebrity_p${kind}`);
    App.ui.popup(UIConst.CELEBRITY, CelebrityPopup, name, Language.getPattern(`celebrity_about_${kind}`));
  }
}
