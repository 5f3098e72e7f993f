/*
 * Draws one pack whose price depends on how many of it were bought, and sells it singly or in
 * bulk. The first bag of the record is the pack itself and holds the counts, while the first
 * condition of a bag describes a price step. Drawing and buying both start from haveGet of that
 * first bag. A single purchase goes through buyBag; the bulk one works out a count, asks for
 * confirmation and sends its own request.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { buyBag } from '#activities/bags';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { rewardSteps } from '#core/growth/rewardSteps';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { Alert } from '#widgets/dialogs/Alert';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { StepBar } from '#widgets/gifts/StepBar';
import { affordable, priceAt, tierAt } from './tiers.ts';

/** Lets players buy as many at once as their jade allows. */
const ONE_KEY = 6038;
/**
 * Kinds of money as p5 of a step names them; the gates of a single purchase pick the purse by
 * them.
 */
const GOLD = 2;
const JADE = 6;

/** One pack that becomes cheaper with each step on a bar. */
export class DiscountBagView extends ActivityPage {
  declare goodsList: PreviewList;
  declare stepBar: StepBar;
  declare boughtLab: Label;
  declare greatLab: Label;
  declare greatList: PreviewList;
  /** The price before, and the one now. */
  declare formerLab: Label;
  declare costLine: CostLine;
  declare buyBtn: Button;
  declare saleGroup: DisplayObject;
  declare doneLab: DisplayObject;
  declare allBtn: Button;
  protected override readonly time = PageTime.PACK;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.SWITCH_CHANGE, this.showAll);
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    this.allBtn.addEventListener(Events.TOUCH_TAP, this.__allHandler, this);
  }

  protected override draw({ bagList }: FunnyVo): void {
    const [main] = bagList;
    if (!main) return;
    const { haveGet, totalGet, totalFinish } = main;
    // Bags without a condition drop out here, so an index into steps is one on the bar, not one in
    // bagList.
    const steps = bagList.flatMap(({ conditionList: [step] }) => step ?? []);
    this.goodsList.goods = main.getGoods();
    this.greatList.goods = bagList.at(-1)?.getGoods() ?? [];
    // The test holds once p1 of a step is at most haveGet: with steps at 0, 5 and 10 and 5 packs
    // bought, it holds for the first two. Nothing can be claimed on this bar.
    this.stepBar.show(
      rewardSteps(
        steps.map(({ p1 = 0 }) => p1),
        haveGet,
        (index) => (steps[index].p1 ?? 0) <= haveGet,
      ),
      {
        preview: () => main.getGoods(),
        claim: () => {},
        answer: [],
        picture: 'relic/tag.png',
        label: ({ index }) => Language.getString('packs_discount', steps[index].value),
      },
    );
    this.boughtLab.textFlow = Language.getFlow('funny5', haveGet, totalGet);
    this.greatLab.textFlow = Language.getFlow('funny6', totalFinish);
    this.formerLab.text = Language.getString(
      'packs_former',
      NumberUtil.goodsCount(tierAt(bagList, haveGet).p2 ?? 0),
    );
    this.costLine.price = priceAt(bagList, haveGet).goods;
    showPart(this.saleGroup, !main.isExhausted);
    showPart(this.doneLab, main.isExhausted);
    this.showAll();
  }

  /**
   * Runs from draw and on SWITCH_CHANGE, so the button follows its switch even when no new record
   * is drawn.
   */
  private showAll(): void {
    showPart(this.allBtn, isopen(ONE_KEY, false));
  }

  private __buyHandler(): void {
    const [main, ...others] = this.record?.bagList ?? [];
    if (!main) return;
    const { p3: price = 0, p5: money } = tierAt([main, ...others], main.haveGet);
    // A money gate lets the other kind pass: with p5 of 6, p3 of 30 and 20 jade, the gold gate
    // holds and the jade gate fails.
    const isOpen = passes(
      gate(() => money !== GOLD || App.playerVo.point >= price, '8'),
      gate(() => money !== JADE || App.playerVo.fjade >= price, 'moneyType6'),
      gate(() => !main.isExhausted, '34'),
    );
    if (isOpen) buyBag(this, main);
  }

  private __allHandler(): void {
    const [main] = this.record?.bagList ?? [];
    if (!main) return;
    const { fjade } = App.playerVo;
    const price = (bought: number) => App.funny.getDiscountMoney(bought);
    const isOpen = passes(
      gate(() => price(main.haveGet) <= fjade, 'moneyType6'),
      gate(() => !main.isExhausted, '34'),
    );
    if (!isOpen) return;
    // Count and total are settled before the dialog opens, and the request carries that same
    // count, so the player confirms the number that goes out.
    const { count, total } = affordable(price, main, fjade);
    const buy = () => FunnyMsgProxy.sendReceiveReward(main.id, count);
    Alert.show2({
      text: Language.getString('public156', total, count),
      confirmCall: () =>
        withBagRoom(main.getGoods(), () => void sendOnce(this, buy, [GEvent.FUNNY_USER_UPDATE])),
    });
  }
}
