/*
 * Lets the player choose a kind and number of roses and sends them to one other player. Opening it
 * sets the receiver and the ranking, asks for the receiver's card and fills the choices from the
 * config table. A change of choice, of the picked number or of the goods held leads to the chosen
 * count, which the send button then uses. The card is drawn apart from that, whenever news of
 * players or rankings comes in.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { GOODS_TAKEN, heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import type { RankKey } from '#core/ranks/records';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import type { NumberView } from '#widgets/effects/NumberView';
import { CpMsgProxy } from '../../couple/core/CpMsgProxy.ts';
import { charmRank } from './activities.ts';
import { CharmMsgProxy } from './CharmMsgProxy.ts';
import { CharmRankSelectItem, type CharmVo } from './CharmRankSelectItem.ts';
import { CharmOp } from './records.ts';

const DIGIT_GAP = -4;
/** The choice for which the player says how many, and the one with the great effect. */
const FREE = 0;
const GREAT = 1;

/** Gives roses to another player, whose card stands beside the choice. */
export class CharmRankPopUi extends PopUI {
  declare choiceList: List;
  declare effectLab: Label;
  declare buyGroup: DisplayObject;
  declare countPicker: CountPicker;
  declare ownLab: Label;
  declare sendBtn: Button;
  // The card
  declare headCell: HeadCell;
  declare vipGroup: DisplayObject;
  declare vipView: NumberView;
  declare nameLab: Label;
  declare familyLab: Label;
  declare levelLab: Label;
  declare capLab: Label;
  declare rankLab: Label;

  uid: number | string = 0;
  rankType: RankKey = '';
  vo: FunnyBagData | undefined;
  /**
   * How many roses a tap on the button sends; 0 until a choice has supplied its number.
   */
  currSelectedCount = 0;
  effectNum = 1;
  private readonly _goodsInfo = GObj.create(GoodsInfo);

  protected override draw(target?: unknown): void {
    Object.assign(this, target as Pick<CharmRankPopUi, 'uid' | 'rankType'>);
    // What is known of the player may be old.
    CpMsgProxy.sendAskForOthersInfo(this.uid);
    this.updateShow();
  }

  override initView(): void {
    // The bag whose id the request carries. It is looked up once, when the view is set up, and
    // stays undefined if the activity isn't known by then.
    this.vo = App.funny.charmRankDict[charmRank.type]?.bagList[0];
    this.choiceList.itemRenderer = CharmRankSelectItem;
  }

  override initEvent(): void {
    this.choiceList.addEventListener(Events.CHANGE, () => this.__selectChangeHandler(true));
    this.countPicker.addEventListener(Events.CHANGE, () => {
      // The picker counts only for the free choice. Otherwise its changes would overwrite the
      // fixed number of another choice.
      if (this.choiceList.selectedIndex === FREE) this.currSelectedCount = this.countPicker.selectedCount;
    });
    this.onTap(this.sendBtn, this.__sendHandler);
    this.listen(GEvent.GOODS_UPDATE, () => this.__selectChangeHandler());
    // The card that was asked for may come after the dialog is drawn, and a new ranking may change
    // the place on it. Both lead to the same redraw.
    this.listen([GEvent.UPDATE_OTHER_INFO, GEvent.GENERAL_RANK_UPDATE], this.__updatePayerHeadHandler);
  }

  /**
   * Nothing is drawn until the parts are finished, a receiver is set and the table has its
   * choices. Each run starts again at the free choice.
   */
  updateShow(): void {
    const choices = App.config.getDataByName(ConfigConst.ROSE_CHARM_CONSUME_LOW);
    if (!this.initFinish || !this.uid || !choices) return;
    this.choiceList.dataProvider = new ArrayCollection(
      choices.map(([tid, num]): CharmVo => ({ tid, num, type: 1 })),
    );
    this.choiceList.selectedIndex = FREE;
    // The number of roses that the great choice stands for, or 1 if the table has no such row.
    this.effectNum = choices[GREAT]?.[1] ?? 1;
    this.__selectChangeHandler();
    // Read after the handler above, because that is what sets the goods id of the chosen row.
    const { name } = this._goodsInfo;
    this.effectLab.text = Language.getString('charm3', this.effectNum, name, name);
    this.__updatePayerHeadHandler();
  }

  /** A tap takes the number of the choice. Otherwise what the player has chosen stays. */
  private __selectChangeHandler(isTapped = false): void {
    const choice = this.choiceList.selectedItem as CharmVo | null;
    if (!choice) return;
    this._goodsInfo.tid = choice.tid;
    // Say the first choice stands for 1 rose and the player picks 5. A goods update comes without
    // a tap, so 5 stays; a tap on a choice of 99 makes it 99, and a tap back on the first makes it
    // 1 again.
    if (isTapped || !this.currSelectedCount) this.currSelectedCount = choice.num;
    this.updateCurrSelectedCount();
    showPart(this.effectLab, this.choiceList.selectedIndex === GREAT);
    showPart(this.buyGroup, this.choiceList.selectedIndex === FREE);
  }

  /** From one to as many as the player has. */
  private updateCurrSelectedCount(): void {
    const owned = heldCount(this._goodsInfo.tid);
    this.ownLab.text = Language.getString('charm_owned', owned);
    // With no roses held the limit is still 1, so the picker keeps a valid range. The dot then
    // stays off, as 0 is less than the count.
    this.countPicker.maxCount = Math.max(1, owned);
    if (this.choiceList.selectedIndex === FREE) this.countPicker.selectedCount = this.currSelectedCount;
    showDot(this.sendBtn, owned >= this.currSelectedCount);
  }

  private __updatePayerHeadHandler(): void {
    const card = App.chat.playerInfoList[this.uid]?.basicInfo;
    // Until the card has come there is nothing to show; its arrival calls this again.
    if (!this.initFinish || !card) return;
    const { name, familyname, grade, cap, head, hGrade, hfrm, hfGrade, sex, vip } = card;
    // A player without a place yields 0, which the text for the label below replaces by words.
    const place = App.charm.getRank(this.uid, this.rankType);
    this.nameLab.text = Language.getString('458', name);
    this.familyLab.text = Language.getString('sword23', familyname || Language.getString('rename3'));
    this.levelLab.text = Language.getString('apprentice7', grade || 1);
    this.capLab.text = Language.getString('godrank08', NumberUtil.toString(cap, 1));
    this.rankLab.text = Language.getString('510', place || Language.getString('public042'));
    this.headCell.setData(head || 1, hGrade, hfrm, hfGrade, sex);
    showPart(this.vipGroup, vip > 0);
    if (vip > 0) this.vipView.setNumber(vip, BitmapNumberType.VIP_TYPE, DIGIT_GAP);
  }

  private __sendHandler(): void {
    const { uid, vo, currSelectedCount: num } = this;
    const { tid } = this._goodsInfo;
    // Without a bag there is no id to name in the request. Payment is checked for the kind and
    // number that would be sent, so a shortage stops here, before any message.
    if (!vo || !canPay({ tid, count: num })) return;
    sendOnce(
      this,
      () => CharmMsgProxy.sendSendCharm(vo.id, { op: CharmOp.SEND, uid, tid, num }),
      // What the whole realm hears of others isn't the answer.
      GOODS_TAKEN,
    );
  }
}
