/*
 * Runs the archery range. `updateShow` draws the state from the server record: arrows, caught
 * boxes, ranges and dots. Apart from that a frame loop adds boxes, moves them and the arrow and
 * tests for hits. A tap or the shoot button starts the one arrow there can be, and its end, hit or
 * miss, is what the server is told.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { GApp } from '#core/GApp';
import { msgTip } from '#core/globals';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { Color } from '#core/tables/Color';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Group,
  type Image,
  type Label,
  type List,
  type TouchEvent,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { ArcheryItem } from './ArcheryItem.ts';
import { ArcheryPreviewPop } from './ArcheryPreviewPop.ts';
import { ArcheryTaskPopui } from './ArcheryTaskPopui.ts';
import { archery, boxesOf, fallingBags, hasArrowTask, isReady, layerOf, Shot } from './activities.ts';

/** Milliseconds between two boxes, twice over, and as many as fall at once. */
const INTERVAL = 500;
const MOST_BOXES = 14;
/** The bow, and the line below which nothing falls. */
const BOW = { x: 243, y: 494 };
const END_Y = 330;
/** Pixels of the longer way that an arrow flies in a frame, and its frames. */
const SPEED = 15;
/**
 * With `SPEED` the arrow gets about 600 pixels along its longer way, more than the 494 from the
 * bow to the upper edge.
 */
const FLIGHT = 40;
/** How often the point is corrected at which arrow and box meet. */
const GUESSES = 3;
const WIDTH = 400;
/**
 * A box is 85 pixels high, so it starts just above the edge.
 */
const TOP = -85;
const DRAWER = { closed: 85, open: 285 };
/**
 * A further range needs a higher number here, another picture in `LANDS` and a name among the
 * texts.
 */
const LAYERS = 5;
const LANDS = ['lotus-dawn-bamboo', 'lotus-willow', 'heaven-pine', 'canyon-dusk', 'moon-aurora'];

/** A range over which boxes fall: a tap looses an arrow. */
export class ArcheryView extends BaseUI {
  declare bg: Image;
  declare boxGroup: Group;
  declare artGroup: DisplayObject;
  declare arrowGroup: DisplayObject;
  declare numLab: Label;
  /** Beside the arrows, while there are any, or a box that can be opened. */
  declare redPointImg: DisplayObject;
  declare timeLab: TimeLabel;
  declare condLab: Label;
  declare sceneLab: Label;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare helpBtn: Button;
  declare addBtn: Button;
  declare boxBtn: Button;
  declare shootBtn: Button;
  /** The boxes that wait. */
  declare drawerGroup: Group;
  declare itemList: List;
  declare upImg: DisplayObject;
  declare downImg: DisplayObject;
  /** The ranges further out are richer: it opens with the last one. */
  private nowLawerNum = this.openLayer;
  /**
   * The furthest range the player knows of. It starts at the current one, so a range that was open
   * before the view is not announced.
   */
  private nowOpenLayar = App.funny.archeryInfo.stage ?? 1;
  private timeNum = 0;
  private bagDataArr: readonly FunnyBagData[] = [];
  /**
   * The boxes still falling. One that was hit leaves this list at once, though its burst is still
   * to be seen.
   */
  readonly itemArr: ArcheryItem[] = [];
  private readonly held = new ArrayCollection<{ bag: number; time: number }>();
  // The arrow: steps to the tapped point, frames flown, and the way there
  private num = 0;
  private goNum = 0;
  private readonly goTo = { x: 0, y: 0 };

  private get record(): FunnyVo | null {
    return App.funny.archeryVo;
  }

  private get openLayer(): number {
    return App.funny.archeryInfo.stage ?? 1;
  }

  override initView(): void {
    this.itemList.dataProvider = this.held;
    // Taps belong to the group as a whole, which turns them into a point to shoot at.
    this.boxGroup.touchChildren = false;
  }

  override initEvent(): void {
    closeWhenOver(this, archery);
    this.listen(
      [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.TASK_ARCHERY_UPDATE],
      this.updateShow,
    );
    this.listen(GEvent.ARCHERY_INFO_UPDATA, this.__showTip);
    this.listen(GEvent.SKIP_TO_CLOSE, this.dispose);
    this.boxGroup.addEventListener(Events.TOUCH_TAP, this.__onClickHandler, this);
    const { leftBtn, rightBtn, helpBtn, addBtn, boxBtn, upImg, downImg } = this;
    leftBtn.addEventListener(Events.TOUCH_TAP, () => this.preData(this.nowLawerNum - 1));
    rightBtn.addEventListener(Events.TOUCH_TAP, () => this.preData(this.nowLawerNum + 1));
    helpBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.ARCHERY, HelpDescFrame, null, HelpType.ARCHERY_INFO),
    );
    addBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(UIConst.ARCHERY, ArcheryTaskPopui));
    boxBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.ARCHERY, ArcheryPreviewPop, null, this.nowLawerNum),
    );
    upImg.addEventListener(Events.TOUCH_TAP, () => this.openDrawer(true));
    downImg.addEventListener(Events.TOUCH_TAP, () => this.openDrawer(false));
    this.shootBtn.addEventListener(Events.TOUCH_TAP, () => this.aim());
    App.enterFrame.registeEnterFrame(this.updatePosition, this);
  }

  override removeEvent(): void {
    // Must take the same function and owner as in `initEvent`, or the loop would run on after the
    // view is closed.
    App.enterFrame.unRegisteEnterFrame(this.updatePosition, this);
  }

  override initData(): void {
    this.preData(this.nowLawerNum);
  }

  /** Changes to a range. Boxes that fall already stay until they are down. */
  override preData(layer?: unknown): void {
    // Keeps to the open ranges: with three open, 4 becomes 3. No range, or 0, means the furthest
    // open one.
    this.nowLawerNum = Math.min(Math.max(Number(layer) || this.openLayer, 1), this.openLayer);
    this.updateShow();
    this.openDrawer(false);
  }

  private updateShow(): void {
    const { record, nowLawerNum: layer } = this;
    if (!record || !this.initFinish) return;
    const bags = record.bagList.filter((bag) => layerOf(bag) === layer);
    // The drawer holds only the boxes caught on the range in view.
    this.held.replaceAll(boxesOf(record).filter(({ bag }) => bags.some(({ id }) => id === bag)));
    showPart(this.drawerGroup, this.held.length > 0);
    this.bagDataArr = fallingBags(record, layer);
    const daily = parseNotation(TemplateManager.getConfigValue(ConfigConst.DAYRESET_ARROW_COUNT), 'table');
    const { vipGrade } = App.playerVo;
    const arrows = Number(record.p1) || 0;
    // What the player's VIP grade adds to the daily arrows of grade 0: with 15 against 10 it is 5.
    // At 0 the shorter text is used.
    const more = (daily[vipGrade] ?? 0) - (daily[0] ?? 0);
    const colour = arrows > 0 ? Color.B_S : Color.C_S;
    this.numLab.textFlow = more
      ? Language.getFlow('archer1', colour, arrows, vipGrade, more)
      : Language.getFlow('archery_arrows', colour, arrows);
    this.timeLab.countTo(record.endTime + 1, { left: 'public099', over: 'public035' });
    showDot(this.addBtn, hasArrowTask());
    const mayShoot = arrows > 0 && record.isProcessing;
    // Changes only the look. The button still takes taps, and `shootAt` then says why there is no
    // shot.
    this.shootBtn.skinState = mayShoot ? undefined : 'later';
    // Counts the boxes of every range, unlike the drawer.
    const isDue = boxesOf(record).some(({ time }) => isReady(time));
    showDot(this.redPointImg, isDue || mayShoot);
    this.bg.source = `scene/${LANDS[layer - 1]}.jpg`;
    this.sceneLab.text = this.nameOf(layer);
    showPart(this.leftBtn, layer > 1);
    showPart(this.rightBtn, layer < Math.min(this.openLayer, LAYERS));
    // A box that can be opened on another range shows the way there.
    const ready = boxesOf(record).flatMap(({ bag, time }) => {
      // A box whose bag is not in the record gives an empty list, which `flatMap` drops.
      const box = record.bagList.find(({ id }) => id === bag);
      return box && isReady(time) ? layerOf(box) : [];
    });
    showDot(
      this.leftBtn,
      ready.some((one) => one < layer),
    );
    showDot(
      this.rightBtn,
      ready.some((one) => one > layer),
    );
    this.__showTip();
  }

  private nameOf(layer: number): string {
    return Language.getString(`archer_scene_${layer}` as 'archer_scene_1');
  }

  /** Tells of a range that has just opened, once, and counts the boxes of this one. */
  private __showTip(): void {
    const { openLayer, nowLawerNum: layer } = this;
    // Raised before the tip is shown, so that the next update does not tell of the same range
    // again.
    if (this.nowOpenLayar < openLayer) {
      this.nowOpenLayar = openLayer;
      msgTip(Language.getString('archer10', this.nameOf(openLayer)));
      // News of the ranges calls this method and not `updateShow`, so the way to the new range has
      // to be shown here.
      showPart(this.rightBtn, layer < openLayer);
    }
    this.condLab.text = Language.getString('archer9', App.funny.archeryInfo[`htc_${layer}`] ?? 0);
  }

  private openDrawer(isOpen: boolean): void {
    this.drawerGroup.height = isOpen ? DRAWER.open : DRAWER.closed;
    this.upImg.visible = !isOpen;
    this.downImg.visible = isOpen;
  }

  // The range

  private updatePosition(): void {
    if (this.destory || !this.initFinish) return;
    if (GApp.timer >= this.timeNum + INTERVAL) {
      // The time is set one interval ahead and the check adds another: a box at 10000 puts it to
      // 10500, and the next comes from 11000 on.
      this.timeNum = GApp.timer + INTERVAL;
      this.updateBox();
    }
    // Several steps may fall into one frame. Boxes and arrow move by the same steps, on which the
    // reckoning in `aim` rests.
    for (let step = 0; step < App.enterFrame.steps; step++) {
      this.updateBoxPoint();
      this.updateArrow();
    }
  }

  private updateBox(): void {
    const { bagDataArr, itemArr } = this;
    // With no bags the index is 0 and the bag undefined, so the next line stops.
    const bag = bagDataArr[Math.floor(Math.random() * bagDataArr.length)];
    if (!this.record?.isProcessing || !bag || itemArr.length > MOST_BOXES) return;
    const item = new ArcheryItem(bag);
    item.x = Math.random() * WIDTH;
    item.y = TOP;
    itemArr.push(this.boxGroup.addChild(item));
  }

  private updateBoxPoint(): void {
    const { itemArr, arrowGroup } = this;
    // Goes through a copy, because `drop` takes boxes out of `itemArr` on the way.
    for (const item of [...itemArr].reverse()) {
      if (item.y >= END_Y) {
        this.drop(item);
        item.dispose();
        continue;
      }
      item.y += item.speed;
      // `num` is 0 while no arrow flies. A hit sets it to 0 through `rest`, so an arrow takes one
      // box even where two overlap.
      if (!this.num || !item.isHitAt(arrowGroup.x, arrowGroup.y)) continue;
      this.rest();
      this.drop(item);
      item.burst();
      PlayerMsgProxy.sendArchery(item.bag.id, Shot.HIT);
    }
  }

  private drop(item: ArcheryItem): void {
    // The box must be in the list: for a missing one `indexOf` gives -1, and the last box would be
    // taken out instead.
    this.itemArr.splice(this.itemArr.indexOf(item), 1);
  }

  private __onClickHandler({ stageX, stageY }: TouchEvent): void {
    // From here on a point is in the coordinates of the group, as are the boxes and `BOW`.
    const { x, y } = this.boxGroup.globalToLocal(stageX, stageY);
    this.shootAt(x, y);
  }

  /** At the box that would be down first. Until the arrow is there, it has fallen some way. */
  private aim(): void {
    // Leaves out boxes still coming in and those that would be too low after half a flight. At
    // speed 2 that means `y` below 247.5, since 42.5 to the middle and 40 for twenty steps are
    // added.
    const [lowest] = this.itemArr
      .filter((item) => item.y > 0 && item.middleAfter(FLIGHT / 2).y < END_Y)
      .sort((a, b) => b.y - a.y);
    // Without a box the arrow goes straight up.
    let target = lowest?.middleAfter(0) ?? { x: BOW.x, y: 0 };
    // Flight time and meeting point depend on each other, so they are worked out in turn. For a
    // middle at (243, 100) and speed 2, the steps are 26, 22 and 23, and the target's `y` goes
    // from 152 over 144 to 146.
    for (let guess = 0; lowest && guess < GUESSES; guess++) target = lowest.middleAfter(stepsTo(target));
    this.shootAt(target.x, target.y);
  }

  private shootAt(x: number, y: number): void {
    const { record } = this;
    // The order decides what the player hears: first that the event is over, then nothing while an
    // arrow flies or for a tap below the line, and last that he has no arrows.
    if (!record?.isProcessing) msgTip(Language.getString('public035'));
    else if (this.num || y > END_Y) return;
    else if ((Number(record.p1) || 0) <= 0) msgTip(Language.getString('26'));
    else this.shoot(x, y);
  }

  private shoot(x: number, y: number): void {
    const { goTo, artGroup, arrowGroup } = this;
    goTo.x = x - BOW.x;
    goTo.y = y - BOW.y;
    this.goNum = 0;
    // The point is at most at 330, which is 164 above the bow, so this is at least 10 and never
    // the 0 that stands for no arrow.
    this.num = stepsTo({ x, y });
    // The picture points upwards: straight up is -90 degrees for `atan2`, and 90 more makes it 0.
    artGroup.rotation = arrowGroup.rotation = (Math.atan2(goTo.y, goTo.x) * 180) / Math.PI + 90;
  }

  /** It flies on along its line, however near the tapped point was. */
  private updateArrow(): void {
    const { num, goNum, goTo, arrowGroup, bagDataArr } = this;
    if (!num) return;
    if (goNum >= FLIGHT) {
      this.rest();
      // The message needs a bag even for a miss, so the first of this range stands in. Without one
      // nothing is sent.
      if (bagDataArr[0]) PlayerMsgProxy.sendArchery(bagDataArr[0].id, Shot.MISS);
      return;
    }
    // The share may pass 1, which carries the arrow beyond the point: with 23 steps the last
    // frame, 39, is at about 1.7 times the way.
    arrowGroup.x = BOW.x + (goNum / num) * goTo.x;
    arrowGroup.y = BOW.y + (goNum / num) * goTo.y;
    this.goNum++;
  }

  /** The next arrow lies on the bow. */
  private rest(): void {
    // Back to no arrow in flight, which lets `shootAt` accept the next shot.
    this.num = this.goNum = 0;
    Object.assign(this.arrowGroup, BOW);
  }
}

/** Of an arrow from the bow to a point. */
const stepsTo = ({ x, y }: { x: number; y: number }): number =>
  Math.max(...[x - BOW.x, y - BOW.y].map((way) => Math.abs(Math.ceil(way / SPEED))));
