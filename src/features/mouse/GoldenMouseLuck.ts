/*
 * Shows the wheel of the chosen copy and runs its draws. The chosen place decides which bits,
 * prizes and price are read, and updateView brings all parts in line with it. A draw sends its
 * request, finds the new prize by comparing the server's bits with those last shown, turns the
 * wheel to it and only then refreshes. For that comparison the remembered bits must stay as they
 * are while a draw plays.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type ToggleButton, ToggleButtonGroup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import type { CostLine } from '#widgets/dialogs/CostLine';
import type { PointerWheel } from '#widgets/prizes/PointerWheel';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { copyName, copyTime } from './GoHeavenViewItem.ts';
import { CopyState, checkMousePveLuck, WHEELS } from './GoldMouseManager.ts';
import { GoldMouseMsgProxy } from './GoldMouseMsgProxy.ts';
import { ALL_DRAWN, COPIES, drawPrice, placesIn, prizeKey, STAGES } from './rules.ts';

/** The wheels of cheese: one for each copy, until it is eaten up. */
export class GoldenMouseLuck extends BaseUI {
  declare luckDrawBtn1: ToggleButton;
  declare luckDrawBtn2: ToggleButton;
  declare luckDrawBtn3: ToggleButton;
  declare luckDrawBtn4: ToggleButton;
  declare luckDrawBtn5: ToggleButton;
  declare machine: PointerWheel;
  declare countDown: Label;
  declare costLine: CostLine;
  declare goBtn: Button;
  private readonly btnGroup = new ToggleButtonGroup();
  /**
   * Counts from 0 like the buttons and the list of copies; the copy's own number is one higher.
   */
  private currSelect = 0;
  /** The prizes of the wheel on show that were drawn, as the player has seen them. */
  private _hadGetInfo = 0;
  /**
   * The result is the first place that is drawn now but was not when the view last refreshed. With
   * 5 remembered (places 0 and 2) and 13 recorded (places 0, 2 and 3), it is place 3; with no
   * difference it is undefined.
   */
  private readonly draw = new PrizeDraw<number>({
    view: this,
    buttons: [],
    event: GEvent.GOLD_MOUSE_LUCK_INFO,
    // News of other wheels say nothing here.
    result: () => placesIn(this.taken).find((place) => !placesIn(this._hadGetInfo).includes(place)),
    reveal: (place, done) => this.reveal(place, done),
    // Refreshing takes the new prize into _hadGetInfo, so the next draw does not find it again.
    settled: () => this.updateView(),
  });

  private get copy(): number {
    return this.currSelect + 1;
  }

  /**
   * A copy without a record counts as a wheel with nothing drawn.
   */
  private get taken(): number {
    return App.goldMouse.goldLuckInfo[this.copy] ?? 0;
  }

  private get copyBtns(): ToggleButton[] {
    return [this.luckDrawBtn1, this.luckDrawBtn2, this.luckDrawBtn3, this.luckDrawBtn4, this.luckDrawBtn5];
  }

  override initView(): void {
    for (const [place, button] of this.copyBtns.entries()) {
      button.label = String(place + 1);
      this.btnGroup.addToggleButton(button);
    }
    const copies = Array.from({ length: COPIES }, (_, place) => place);
    // Starts at the first copy where a prize can be drawn; findIndex gives -1 if there is none,
    // which becomes the first copy.
    this.currSelect = Math.max(
      copies.findIndex((place) => checkMousePveLuck(place + 1)),
      0,
    );
    // Set after currSelect, so a change event for this choice would find both equal and do
    // nothing.
    this.btnGroup.selectedIndex = this.currSelect;
  }

  override initEvent(): void {
    this.btnGroup.addEventListener(Events.CHANGE, this.__btnGroupChangeHandler, this);
    this.goBtn.addEventListener(Events.TOUCH_TAP, this.__doBtnHandler, this);
    this.listen(KsEvent.HEARTBEAT, this.__countDownHandler);
    this.listen(GEvent.GOODS_UPDATE, this.upDataRedPoint);
    // A refresh during a draw would overwrite _hadGetInfo and mark the prize as gone before the
    // wheel has stopped; the draw refreshes by itself once settled.
    this.listen(GEvent.GOLD_MOUSE_LUCK_INFO, () => this.draw.isPlay || this.updateView());
  }

  override initData(): void {
    this.updateView();
  }

  override dispose(): void {
    // The group is made by this view and is no part of its skin, so it is disposed of here.
    this.btnGroup.dispose();
    super.dispose();
  }

  private updateView(): void {
    if (!isopen(WHEELS, false)) return;
    const variant = App.goldMouse.isGoldPveType();
    this._hadGetInfo = this.taken;
    // A draw looks up its prize in this list by place, so each key has to yield exactly one prize;
    // two under one key would shift all later ones.
    this.machine.prizes = Array.from({ length: STAGES }, (_, place) =>
      TemplateManager.getPreviewGInfoByKey(prizeKey(variant, this.copy, place + 1)),
    ).flat();
    this.machine.gone = placesIn(this.taken);
    this.costLine.cost = drawPrice(this.copy);
    this.upDataRedPoint();
    this.__countDownHandler();
  }

  /**
   * Runs on changes of goods too, as the price decides whether a prize can be drawn.
   */
  private upDataRedPoint(): void {
    for (const [place, button] of this.copyBtns.entries()) showDot(button, checkMousePveLuck(place + 1));
    showDot(this.goBtn, checkMousePveLuck(this.copy));
  }

  private __countDownHandler(): void {
    const time = copyTime(App.goldMouse.allGoldMouseCopyInfo()[this.currSelect]);
    this.countDown.text = `${copyName(this.copy)}\n${time}`;
  }

  private __doBtnHandler(): void {
    if (this.draw.isPlay) {
      msgTip(Language.getString('holidayFunny11'));
      return;
    }
    // Read once, so that the checks of the state, the price and the request all name the same
    // copy.
    const { copy } = this;
    // A copy that is over fails the first gate and a closed one only the second, so each has its
    // own text.
    this.draw.start({
      gates: [
        gate(() => App.goldMouse.isCopyOpen(copy) !== CopyState.OVER, 'public132'),
        gate(() => App.goldMouse.isCopyOpen(copy) === CopyState.OPEN, 'public134'),
        gate(() => this.taken !== ALL_DRAWN, 'gold_mouse_3'),
      ],
      price: drawPrice(copy),
      prizes: this.machine.prizes,
      send: () => GoldMouseMsgProxy.luckDraw(copy),
    });
  }

  private reveal(place: number, done: () => void): void {
    // Undefined if the list has nothing at this place; the wheel still turns and done is still
    // called, only no prize is shown.
    const prize: GoodsInfo | undefined = this.machine.prizes[place];
    this.machine.reveal([place], () => {
      // Whoever looks at the copies meanwhile finds it in his bag.
      if (prize && this.visible && this.parent?.visible) showPrizes([prize], UIConst.GOLDEN_MOUSE);
      done();
    });
  }

  /** A wheel can be chosen whose copy is open, while none turns. */
  private __btnGroupChangeHandler(): void {
    const { selectedIndex } = this.btnGroup;
    // Also ends the event that putting back the old choice below may raise.
    if (selectedIndex === this.currSelect) return;
    const state = App.goldMouse.isCopyOpen(selectedIndex + 1);
    if (state !== CopyState.OPEN || this.draw.isPlay) {
      // The button has already switched by now, so the group is set back to the wheel still on
      // show.
      this.btnGroup.selectedIndex = this.currSelect;
      if (state === CopyState.OVER) msgTip(Language.getString('public132'));
      else if (state === CopyState.CLOSED) this.offerEntry(selectedIndex);
      return;
    }
    // Must change before the refresh, which reads copy and taken through it.
    this.currSelect = selectedIndex;
    this.updateView();
  }

  /**
   * A closed copy opens early for a VIP grade, so the dialog names that grade and leads to the
   * recharge.
   */
  private offerEntry(place: number): void {
    const { nvip } = App.goldMouse.allGoldMouseCopyInfo()[place];
    const text = Language.getString('gold_mouse_12', copyName(place + 1), nvip);
    Alert.show2({ text, confirmCall: () => SwitchHelps.openRecharge() });
  }
}
