/*
 * Shows one layer of the abyss and sends its three requests: to cast the nets, to open a layer and
 * to claim the gift for luck. Everything on the page is derived from the record by way of diveOf,
 * cellsOf and needsOf, and the cells are kept so that casting, revealing and unlocking refer to
 * the bags on the board. A cast runs through flow, which takes the answer from GUI_XU_LUCK_UPDATE,
 * has it revealed and then lets the page be drawn again.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { gate } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type ProgressBar } from '#engine';
import { showDot, showDue } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import type { FlashBoard } from '#widgets/prizes/FlashBoard';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { cellsOf, diveOf, needsOf } from './activities.ts';
import { isAward, isBig, layerOf } from './layers.ts';
import type { Catch } from './RozerLuckMsgProxy.ts';

/** How the next layer is opened, or the first one again. */
const Unlock = { NEXT: 1, AGAIN: 2 } as const;

/** Nets go down into the abyss. Below each layer lies a richer one, which jade opens. */
export class RozerLuckView extends ActivityPage {
  declare machine: FlashBoard;
  declare layerLab: Label;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  declare drawGroup: DisplayObject;
  /** Says that the layer is empty, and what the way down costs. */
  declare nextGroup: DisplayObject;
  declare descLab1: Label;
  declare descLab2: Label;
  declare unLockBtn: Button;
  /** The gift for luck. */
  declare costIcon: GoodsItemView;
  declare culPro: ProgressBar;
  declare culProLab: Label;
  declare luckNumDesc: Label;
  declare getBtn: Button;
  /** The best prize of each layer. */
  declare itemList: PreviewList;
  protected override readonly time = PageTime.DRAW;
  /**
   * Created in initEvent, which has to run before the first draw, as draw reads isPlay from it at
   * once.
   */
  private flow!: PrizeDraw<Catch[]>;
  /**
   * The bags on the board, in the order of their places. An index in here is the place that the
   * machine lights up.
   */
  private cells: readonly FunnyBagData[] = [];

  override initEvent(): void {
    super.initEvent();
    const { oneBtn, tenBtn, unLockBtn, getBtn } = this;
    this.flow = new PrizeDraw<Catch[]>({
      view: this,
      buttons: [oneBtn.drawBtn, tenBtn.drawBtn],
      event: GEvent.GUI_XU_LUCK_UPDATE,
      reveal: (won, done) => this.reveal(won, done),
      // Catches up on record changes that draw has passed over during the play.
      settled: () => this.record && this.draw(this.record),
    });
    // A new number of tickets changes nothing but the dots, so the board is left as it is.
    this.listen(GEvent.GUI_XU_ITEM_UPDATE, () => this.record && this.showDots(this.record));
    unLockBtn.addEventListener(Events.TOUCH_TAP, this.unlock, this);
    getBtn.addEventListener(Events.TOUCH_TAP, this.claim, this);
  }

  /** What was won stays in sight until the lights have found it. */
  protected override draw(record: FunnyVo): void {
    // A cast can empty the layer, and cellsOf would then return the bags of the next one. The
    // catch could no longer be found among the cells, so they must not change before the reveal is
    // over.
    if (this.flow.isPlay) return;
    const { isDone, isLast, price, score, goal, layer } = diveOf(record);
    this.cells = cellsOf(record);
    this.machine.prizes = this.cells.flatMap((bag) => bag.getGoods()[0] ?? []);
    this.machine.great = String(this.cells.findIndex(isBig));
    // Index 0 is the single cast and 1 the cast of ten, in needsOf as well as in the pair of
    // buttons, so both orders have to agree.
    for (const [index, need] of needsOf(record).entries())
      [this.oneBtn, this.tenBtn][index].show({
        label: Language.getString(index ? 'gui_xu_2' : 'gui_xu_1'),
        goods: `${StaticData.GUI_XU_LUCK_COST},${need}`,
        waits: !record.isProcessing,
        draw: () => this.play(index ? 10 : 1, need),
      });
    this.layerLab.text = Language.getString('abyss_layer', layer);

    this.culProLab.text = Language.getString('public022', score, goal);
    // Rounded down, so that the bar is full only when the goal is reached: 199 of 200 gives 99.
    // Luck beyond the goal stays at 100.
    this.culPro.value = Math.min(100, Math.floor((score / goal) * 100));
    this.luckNumDesc.text = Language.getString('gui_xu_4', Math.max(goal - score, 0));
    this.costIcon.data = this.award?.getGoods()[0] ?? null;
    // The filter returns a new array, so sorting it leaves the order of the record's own list
    // alone.
    const big = record.bagList.filter(isBig).sort((a, b) => layerOf(a) - layerOf(b));
    this.itemList.goods = big.flatMap((bag) => bag.getGoods()[0] ?? []);

    // Nobody pays for a layer from which nothing can be drawn any more.
    const isNextDue = isDone && record.isProcessing;
    // Once the activity is no longer processing, an emptied layer shows the draw buttons again,
    // and these are then told to wait.
    showPart(this.nextGroup, isNextDue);
    showPart(this.drawGroup, !isNextDue);
    this.descLab1.textFlow = Language.getFlow('southrelic1', price);
    this.descLab2.text = Language.getString(isLast ? 'southrelic38' : 'southrelic37');
    this.unLockBtn.label = Language.getString(isLast ? 'southrelic40' : 'southrelic39');
    this.showDots(record);
  }

  private get award(): FunnyBagData | undefined {
    // If several bags are gifts for luck, the last one in the list counts, for the icon, the dot
    // and the claim alike.
    return this.record?.bagList.findLast(isAward);
  }

  private showDots(record: FunnyVo): void {
    const { isDone, score, goal } = diveOf(record);
    for (const [index, need] of needsOf(record).entries())
      showDot(
        [this.oneBtn, this.tenBtn][index].drawBtn,
        record.isProcessing && !isDone && App.funny.rozErLuckItemNum >= need,
      );
    // Unlike the casts, the gift does not depend on isProcessing. With a p5 of 100 and one gift
    // taken, the goal is 100 × 2 = 200.
    showDue(this.getBtn, score >= goal && !this.award?.haveGet);
  }

  private play(count: 1 | 10, need: number): void {
    const { record, cells } = this;
    // On an emptied layer a tap does nothing while the activity is processing. Afterwards it goes
    // on to the first gate, which then fails with its own text.
    if (!record || (diveOf(record).isDone && record.isProcessing)) return;
    this.flow.start({
      gates: [
        gate(() => record.isExist && record.isProcessing, 'auction14'),
        gate(() => App.funny.rozErLuckItemNum >= need, 'public015'),
      ],
      prizes: StaticData.CHECK_BAG_SIZE,
      send: () => PlayerMsgProxy.sendFunnyCopyLuck(count, cells[0].id),
    });
  }

  private reveal(won: readonly Catch[], done: () => void): void {
    const bags = this.record?.bagList ?? [];
    // In a catch, tid is the id of a bag, not of the goods inside. The goods' tid is therefore
    // looked up in the record, while the count is taken from the message.
    const caught = won.flatMap(({ tid, count }) => {
      const goods = bags.find(({ id }) => id === tid)?.getGoods()[0];
      return goods ? Object.assign(GObj.create(GoodsInfo), { tid: goods.tid, count }) : [];
    });
    const places = won.map(({ tid }) => this.cells.findIndex(({ id }) => id === tid));
    this.machine.reveal(places, () => {
      done();
      showPrizes(caught);
    });
  }

  private unlock(): void {
    const { record, cells } = this;
    if (!record) return;
    const { isDone, isLast, price } = diveOf(record);
    // The price belongs to the current layer: with prices of 100, 200 and 300, layer 2 costs 200
    // to leave, and layer 3, being the last, 300 to begin again.
    if (App.playerVo.fjade < price) SwitchHelps.openRecharge();
    else if (isDone) {
      const op = isLast ? Unlock.AGAIN : Unlock.NEXT;
      // After an emptied layer that is not the last, cells already holds the next one, so the id
      // sent from layer 2 is that of a bag on layer 3. The tip depends on what sendOnce returns.
      if (sendOnce(this, () => PlayerMsgProxy.sendUnLock(cells[0].id, { op }), GEvent.FUNNY_USER_UPDATE))
        msgTip(Language.getString(isLast ? 'southrelic42' : 'southrelic41'));
    }
  }

  private claim(): void {
    const { record, award } = this;
    if (!record || !award) return;
    const { score, goal } = diveOf(record);
    // Luck that equals the goal is enough.
    if (goal > score) msgTip(Language.getString('gui_xu_6'));
    else sendOnce(this, () => PlayerMsgProxy.sendGetBigAward(award.id), GEvent.FUNNY_USER_UPDATE);
  }
}
