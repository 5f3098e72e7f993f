import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { shieldPlace } from '#core/screens/shieldPlace';
import { EffectData } from '#core/tables/EffectData';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { StageManager } from '#core/time/StageManager';
import {
  type Container,
  type DisplayObject,
  type EngineEvent,
  Events,
  type Group,
  type Image,
  type Label,
  now,
  Point,
  Rect,
  type Rectangle,
  TouchEvent,
  Tween,
} from '#engine';
import { ButtonPopup } from '#hud/base/ButtonPopup';
import { SceneType } from '#scene/SceneType';
import { BaseUI } from '#widgets/base/BaseUI';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { showPart } from '#widgets/dialogs/showPart';
import { isStopped } from '../isStopped.ts';
import { clearPlace } from './clearPlace.ts';
import { isShowTime } from './isShowTime.ts';
import { isVeiled, isWithinReach } from './isWithinReach.ts';
import type { NoviceArrowData } from './NoviceArrowData.ts';
import { NoviceArrowManager } from './NoviceArrowManager.ts';

/** Before whatever the target itself does with a tap. */
const FIRST = 99;
/** Where the finger ends in the hand's picture. */
const FINGERTIP = { anchorX: 66, anchorY: 30 };
/** Where the words stand in the bubble. */
const TEXT_X = 37;
const TEXT_Y = 32;
/** Milliseconds between two looks for what covers the target. Frames that open over it count at once. */
const LOOKS_EVERY = 500;
/** Milliseconds between two looks at where a target is that rests. One that moves is followed on every frame. */
const RESTS = 60;
/** How long a line of words is, and where others stand at both sides of them. */
const USUAL = 220;
const NARROW = 164;
/** Between the words and the edge of the stage. */
const EDGE = 5;
/** So near to the left edge, and on something so wide, the hand comes from the other side. */
const MIRRORED_X = 160;
const WIDE = 600;
const MIRRORED_OFFSET = 5;
/**
 * Milliseconds after which the words have been read, and what lies below them is free again. The hand lets through what it
 * covers, and comes back only now and then: for so many seconds of so many.
 */
const READ = 12_000;
const QUIET = 0.6;
const [COMES, EVERY] = [3, 9];
/** Words that have given way to a fighter don't come back at once, or they would flicker. */
const AWAY = 4000;
/** Words about a button of the map that stand further from it say nothing. */
const NEAR = 70;
/** The last seconds of a wait are counted aloud, so that nobody wonders who has tapped; half of it is for the words. */
const ALOUD = 3;

/** The hand that shows where to tap, and a speech bubble beside its target. */
export class NoviceArrowView extends BaseUI {
  declare tipGroup: Group;
  declare txtGroup: Group;
  declare plate: Rectangle;
  declare msgTxt: Label;
  declare waitTxt: Label;
  declare downArrowImg: Image;
  declare leftArrowImg: Image;
  declare rightArrowImg: Image;
  declare upArrowImg: Image;
  private _arrowMc!: MeanEffect;
  private _arrowData: NoviceArrowData | null = null;
  private _isWanted = true;
  private readonly _localPos = new Point();
  /** The second of the day at which the wait ends, and how long it is. */
  private endTime = 0;
  private rTime = 0;
  /** What the last look at the target has found, and until when that holds. */
  private reached = { target: null as DisplayObject | null, isFree: false, until: 0 };
  /** Where the target was when hand and bubble took their places. */
  private readonly placed = new Point(Number.NaN);
  private restsUntil = 0;
  private readUntil = 0;
  /** What has been read once: after that the hand is enough. */
  private readonly known = new Set<string>();
  private awayUntil = 0;
  private isAloud = false;
  /** The sizes that their places depend on, as the last look found them. */
  private readonly sizes = new Rect();

  override initView(): void {
    this._arrowMc = App.uiEffFactory.getUIEffect(EffectData.GUIDE_HAND);
    Object.assign(this._arrowMc, FINGERTIP);
    this.addChild(this._arrowMc);
    // It lies on bars and rows as if it were not there. What takes no touch would still be a part of the bar to touch.
    for (const group of [this, this.tipGroup]) {
      group.touchEnabled = group.touchChildren = group.includeInLayout = false;
      group.hitFromParent = () => null;
    }
  }

  override initEvent(): void {
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
    StageManager.stage.addEventListener(Events.TOUCH_BEGIN, this.__touchHandler, this, true);
  }

  override removeEvent(): void {
    StageManager.stage.removeEventListener(Events.TOUCH_BEGIN, this.__touchHandler, this, true);
  }

  /** What it points at. */
  get target(): DisplayObject | null {
    return this._arrowData?.followTarget ?? null;
  }

  /** Points anew, in place of what it pointed at before; nowhere without a record. */
  set arrowData(data: NoviceArrowData | null) {
    this.clear();
    this._arrowData = data;
    this.placed.x = Number.NaN;
    if (!data) return;
    this._isWanted = true;
    this.addEventListener(Events.ADDED_TO_STAGE, this.__addToStageHandler, this);
    this.showText(data);
    const { followTarget: target, parentC: container } = data;
    target?.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this, false, FIRST);
    container?.addChild(this);
    if (target) container?.addChild(this.tipGroup);
    this.updatePosition();
    if (data.loopFollow) App.enterFrame.registeEnterFrame2(this.follow, this);
  }

  /** Off: hidden until it points anew or is wanted again, whatever its target does. */
  get isWanted(): boolean {
    return this._isWanted;
  }

  set isWanted(isWanted: boolean) {
    this._isWanted = isWanted;
    this.updatePosition();
  }

  /** Lets go of the target and leaves the stage. */
  clear(): void {
    Tween.removeTweens(this);
    App.enterFrame.unRegisteEnterFrame2(this.follow, this);
    this.removeEventListener(Events.ADDED_TO_STAGE, this.__addToStageHandler, this);
    this._arrowData?.followTarget?.removeEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    this._arrowData?.clear();
    this._arrowData = null;
    this.removeFromParent();
    this.tipGroup.removeFromParent();
    this.msgTxt.text = '';
    NoviceArrowManager.instance.hideMask();
  }

  override dispose(): void {
    if (this.disposed) return;
    this.clear();
    // The bubble ends with the view.
    this.addChild(this.tipGroup);
    super.dispose();
  }

  // The words

  private showText({ txt, arrowDirection, txtOffsetX, txtOffsetY, endsAt }: NoviceArrowData): void {
    const text = standing.chapter() > StaticData.NEW_ARROW_CH ? '' : (txt ?? '').trim();
    this.txtGroup.visible = text !== '';
    Object.assign(this.txtGroup, { x: TEXT_X + txtOffsetX, y: TEXT_Y + txtOffsetY });
    this.showSign(arrowDirection);
    this.msgTxt.maxWidth = Number.isFinite(endsAt) ? NARROW : USUAL;
    this.msgTxt.text = text;
    this.countAloud(false);
    this.readUntil = now() + READ;
    this.awayUntil = 0;
    this.dim();
  }

  private showSign(shown: NoviceArrowData['arrowDirection']): void {
    for (const direction of ['down', 'left', 'right', 'up'] as const)
      show(this[`${direction}ArrowImg`], direction === shown);
  }

  private __heartbeatHandler(): void {
    // After the fight there is time to look at it.
    if (App.announcements.isFighting && isShowTime()) this.__addToStageHandler();
    if (now() >= this.readUntil) this.known.add(this.msgTxt.text);
    const left = this.endTime - DateUtil.getAmTime();
    const isNear = left > 0 && left <= Math.min(ALOUD, this.rTime / 2);
    const isAloud = isNear && !!this._arrowData && this.tapsItself(this._arrowData);
    if (isAloud) this.waitTxt.text = Language.getString('guide_taps_itself', left);
    this.countAloud(isAloud);
    this.dim();
  }

  private dim(): void {
    const isToRead = !this.known.has(this.msgTxt.text) && now() >= this.awayUntil;
    this.tipGroup.alpha = this.isAloud || isToRead ? 1 : 0;
    const quiet = Math.floor((now() - this.readUntil) / 1000);
    this._arrowMc.alpha = quiet < 0 ? 1 : quiet % EVERY < COMES ? QUIET : 0;
  }

  /** In place of the words: a bubble that grows would lie on what stands above it. */
  private countAloud(isAloud: boolean): void {
    this.isAloud = isAloud;
    showPart(this.waitTxt, isAloud);
    showPart(this.msgTxt, !isAloud);
  }

  // The wait

  /** Whoever does something of his own isn't led away from it: the wait begins anew. */
  private __touchHandler(): void {
    if (this.stage) this.__addToStageHandler();
  }

  /** A wait begins with each record. It runs on while the arrow is hidden. */
  __addToStageHandler(): void {
    if (!this._arrowData) return;
    const { waitTime } = this._arrowData;
    Tween.removeTweens(this);
    this.rTime = waitTime;
    this.endTime = DateUtil.getAmTime() + waitTime;
    if (!waitTime) return;
    Tween.get(this)
      .wait(waitTime * 1000)
      .call(() => this.__closeHandler());
  }

  /** The target was tapped; or, without a tap, the time is up. */
  override __closeHandler(tap?: EngineEvent): void {
    const data = this._arrowData;
    if (!data) return;
    const { followTarget: target, callBack, thisObj } = data;
    // Whoever reads a frame isn't taken away from it, nor is anything tapped in a fight, or while the game stands still.
    if (!tap && target?.stage && (isVeiled(target) || isShowTime() || isStopped())) {
      this.__addToStageHandler();
      return;
    }
    const tapsItself = this.tapsItself(data);
    if (!tap && data.stays && !tapsItself && target?.stage && target.visible) {
      NoviceArrowManager.instance.hideMask();
      return;
    }
    if (tap) this.known.add(this.msgTxt.text);
    this.clear();
    if (target && (tap || tapsItself)) App.guide.noteFollowed(target);
    if (tap) callBack?.call(thisObj);
    this.dispatch(Events.CLOSE);
    if (tap) return;
    if (target?.visible && tapsItself) {
      shieldPlace(target);
      callBack?.call(thisObj);
      tapMiddle(target);
    } else App.guide.currNovice?.dispose();
  }

  private tapsItself({ autoClick }: NoviceArrowData): boolean {
    const isEarly = standing.chapter() <= StaticData.AUTO_CLICK_CH;
    return (autoClick || isEarly) && NoviceArrowManager.instance.isNotDo;
  }

  // The place

  private follow(): void {
    if (now() < this.restsUntil) return;
    const { x, y } = this.placed;
    this.updatePosition();
    if (x === this.placed.x && y === this.placed.y) this.restsUntil = now() + RESTS;
  }

  /** Goes to where the target is now, and shows only what the target does. */
  updatePosition(): void {
    const { _arrowData: data, parent } = this;
    if (!data) return;
    const { followTarget: target, spot, offsetX, offsetY } = data;
    const home = target?.parent;
    // It waits while the player looks at something that covers the target.
    const isFree = this._isWanted && !isShowTime();
    const isThere = isFree && !!parent && !!home?.stage && this.isReachable(target!);
    show(this, isThere && !!target?.visible);
    show(this.tipGroup, isThere);
    show(NoviceArrowManager.instance.drawTarget, isThere);
    if (!parent || !target || !home) return;
    const { x, y } = data.transparent ? this.middleOf(spot ?? target, parent) : target.localToGlobal();
    if (x === this.placed.x && y === this.placed.y) return;
    this.placed.setTo(x, y);
    // Words stay legible before the finger, and so does what stands below them.
    this.x = x + offsetX + (spot ? spot.width / 2 : 0);
    this.y = y + offsetY;
    const isWide = parent.width > WIDE || parent === App.layer.stageTopLayer;
    const isMirrored = data.fromRight || (this.x < MIRRORED_X && isWide);
    this._arrowMc.scaleX = isMirrored ? -1 : 1;
    this._arrowMc.x = isMirrored ? MIRRORED_OFFSET : 0;
    // The words stand above all of the target, and by the spot: what lies beside it stays free.
    this.placeBubble(data, target, x, spot ? this.middleOf(target, parent).y : y);
  }

  /** Looks for what covers the target only now and then: that goes through all that is on the screen. */
  private isReachable(target: DisplayObject): boolean {
    if (isVeiled(target) || isChoosingElsewhere(target)) return false;
    if (target !== this.reached.target || now() >= this.reached.until) {
      this.reached = { target, isFree: isWithinReach(target), until: now() + LOOKS_EVERY };
      this.lookAtSizes(target);
      // A menu may have opened below the words, or closed.
      if (this.tipGroup.visible) this.placed.x = Number.NaN;
    }
    return this.reached.isFree;
  }

  /** Has hand and bubble placed anew when the target or the words have another size. */
  private lookAtSizes({ width, height }: DisplayObject): void {
    const { sizes, tipGroup: bubble } = this;
    if (
      sizes.width === width &&
      sizes.height === height &&
      sizes.x === bubble.width &&
      sizes.y === bubble.height
    )
      return;
    sizes.setTo(bubble.width, bubble.height, width, height);
    this.placed.x = Number.NaN;
  }

  /** Dots and effects that reach beyond the target don't move its middle. */
  private middleOf(target: DisplayObject, parent: Container): Point {
    const { x, y } = target.localToGlobal(target.width / 2, target.height / 2, this._localPos);
    return parent.globalToLocal(Math.trunc(x), Math.trunc(y), this._localPos);
  }

  private placeBubble(data: NoviceArrowData, target: DisplayObject, x: number, y: number): void {
    const { arrowDirection, txtOffsetY, keepsFree, endsAt } = data;
    if (!arrowDirection) return;
    const { tipGroup: bubble } = this;
    const [halfWidth, halfHeight] = [target.width / 2, target.height / 2];
    const free = keepsFree?.stage ? bubble.parent!.globalToLocal(0, keepsFree.localToGlobal().y).y : Infinity;
    const places = {
      down: [
        Math.min(x - bubble.width / 2, StageManager.columnLeft + endsAt - bubble.width),
        Math.min(y - halfHeight, free) - bubble.height,
      ],
      left: [x + halfWidth, y - bubble.height / 2],
      right: [x - halfWidth - bubble.width, y - bubble.height / 2],
      up: [x - bubble.width / 2, y + halfHeight],
    };
    // Words that find no room beside the target stand above it.
    const [beside] = places[arrowDirection];
    const isCut = beside < 0 || beside + bubble.width > StageManager.stageWidth;
    const isBeside = arrowDirection === 'left' || arrowDirection === 'right';
    const direction = isBeside && isCut ? 'down' : arrowDirection;
    this.showSign(direction);
    const [left, top] = places[direction];
    bubble.x = left;
    bubble.y = top + txtOffsetY;
    if (direction === 'down' || direction === 'up') this.keepTextOnStage(left);
    this.giveWay(target);
  }

  /** What can be tapped stays in sight. Words that have gone elsewhere for it point at nothing. */
  private giveWay(target: DisplayObject): void {
    const { tipGroup: bubble, txtGroup: text } = this;
    const { stage } = bubble;
    if (!stage || !text.visible) return;
    bubble.layoutNow();
    const plate = this.plate.getBoundsIn(stage);
    const free = clearPlace(stage, plate, target);
    if (this.isOfRoad(target)) {
      const place = free && new Rect(plate.x + free.x, plate.y + free.y, plate.width, plate.height);
      const isFar = !free || Math.max(Math.abs(free.x), Math.abs(free.y)) > NEAR;
      if (isFar || App.avatarLayer.isAnybodyIn(place!)) this.awayUntil = now() + AWAY;
      this.dim();
    }
    const way = free ?? clearPlace(stage, plate, target, true) ?? new Point();
    bubble.x += way.x;
    bubble.y += way.y;
    const signs = [this.downArrowImg, this.upArrowImg, this.leftArrowImg, this.rightArrowImg];
    for (const sign of signs) sign.alpha = way.x || way.y ? 0 : 1;
  }

  /** While the road goes on words are not worth what they would cover there: the task says the same. */
  private isOfRoad(target: DisplayObject): boolean {
    return App.scene.sceneType === SceneType.CHAPTER && App.layer.uiLayer.contains(target) && !App.ui.existUI;
  }

  private keepTextOnStage(x: number): void {
    const { txtGroup: text } = this;
    const margin = this.leftArrowImg.width;
    const { stageWidth } = StageManager;
    if (x + margin < 0) text.x = EDGE - x;
    else if (x + text.width + margin > stageWidth) text.x = stageWidth - x - text.width - EDGE;
    else text.x = margin;
  }
}

/** The player has opened a menu of the bars, and looks for something else there. */
function isChoosingElsewhere(target: DisplayObject): boolean {
  const menu = App.layer.topLayer.children.find((child) => child instanceof ButtonPopup);
  const open = [App.topToolsBar.popup, menu as ButtonPopup | undefined];
  return open.some((popup) => popup && !popup.contains(target));
}

/** Writing the same again would have the screen drawn anew on every frame. */
function show(object: DisplayObject | null, isVisible: boolean): void {
  if (object && object.visible !== isVisible) object.visible = isVisible;
}

/** What a finger would bring, also where something else covers the target. */
function tapMiddle(target: DisplayObject): void {
  const { x, y } = target.localToGlobal(target.width / 2, target.height / 2);
  target.dispatchEvent(new TouchEvent(Events.TOUCH_TAP, x, y, 0));
}
