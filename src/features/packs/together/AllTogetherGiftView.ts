/*
 * Shows the long table: the sums that all players and the player have brought, the rule for
 * joining in, and a button to recharge. Events are wired and the record is asked for once in
 * initEvent, the fixed rule is written in initData, and draw fills in what depends on the record.
 * The market page extends this class and swaps only its row and item renderer.
 */
import type { Activity } from '#activities/Activity';
import { ActivityPage } from '#activities/ActivityPage';
import { moneyText } from '#activities/BagRow';
import type { FunnyVo } from '#activities/FunnyVo';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type List } from '#engine';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { showPart } from '#widgets/dialogs/showPart';
import { togetherGift } from './activities.ts';

/** A long table: with all that players bring, another dish comes for everybody. */
export class AllTogetherGiftView extends ActivityPage {
  declare bagList: List;
  declare joinLab: Label;
  declare totalLab: Label;
  declare ownLab: Label;
  declare rechargeBtn: Button;
  /**
   * A subclass replaces this after the constructor here has finished, so row must not be read in
   * the constructor.
   */
  protected readonly row: Activity = togetherGift;

  constructor() {
    super();
    // Named outright so that the market page, which has no skin of its own, gets this one too.
    this.skinName = 'AllTogetherGiftViewSkin';
  }

  override initEvent(): void {
    super.initEvent();
    this.rechargeBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openRecharge());
    this.askAnew(this.row.type);
  }

  override initData(): void {
    super.initData();
    const rule = Language.getString('togethergift4', moneyText(1));
    this.joinLab.text = TolvaneUtil.tranString(rule);
  }

  /**
   * The sums are read from the first bag alone; without any bag both are 0.
   */
  protected override draw({ bagList: [first], isProcessing }: FunnyVo): void {
    showPart(this.rechargeBtn, isProcessing && isSold());
    for (const label of [this.joinLab, this.totalLab, this.ownLab]) showPart(label, isSold());
    const { totalFinish = 0, haveFinish = 0 } = first ?? {};
    this.totalLab.textFlow = Language.getFlow('togethergift13', moneyText(totalFinish));
    this.ownLab.textFlow = Language.getFlow('togethergift14', moneyText(haveFinish));
  }
}
