/*
 * Lets the player choose an egg, smash one or ten with its hammers, and claim rewards for the
 * number smashed. The chosen kind, eggType, steers everything: the bag, the preview, the prices,
 * the tip and the reward are all looked up by it. A draw goes from a button to the flow, which
 * sends the request, waits for SHELL_EGGS_INFO and hands the answer to reveal. Counts aren't kept
 * here; updateProp reads them anew whenever eggs or goods change.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { drawTimes } from '#activities/draws/DrawPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { SummerPartyBoxPopUi } from '#activities/SummerPartyBoxPopUi';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import {
  type Button,
  type CheckBox,
  Events,
  type Label,
  type ProgressBar,
  parseMarkup,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { GoodsBox } from '#widgets/gifts/GoodsBox';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import { awardOf, hammerOf, kindOf } from './activities.ts';
import type { EggNest } from './EggNest.ts';
import { GoldEggsMsgProxy, type Smashed } from './GoldEggsMsgProxy.ts';
import { GoldEggsRankPop } from './GoldEggsRankPop.ts';

/**
 * A place among the buttons, counted from 0. The bags, rewards and previews count kinds from 1,
 * hence the + 1 wherever eggType meets them.
 */
const DIAMOND = 2;
/**
 * Takes the place of the record's p4 in the preview key if that is null or undefined.
 */
const PREVIEW = 630;

/** The strip that rolls by names some of them twice. */
const distinct = (goods: readonly GoodsInfo[]): GoodsInfo[] => [
  ...new Map(goods.map((one) => [one.tid, one])).values(),
];

/** An egg of one of three metals, and the hammer for it. */
export class GoldEggsView extends ActivityPage {
  declare machine: EggNest;
  declare goldBtn: ToggleButton;
  declare platinumBtn: ToggleButton;
  declare diamondBtn: ToggleButton;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  declare tipLab: Label;
  declare curLab: Label;
  declare culPro: ProgressBar;
  declare haveBtn: Button;
  declare rankBtn: Button;
  declare previewBtn: Button;
  declare effctChecbox: CheckBox;
  declare previewRewSc: PreviewList;
  private readonly kinds = new ToggleButtonGroup();
  private flow!: PrizeDraw<Smashed>;
  private eggType = DIAMOND;

  override initView(): void {
    super.initView();
    // The order of adding gives each button its index, and that index is used as eggType. It must
    // stay gold, platinum, diamond.
    for (const button of this.kindBtns) this.kinds.addToggleButton(button);
    showPart(this.effctChecbox, App.vip.vipInfo.vipGrade >= StaticData.SKIP_LUCKDRAW_ANIMATION);
  }

  override initEvent(): void {
    super.initEvent();
    const { oneBtn, tenBtn, kinds } = this;
    // The kind buttons are handed over along with the two draw buttons, as a change of egg during
    // a draw would move the machine and the reward to another kind.
    this.flow = new PrizeDraw<Smashed>({
      view: this,
      buttons: [oneBtn.drawBtn, tenBtn.drawBtn, ...this.kindBtns],
      event: GEvent.SHELL_EGGS_INFO,
      // The payload of the event is the result as it stands.
      result: (smashed?: Smashed) => smashed,
      reveal: (smashed, done) => this.reveal(smashed, done),
    });
    kinds.addEventListener(Events.CHANGE, this.__selectEggTypeHandler, this);
    this.haveBtn.addEventListener(Events.TOUCH_TAP, this.__haveAwardHandler, this);
    this.previewBtn.addEventListener(Events.TOUCH_TAP, () =>
      GObj.create(SummerPartyBoxPopUi).show(distinct(this.goods)),
    );
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, GoldEggsRankPop));
    // Hammers are goods, so a change in the player's goods alters the dots even when no egg
    // message comes.
    this.listen([GEvent.GOLD_EGGS_INFO, GEvent.GOODS_UPDATE], this.updateProp);
  }

  override initData(): void {
    this.funnyData = App.funny.goldEggsVo;
    // Comes after the record is set, because the choice of kinds is read from its bags.
    this.updateEggBtn();
  }

  protected override draw(_record: FunnyVo): void {
    this.updateProp();
  }

  private get kindBtns(): ToggleButton[] {
    return [this.goldBtn, this.platinumBtn, this.diamondBtn];
  }

  /** The bag of the chosen kind. */
  private get bagData(): FunnyBagData | undefined {
    // Undefined if the activity has no egg of this kind; updateProp then leaves the page as it is.
    return this.record?.bagList.find((bag) => kindOf(bag) === this.eggType + 1);
  }

  private updateEggBtn(): void {
    const kinds = (this.record?.bagList ?? []).map(kindOf);
    for (const [index, button] of this.kindBtns.entries()) showPart(button, kinds.includes(index + 1));
    // Diamond if there is one, else the kind of the last bag: kinds 1 and 2 give 2 - 1 = 1,
    // platinum. Without bags it falls back to 2.
    const best = kinds.includes(DIAMOND + 1) ? DIAMOND : (kinds.at(-1) ?? DIAMOND + 1) - 1;
    this.kinds.selectedIndex = best;
    // Called directly, so that machine, preview and prices are set up even if the index is the one
    // it was.
    this.__selectEggTypeHandler();
  }

  private __selectEggTypeHandler(): void {
    // A group without a choice has index -1, which counts as gold here.
    this.eggType = Math.max(this.kinds.selectedIndex, 0);
    this.machine.metal = this.eggType;
    const { goods } = this;
    // A kind without a preview leaves the former strip standing.
    if (goods.length) this.previewRewSc.goods = goods;
    this.updateProp();
  }

  /** What may be in an egg of the kind, without counts. */
  private get goods(): GoodsInfo[] {
    // For platinum and no p4 the key is 630_2_1. Of each entry only the goods number is kept:
    // 101,5 becomes 101,0.
    const text = TemplateManager.getPreviewByKey(`${this.record?.p4 ?? PREVIEW}_${this.eggType + 1}_1`);
    return (text?.split('|') ?? []).flatMap((one) => goodsList(`${one.split(',')[0]},0`));
  }

  private updateProp(): void {
    const { bagData, record } = this;
    if (!bagData || !record) return;
    const hammer = hammerOf(bagData);
    for (const [button, count, key] of [
      [this.oneBtn, 1, 'goldEggs4'],
      [this.tenBtn, 10, 'goldEggs5'],
    ] as const)
      button.show({
        label: Language.getString(key),
        goods: `${hammer},${count}`,
        waits: !record.isProcessing,
        // The closure holds the bag and count of this pass. That is why a change of egg must run
        // updateProp again: otherwise the buttons would still smash the former kind.
        draw: (price) =>
          this.flow.start({
            gates: drawTimes(record),
            price,
            prizes: StaticData.CHECK_BAG_SIZE,
            send: () => GoldEggsMsgProxy.sendSmashEgg(bagData.id, count),
          }),
      });
    // One hammer lights the first dot, and only ten light the second.
    showDot(this.oneBtn.drawBtn, heldCount(hammer) >= 1);
    showDot(this.tenBtn.drawBtn, heldCount(hammer) >= 10);
    for (const [index, button] of this.kindBtns.entries()) showDot(button, this.isDue(index + 1));
    // The first condition is there for certain: the bag was found by its kind, and kindOf gives 0
    // for a bag without conditions, which matches no egg.
    const [{ p2, p3, p4 }] = bagData.conditionList;
    // Goods by their numbers; whatever else stands there is told as it came.
    const nameOf = (what: number | string = '') =>
      TemplateManager.getGoodsTempsById(Number(what))?.name ?? String(what);
    const names = [p2, p3, p4].map((what) => nameOf(what));
    const tip = ['goldEggs61', 'goldEggs62', 'goldEggs63'] as const;
    this.tipLab.text = Language.getString(tip[this.eggType], names[0], names[1], names[2]);
    this.showAward();
  }

  /** A reward waits, or a hammer. */
  private isDue(kind: number): boolean {
    const bag = this.record?.bagList.find((one) => kindOf(one) === kind);
    const { isCome, isReached } = awardOf(kind);
    return (isCome && isReached) || (!!bag && heldCount(hammerOf(bag)) > 0);
  }

  private showAward(): void {
    // isCome means that some reward of the kind is still unclaimed. Once all are claimed, awardOf
    // may give the last one to show, and reached without isCome reads as over.
    const { smashed, need, isCome, isReached } = awardOf(this.eggType + 1);
    const isOver = isReached && !isCome;
    this.curLab.textFlow = parseMarkup(
      isOver ? Language.getString('goldEggs27') : Language.getString('goldEggs3', smashed, need),
    );
    this.haveBtn.touchEnabled = !isOver;
    // 30 of 40 fill the bar to 75, and 50 of 40 stop at 100. A need of 0 would divide by zero, so
    // it gives an empty bar.
    this.culPro.value = need ? Math.min(100, (smashed / need) * 100) : 0;
    showDot(this.haveBtn, isReached && isCome);
  }

  /** Shows what the next reward holds, or claims it. */
  private __haveAwardHandler(): void {
    const { bag, isCome, isReached } = awardOf(this.eggType + 1);
    if (!bag) return;
    const goods = bag.getGoods();
    // The same button serves both ends: it only shows the goods until the reward is reached and
    // unclaimed.
    if (!isReached || !isCome) GObj.create(GoodsBox).show(goods);
    else
      withBagRoom(
        goods,
        () =>
          void sendOnce(this, () => GoldEggsMsgProxy.sendHaveGoldEggAward(bag.id), GEvent.FUNNY_USER_UPDATE),
      );
  }

  private reveal({ list }: Smashed, done: () => void): void {
    const goods = list.flatMap(({ tid, count }) => goodsList(`${tid},${count}`));
    const seen = () => {
      // The draw is finished before the prizes are shown.
      done();
      showPrizes(goods);
    };
    // With the box ticked the egg isn't played at all. Otherwise the prizes are told when the
    // flash has grown, and shown once the nest is restored. The places are empty because this
    // machine has a single egg.
    if (this.effctChecbox.selected) seen();
    else this.machine.reveal([], seen, () => tellWon(goods));
  }
}
