/*
 * Turns touches on gems into swaps and plays what the server makes of them. A tap on two
 * neighbours or a drag leads to startSwapGrid, which changes the gems at once and then asks the
 * host; the host answers with playSteps or takeBack. Both end in letGo, which opens the board
 * again and reports idle. A cell's number is its row times the number of columns plus its column,
 * while the gems are kept by column first. Delayed steps hang on one timeline, so that a rebuild
 * can cancel them together.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { GApp } from '#core/GApp';
import { msgTip } from '#core/globals';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Language } from '#core/text/Language';
import { type DisplayObject, Ease, Events, type Label, Point, type TouchEvent, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { Alert } from '#widgets/dialogs/Alert';
import { EliminateItem } from './EliminateItem.ts';
import { areNeighbours, type Clearing } from './gems.ts';

/** A drag of so many pixels swaps at once, and one of so many when the finger leaves. */
const PULL = 60;
const NUDGE = 20;
const TAP_MS = 200;
const SWAP_MS = 300;
const REMOVE_MS = 600;
const FALL_MS = 260;
/** The privilege that brings purchases. */
const MORE = 57;
const GREATEST = 3;

interface Host {
  /** A swap stands on the board: the server decides what follows. */
  swap: (one: number, other: number) => void;
  /** Whether the event runs; if not, the player reads so. */
  mayPlay: () => boolean;
  buy: () => void;
  /** The board stands. */
  idle: () => void;
}

/**
 * The board: it shows the gems of `App.common.eliminateInfo`, has the player swap two of them, and plays what follows.
 * What follows comes from the server: `playSteps`, or `takeBack` when nothing does.
 */
export class EliminateGridView extends BaseUI {
  declare selImg_1: DisplayObject;
  declare selImg_2: DisplayObject;
  declare comboLab: Label;
  host: Host | null = null;
  /** The gems by column, and in each from the top. */
  readonly itemArr: EliminateItem[][] = [];
  /**
   * While it is set, new touches and taps are refused. Each path that sets it has to come to letGo
   * in the end, or the board stays shut.
   */
  private _disable = false;
  /**
   * Lets only one finger drag at a time. It stays set while a gem slides back.
   */
  private _isDown = false;
  /**
   * Any move event sets it, however short, and the touch no longer counts as a tap.
   */
  private _isMoveed = false;
  private _downTime = 0;
  private _downTarget: EliminateItem | null = null;
  /**
   * How far the finger was from the gem's origin at the start, so that the gem does not jump to
   * the finger.
   */
  private readonly off = new Point();
  /**
   * The pair of a swap stays here until the answer comes, as takeBack needs it to change the gems
   * back.
   */
  private item_1: EliminateItem | null = null;
  private item_2: EliminateItem | null = null;
  /** All steps that are still to come hang on it. */
  private readonly timeline = {};

  private get info() {
    return App.common.eliminateInfo;
  }

  /** Something moves, or the server thinks. */
  get isBusy(): boolean {
    return this._disable;
  }

  override removeEvent(): void {
    // No delayed step may run on a board that has been taken down, and the listeners on the stage
    // would outlive it.
    Tween.removeTweens(this.timeline);
    this.removeStageEvent();
  }

  // The board

  /** Puts up the gems as the server knows them. */
  build(): void {
    this.completeSkin();
    Tween.removeTweens(this.timeline);
    this.resetTouch();
    // Has to come before the gems are disposed of: the frames may hang on one of them, and this
    // brings them back to the board.
    this.select(null);
    for (const item of this.itemArr.flat()) item?.dispose();
    // The array itself is kept and only its contents are replaced, with one empty column for each
    // column of the board.
    this.itemArr.splice(0, Number.POSITIVE_INFINITY, ...Array.from({ length: MaxLevel.MAX_COLS }, () => []));
    for (const [key, kind] of Object.entries(this.info.map ?? {})) {
      const item = this.putGem(Number(key), kind);
      this.itemArr[item.cols][item.rows] = item;
      item.playBackOut();
    }
    this._disable = true;
    // The board stays shut for half a second while the gems come up, then letGo opens it and tells
    // the host.
    this.after(500, () => this.letGo());
  }

  /** Whether it shows what the server knows. */
  get isTrue(): boolean {
    const { map = {} } = this.info;
    const gems = this.itemArr.flat();
    // The number is compared too, since the gems alone would not show a cell that only the server
    // has filled. A missing map counts as an empty board.
    return (
      gems.length === Object.keys(map).length && gems.every((item) => map[item.position] === item.gemType)
    );
  }

  /** The middle of a cell, on the stage. */
  middleOf(position: number): Point {
    const { MAX_COLS, EIL_WIDTH, EIL_HEIGHT } = MaxLevel;
    // With 7 columns, position 9 would be row 1, column 2.
    const [row, column] = [Math.floor(position / MAX_COLS), position % MAX_COLS];
    return this.localToGlobal((column + 0.5) * EIL_WIDTH, (row + 0.5) * EIL_HEIGHT);
  }

  /**
   * Makes a gem at its resting place and has it listen for touches. Entering it into the columns
   * is left to the caller.
   */
  private putGem(position: number, kind: number): EliminateItem {
    const item = new EliminateItem();
    item.gemType = kind;
    item.setPosition(Math.floor(position / MaxLevel.MAX_COLS), position % MaxLevel.MAX_COLS);
    const { x, y } = item.posPoint;
    item.x = x;
    item.y = y;
    item.addEventListener(Events.TOUCH_BEGIN, this.__touchBeginHandler, this);
    return this.addChild(item);
  }

  /**
   * Runs the act later, unless build, startSwapGrid or removeEvent clears the timeline before.
   */
  private after(ms: number, act: () => void): void {
    Tween.get(this.timeline).wait(ms).call(act);
  }

  private letGo(): void {
    // Cleared before the host is told, because the host asks isBusy and would otherwise not put up
    // a newer board.
    this._disable = false;
    this.select(null);
    this.host?.idle();
  }

  // A finger on a gem

  private __touchBeginHandler({ currentTarget, stageX, stageY }: TouchEvent): void {
    if (this._disable || this._isDown) return;
    const item = currentTarget as EliminateItem;
    const { x, y } = this.globalToLocal(stageX, stageY);
    this._isDown = true;
    this._isMoveed = false;
    this._downTime = GApp.timer;
    this._downTarget = item;
    this.off.x = x - item.x;
    this.off.y = y - item.y;
    // Adding the gem again puts it on top, so that it passes over its neighbours.
    this.addChild(item);
    // The stage listens, not the gem, so that the drag goes on when the finger leaves the gem.
    this.stage?.addEventListener(Events.TOUCH_MOVE, this.__touchMoveHandler, this);
    for (const type of [Events.TOUCH_END, Events.TOUCH_CANCEL] as const)
      this.stage?.addEventListener(type, this.__touchCancelHandler, this);
  }

  private __touchMoveHandler({ stageX, stageY }: TouchEvent): void {
    const item = this._downTarget;
    if (!item) return;
    this._isMoveed = true;
    const { x, y } = this.globalToLocal(stageX, stageY);
    item.x = x - this.off.x;
    item.y = y - this.off.y;
    const other = this.checkMoveToItem(PULL);
    // moveTo takes the listeners off, so one drag makes one swap at most.
    if (other) this.moveTo(other);
  }

  private __touchCancelHandler(): void {
    const item = this._downTarget;
    if (!item) return;
    this.removeStageEvent();
    // A tap is short and without any move. A still press of 300 ms goes on below, finds no
    // neighbour and just lets the gem settle.
    if (!this._isMoveed && GApp.timer - this._downTime < TAP_MS) {
      this.resetTouch();
      this.__itemClickHandler(item);
      return;
    }
    const other = this.checkMoveToItem(NUDGE);
    if (other) this.moveTo(other);
    else this.slideBack(item);
  }

  private moveTo(other: EliminateItem): void {
    const item = this._downTarget;
    if (!item) return;
    this.removeStageEvent();
    // Without a move left the gem goes back to its cell, while the player is offered more.
    if (!this.checkCondition()) {
      this.slideBack(item);
      return;
    }
    this.resetTouch();
    this.item_1 = item;
    this.item_2 = other;
    this.startSwapGrid();
  }

  private slideBack(item: EliminateItem): void {
    item.playDownMovie();
    // As long as the slide itself, so that no new touch begins while the gem is still on its way.
    this.after(200, () => this.resetTouch());
  }

  /** The neighbour to which a gem is dragged, once it is so far from its cell. */
  checkMoveToItem(threshold: number): EliminateItem | undefined {
    const item = this._downTarget;
    if (!item) return undefined;
    const [dx, dy] = [item.x - item.posPoint.x, item.y - item.posPoint.y];
    if (Math.hypot(dx, dy) < threshold) return undefined;
    // The angle in steps of 45 degrees, with y growing downwards. Dragged by (50, 40) it is about
    // 0.86, which means the right neighbour; by (10, -70) it is about -1.8, which is left for the
    // last line, the one above.
    const quarter = Math.atan2(dy, dx) / (Math.PI / 4);
    const { rows, cols, itemArr } = this.at(item);
    // Beyond the edge there is no column or no row, so the result is undefined and no swap starts.
    if (quarter > -1 && quarter <= 1) return itemArr[cols + 1]?.[rows];
    if (quarter > 1 && quarter <= 3) return itemArr[cols][rows + 1];
    if (quarter > 3 || quarter <= -3) return itemArr[cols - 1]?.[rows];
    return itemArr[cols][rows - 1];
  }

  private at({ rows, cols }: EliminateItem) {
    return { rows, cols, itemArr: this.itemArr };
  }

  private __itemClickHandler(item: EliminateItem): void {
    if (this._disable) return;
    const { item_1 } = this;
    // Comes before the check for moves, so that a choice can be undone even when none are left.
    if (item === item_1) {
      this.select(null);
      return;
    }
    if (!this.checkCondition()) return;
    // A gem that is not next to the first one becomes the new first choice instead of an error.
    if (!item_1 || !areNeighbours(item_1.position, item.position)) {
      this.select(item);
      return;
    }
    this.item_2 = item;
    this.mark(this.selImg_2, item);
    // Shut already now, so that no other tap changes the pair in the 150 ms during which both
    // frames are shown.
    this._disable = true;
    this.after(150, () => this.startSwapGrid());
  }

  private select(item: EliminateItem | null): void {
    this.item_1 = item;
    this.item_2 = null;
    this.mark(this.selImg_1, item);
    this.mark(this.selImg_2, null);
  }

  /** A frame becomes the gem's own, so that it moves along. */
  private mark(frame: DisplayObject, item: EliminateItem | null): void {
    frame.visible = !!item;
    // Adding the frame takes it from the gem it was on before; without a new gem it returns to the
    // board.
    (item ?? this).addChild(frame);
  }

  private resetTouch(): void {
    this.removeStageEvent();
    this._isDown = false;
    this._downTarget = null;
  }

  private removeStageEvent(): void {
    // Taken from a layer and not from the board, whose own stage may be gone when it is being
    // removed.
    const { stage } = App.layer.topLayer;
    stage?.removeEventListener(Events.TOUCH_MOVE, this.__touchMoveHandler, this);
    for (const type of [Events.TOUCH_END, Events.TOUCH_CANCEL] as const)
      stage?.removeEventListener(type, this.__touchCancelHandler, this);
  }

  // Swaps, and what follows

  /** A swap takes a move. Without one the player may buy some. */
  private checkCondition(): boolean {
    if ((this.info.moves ?? 0) > 0) return true;
    this.checkCanAddCount();
    return false;
  }

  startSwapGrid(): void {
    const { item_1, item_2 } = this;
    if (!item_1 || !item_2) return;
    // Drops what still waits from before, so that an older letGo cannot open the board during the
    // swap.
    Tween.removeTweens(this.timeline);
    this._disable = true;
    this.exchange(item_1, item_2);
    // The positions are read after the exchange: gems from cells 3 and 4 are reported as 4 and 3,
    // which names the same two cells.
    this.after(SWAP_MS, () => this.host?.swap(item_1.position, item_2.position));
  }

  private exchange(one: EliminateItem, other: EliminateItem): void {
    // Kept before the next line overwrites them. A second exchange of the same pair restores the
    // board.
    const { rows, cols } = one;
    one.setPosition(other.rows, other.cols);
    other.setPosition(rows, cols);
    for (const item of [one, other]) {
      this.itemArr[item.cols][item.rows] = item;
      item.playDownMovie();
    }
  }

  /** Nothing followed from the swap. */
  takeBack(): void {
    const { item_1, item_2 } = this;
    if (item_1 && item_2) this.exchange(item_1, item_2);
    // Runs even when there is no pair, so that the board opens again in either case.
    this.after(SWAP_MS, () => this.letGo());
  }

  /**
   * Plays one step and calls itself with the rest. Each takes 860 ms, 600 for the removal and 260
   * for the fall, so two steps last 1720 ms. The selection is given up first, as its frames must
   * not go down with a removed gem.
   */
  playSteps(steps: readonly Clearing[], done: () => void): void {
    this.select(null);
    this._disable = true;
    const [step, ...others] = steps;
    if (!step) {
      // The board opens before the caller goes on, which may then draw the state or rebuild.
      this.letGo();
      done();
      return;
    }
    // playRemoveMovie reads the new gems from the shared state, so each step has to put its own
    // there first.
    this.info.add = step.add;
    this.playRemoveMovie(step.cells);
    this.playPerfectMovie(step.longest - GREATEST);
    // Uses the same label as the praise before it, so in a combo the player reads the combo and
    // not the praise.
    if (step.combo > 1) this.announce(Language.getString('garden_combo', step.combo));
    // Leaves the gems time to vanish, which takes them 500 ms, before the others fall.
    this.after(REMOVE_MS, () => {
      this.playRemovedOver();
      this.after(FALL_MS, () => this.playSteps(others, done));
    });
  }

  /** Takes gems out, and has those that follow wait above their columns. */
  playRemoveMovie(positions: readonly number[]): void {
    const { itemArr } = this;
    for (const position of positions) {
      const item = itemArr[position % MaxLevel.MAX_COLS][Math.floor(position / MaxLevel.MAX_COLS)];
      item.removeEventListener(Events.TOUCH_BEGIN, this.__touchBeginHandler, this);
      item.playRemovedMovie();
    }
    const { add = {} } = this.info;
    for (const [column, items] of itemArr.entries()) {
      // The gems still carry their old positions here; they get new ones only when they fall.
      const kept = items.filter((item) => !positions.includes(item.position));
      const missing = items.length - kept.length;
      const fresh = Array.from({ length: missing }, (_, row) => {
        const position = row * MaxLevel.MAX_COLS + column;
        const item = this.putGem(position, add[position] ?? 0);
        // With two gems missing, the new ones for rows 0 and 1 wait two cells and one cell above
        // the board, so each column falls as a whole.
        item.y = (row - missing) * MaxLevel.EIL_HEIGHT;
        return item;
      });
      // New gems go first, so that the index in the column is already the row to which
      // playRemovedOver sends each gem.
      itemArr[column] = [...fresh, ...kept];
    }
  }

  /** All gems fall to their cells. */
  private playRemovedOver(): void {
    for (const [column, items] of this.itemArr.entries())
      for (const [row, item] of items.entries()) {
        item.setPosition(row, column);
        item.playDownMovie(FALL_MS);
      }
  }

  /** Praises a long row: 1 for four gems, 2 for five, 3 for more. */
  playPerfectMovie(level: number): void {
    if (level > 0)
      this.announce(Language.getString(`garden_perfect_${Math.min(level, GREATEST)}` as 'garden_perfect_1'));
  }

  private announce(text: string): void {
    const { comboLab: label } = this;
    label.text = text;
    this.addChild(label);
    // Cuts off an announcement that is still running, which would otherwise go on changing the
    // same label.
    Tween.removeTweens(label);
    Object.assign(label, { scaleX: 2, scaleY: 2, alpha: 0 });
    Tween.get(label)
      .to({ scaleX: 1, scaleY: 1, alpha: 1 }, 200, Ease.backInOut)
      .wait(600)
      .to({ scaleX: 2, scaleY: 2, alpha: 0 }, 200, Ease.backInOut);
  }

  /** Offers more moves, as long as there are some today. */
  checkCanAddCount(): void {
    if (this.host && !this.host.mayPlay()) return;
    // The setting holds price, moves for each purchase and purchases a day, in this order; a
    // missing number counts as 0.
    const [price = 0, moves = 0, base = 0] = parseNotation(
      TemplateManager.getConfigValue(ConfigConst.ELI_BUY_DAT),
      'numbers',
    );
    // With 2 purchases for everyone, 3 more by privilege and 1 already made, 5 are allowed and 4
    // are left.
    const allowed = base + App.vip.getPrivilegeByVipGradeAndType(App.playerVo.vipGrade, MORE);
    const left = allowed - (this.info.buynum ?? 0);
    if (left <= 0) msgTip(Language.getString('elim10'));
    else
      Alert.show2({
        text: Language.getString('elim9', price, moves, left, allowed),
        confirmCall: () => this.host?.buy(),
      });
  }
}
