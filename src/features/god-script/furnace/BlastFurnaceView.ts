/*
 * Draws the foods in a ring, keeps one of them chosen, and shows below the ring either what that
 * food costs or how far it has cooked. A tap on a food, a change of goods and news of the furnace
 * all end in updateFood, which reads the status from App.godScript and fills the matching group,
 * while the heartbeat drives the countdown. Requests go out through ask and change nothing here
 * themselves: the view follows once GOD_SCRIPT_BALAST_UPDATE arrives. initView has to run before
 * initData, which chooses from the items built there.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { DateUtil } from '#core/text/DateUtil';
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
  parseMarkup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot, showDue } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { FINISHED, IDLE, RUNNING } from '../board/GodScriptManager.ts';
import { FurnaceOp, GodScriptMsgProxy } from '../board/GodScriptMsgProxy.ts';
import { BlastFurnaceItem } from './BlastFurnaceItem.ts';
import { BlastFurnacePopUi } from './BlastFurnacePopUi.ts';
import { furnaceFoods, recipeOf } from './recipes.ts';
import { canCook, canCookAny } from './rules.ts';

/** The middles of the places around the furnace. */
const PLACES = [
  [36, 182],
  [222, 38],
  [92, 78],
  [352, 78],
  [92, 286],
  [222, 326],
  [352, 286],
  [408, 182],
] as const;
const { GOD_SCRIPT_BALAST_UPDATE, GOD_SCRIPT_HELP_UPDATE, GOODS_UPDATE } = GEvent;

/** Foods around the furnace. The chosen one is cooked, waited for, and taken out. */
export class BlastFurnaceView extends BaseUI {
  /**
   * The names of these parts are the ids in the BlastFurnaceView skin, so a rename has to happen
   * in both. With declare, no field is emitted that could overwrite a part with undefined.
   */
  declare itemGroup: Group;
  declare foodLab: Label;
  declare descGroup: DisplayObject;
  declare descLab: Label;
  declare beginGroup: DisplayObject;
  declare itemList: List;
  declare timeLab: Label;
  declare sureBtn: Button;
  declare doGroup: DisplayObject;
  declare culProLab: Label;
  declare culPro: ProgressBar;
  declare helpBtn: Button;
  declare getBtn: Button;
  declare getAllBtn: Button;
  declare oneKeyBtn: Button;
  private items: BlastFurnaceItem[] = [];
  /**
   * Null until initData or a tap chooses a food. Until then template is undefined and food is 0.
   */
  private current: BlastFurnaceItem | null = null;
  /** How the chosen food is drawn. */
  private status: number = IDLE;

  /** The chosen food. */
  private get template(): UpgradeTemp | undefined {
    return this.current?.data;
  }

  private get food(): number {
    return this.template ? UpgradeTemplate.getSubTypeByTid(this.template.tid) : 0;
  }

  override initView(): void {
    // A place without a template is skipped but still counted, so the foods after it keep their
    // own places. PLACES has eight entries, and a ninth food would throw at the destructuring
    // below.
    for (const [place, template] of furnaceFoods().entries()) {
      if (!template) continue;
      const item = GObj.create(BlastFurnaceItem);
      const [x, y] = PLACES[place];
      // PLACES holds middles while x and y are corners, and an item is 72 wide and high: [36, 182]
      // becomes x 0, y 146.
      this.itemGroup.addChild(Object.assign(item, { x: x - 36, y: y - 36, itemIndex: place }));
      item.data = template;
      item.addEventListener(Events.TOUCH_TAP, () => this.select(item));
      this.items.push(item);
    }
    // Both buttons are shown only for a finished food, so their dots can stay lit for good.
    for (const button of [this.getBtn, this.getAllBtn]) showDot(button, true);
    // updateFood returns early while nothing is chosen, so these parts have to start hidden.
    for (const part of [this.beginGroup, this.doGroup, this.descGroup]) part.visible = false;
  }

  override initEvent(): void {
    const taps: [Button, () => void][] = [
      [this.sureBtn, this.__sureHandler],
      [this.getBtn, () => this.ask(FurnaceOp.COLLECT, this.food)],
      [this.getAllBtn, () => this.ask(FurnaceOp.COLLECT_ALL)],
      [this.oneKeyBtn, this.__oneKeyHandler],
      [this.helpBtn, () => App.ui.popup(null, BlastFurnacePopUi, this.template)],
    ];
    // Two of the handlers are plain methods and would lose their this without the third argument.
    for (const [button, tapped] of taps) button.addEventListener(Events.TOUCH_TAP, tapped, this);
    this.listen(KsEvent.HEARTBEAT, this.countDown);
    // Choosing the same food again reads its status afresh, which replaces whatever countDown had
    // assumed.
    this.listen(GOD_SCRIPT_BALAST_UPDATE, () => this.current && this.select(this.current));
    this.listen([GOD_SCRIPT_BALAST_UPDATE, GOD_SCRIPT_HELP_UPDATE, GOODS_UPDATE], this.updateDots);
    // What the player holds stands beside what is needed.
    this.listen(GOODS_UPDATE, this.updateFood);
  }

  override initData(): void {
    // Looked up by place, because items[0] belongs to a later place when the first one has no
    // food. In that case nothing is chosen yet.
    const first = this.items.find(({ itemIndex }) => itemIndex === 0);
    if (first) this.select(first);
    this.updateDots();
    GodScriptMsgProxy.sendGodSeatAlchemy(FurnaceOp.ASK, 0, Number(App.playerVo.uid));
  }

  private select(chosen: BlastFurnaceItem): void {
    this.current = chosen;
    for (const item of this.items) item.selected = item !== chosen;
    this.updateFood();
  }

  private updateFood(): void {
    const { template, food } = this;
    if (!template) return;
    this.foodLab.text = template.name ?? '';
    const words = TemplateManager.getConfigValue3<Record<string, { desc?: string }>>(
      'god_seat_food_alchemy_decs',
    )?.[template.tid]?.desc;
    showPart(this.descGroup, !!words);
    if (words) this.descLab.textFlow = parseMarkup(words);
    // The order matters. The status decides whether the cost is drawn at all, and countDown comes
    // last so that a running food whose time is up turns to finished now and not at the next
    // heartbeat.
    this.updateStatus(App.godScript.getAlchemStatus(food));
    if (this.status === IDLE) this.showCost(template);
    this.countDown();
  }

  private showCost(template: UpgradeTemp): void {
    const { cost, seconds } = recipeOf(template);
    // Each cell carries both numbers: with 1 held of 2 needed, count is 1 and needCount is 2.
    const cells = cost.map(({ tid, count: needCount }) =>
      Object.assign(GObj.create(GoodsInfo), { tid, count: App.goods.getGoodsCount(tid), needCount }),
    );
    this.itemList.dataProvider = new ArrayCollection(cells);
    this.timeLab.text = DateUtil.formatDateBySec5(seconds);
    showDue(this.sureBtn, RedPointUtils.checkGodScriptBlastItemRedPoint(this.food));
  }

  private updateStatus(status: number): void {
    this.status = status;
    showPart(this.beginGroup, status === IDLE);
    showPart(this.doGroup, status !== IDLE);
    showPart(this.helpBtn, status === RUNNING);
    for (const button of [this.getBtn, this.getAllBtn]) showPart(button, status === FINISHED);
    // A running food gets its label and bar from countDown, and an idle one has doGroup hidden. A
    // finished one is filled here, since countDown does nothing once the status is no longer
    // RUNNING.
    if (status !== FINISHED) return;
    this.culProLab.text = Language.getString('godscript_15');
    this.culPro.value = 100;
  }

  /** What is ready can be taken at once, before the server says so. */
  private countDown(): void {
    const cooks = App.godScript.godSeatAlchemData[this.food];
    if (this.status !== RUNNING || !cooks) return;
    const { at_: start, ae_: end } = cooks;
    const now = App.clock.serverSecond;
    if (now >= end) {
      this.updateStatus(FINISHED);
      return;
    }
    // Here end still lies ahead, so the time left is above zero. With start 100, end 130 and now
    // 110 the label gets 20 seconds and the bar about 33.
    this.culProLab.text = Language.getString('godscript_5', DateUtil.formatDateBySec4(end - now));
    this.culPro.value = (100 * (now - start)) / (end - start);
  }

  private updateDots(): void {
    showDot(this.helpBtn, RedPointUtils.checkBlastHelpRedPoint());
    showDot(this.oneKeyBtn, RedPointUtils.checkBlastDoRedPoint());
  }

  private __sureHandler(): void {
    if (canCook(this.food)) this.ask(FurnaceOp.START, this.food);
    else msgTip(Language.getString('godscript_21'));
  }

  private __oneKeyHandler(): void {
    // The rule behind the dot can say no although the goods would do, namely when enough of the
    // food is held already. canCookAny tells that refusal from a plain lack of goods.
    if (RedPointUtils.checkBlastDoRedPoint()) this.ask(FurnaceOp.START_ALL);
    else msgTip(Language.getString(canCookAny() ? 'furnace_enough' : 'godscript_21'));
  }

  private ask(...values: Parameters<typeof GodScriptMsgProxy.sendGodSeatAlchemy>): void {
    sendOnce(this, () => GodScriptMsgProxy.sendGodSeatAlchemy(...values), GOD_SCRIPT_BALAST_UPDATE);
  }
}
