/*
 * Lets the player pick a head and a frame on two pages and put both on with one button. A tap in a
 * list runs its handler, which describes the look, takes it over into type1 or type2 if it is
 * owned, and refreshes the button. The same button unlocks the look on the open page when that is
 * possible. List indexes point into heads and frames, so these arrays must keep their order while
 * the window is open. Changes to the player's looks run updateView, while changes to goods only
 * refresh the button.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type CheckBox,
  type DisplayObject,
  Events,
  type Label,
  type List,
  now,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { setScene } from '../../figure/SceneView.ts';
import { liveBoxes } from '../liveBoxes.ts';
import type { HeadAnimationItem } from './HeadAnimationItem.ts';
import { FRAME, HEAD, type LookKind } from './lookKinds.ts';
import { lookRequests } from './lookRequests.ts';
import { looksOf } from './looksOf.ts';
import { obtainText } from './obtainText.ts';
import { unlockLook } from './unlockLook.ts';

/** Milliseconds between two changes of a mark. */
const PAUSE = 300;
const TOP_MARK = 2;

/**
 * A look without an entry counts as grade 0, which isOwned reads as not owned.
 */
const gradeOf = (kind: LookKind, subType: number) => App.playerVo[kind.owned][subType] ?? 0;

/** Head and frame in one go, and whether others see the player's mark. */
export class HeadImageFrame extends BaseUI {
  declare titleLab: Label;
  declare headImg: ImageIcon;
  declare frameItem: HeadAnimationItem;
  /** Their pages. */
  declare pageBtn1: ToggleButton;
  declare pageBtn2: ToggleButton;
  declare headGroup: DisplayObject;
  declare frameGroup: DisplayObject;
  declare headLab: Label;
  declare frameLab: Label;
  declare headList: List;
  declare frameList: List;
  declare checkBox1: CheckBox;
  declare checkBox2: CheckBox;
  declare markGroup: DisplayObject;
  /** How often the player has led a ranking. */
  declare markLab: Label;
  declare sureBtn: Button;

  /** The head and the frame that were taken: the last owned ones that were tapped. */
  type1 = 0;
  type2 = 0;
  /**
   * Also the source of the list's rows, so a selected index is valid for both.
   */
  private readonly heads = looksOf(HEAD);
  /** Owned ones first. */
  private readonly frames = looksOf(FRAME).sort(
    (a, b) => Number(!isOwned(FRAME, a)) - Number(!isOwned(FRAME, b)),
  );
  private readonly pages = new ToggleButtonGroup();
  /**
   * Minus infinity lets the first change through, whatever the clock says.
   */
  private markTime = Number.NEGATIVE_INFINITY;

  constructor(id = 'HeadImageFrame') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.checkBox1.visible = false;
    for (const button of [this.pageBtn1, this.pageBtn2]) this.pages.addToggleButton(button);
    this.headList.dataProvider = new ArrayCollection(this.heads);
    this.frameList.dataProvider = new ArrayCollection(this.frames);
  }

  override initEvent(): void {
    this.pages.addEventListener(Events.CHANGE, this.showPage, this);
    this.headList.addEventListener(Events.CHANGE, this.__headHandler, this);
    this.frameList.addEventListener(Events.CHANGE, this.__frameHandler, this);
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__sureHandler, this);
    // The box is ticked while the mark is hidden, so both directions are negated: isFrequency 0
    // ticks it, and ticking it calls showMark(false), which sends 0.
    const isHidden = () => !(App.playerVo.isFrequency > 0);
    const choose = (hidden: boolean) => this.showMark(!hidden);
    liveBoxes(this, [GEvent.UPDATEHEAD_INFO], [{ box: this.checkBox2, isOn: isHidden, choose }]);
    this.listen(GEvent.UPDATEHEAD_INFO, this.updateView);
    this.listen(GEvent.GOODS_UPDATE, this.updateSure);
  }

  override initData(): void {
    const { currentHead, currentFrame } = App.playerVo;
    // Nothing worn (0) counts as look 1, here and in updateSure. A look that isn't in the list
    // gives -1, and the handlers then find no template and leave type1 or type2 alone.
    this.headList.selectedIndex = indexOf(this.heads, currentHead || 1);
    this.frameList.selectedIndex = indexOf(this.frames, currentFrame || 1);
    this.pages.selectedIndex = 0;
    // Comes after the selections, because the handlers it calls read the selected indexes.
    this.updateView();
  }

  override dispose(): void {
    this.pages.dispose();
    super.dispose();
  }

  private showPage(): void {
    for (const [page, group] of [this.headGroup, this.frameGroup].entries())
      group.visible = page === this.pages.selectedIndex;
    // The button depends on the open page: unlocking is offered for that page's look only.
    this.updateSure();
  }

  /** Also when the player's looks have changed: a chosen one may be owned now. */
  private updateView(): void {
    const { currentHead, sex } = App.playerVo;
    this.updateMark();
    setScene(this, { name: App.playerVo.name });
    // Starts from the worn head; the handler below replaces it if the selected head is owned.
    this.headImg.source = IconManager.getgameIcon(sex, currentHead || 1);
    this.__headHandler();
    this.__frameHandler();
  }

  private updateMark(): void {
    // Without a topCou above 0 there is nothing to hide, so the box goes as well as the mark.
    const { topCou, isFrequency } = App.playerVo;
    this.checkBox2.visible = topCou > 0;
    this.markGroup.visible = topCou > 0 && isFrequency > 0;
    this.markLab.text = String(topCou);
  }

  /**
   * Sends the choice unless the last one sent is under PAUSE old. After one at 1000, a try at 1200
   * only gets a tip, and one at 1300 goes through. A refused try doesn't restart the wait.
   */
  private showMark(shown: boolean): void {
    if (now() - this.markTime < PAUSE) {
      msgTip(Language.getString('store003'));
      return;
    }
    this.markTime = now();
    CommonMsgProxy.displayHideMark(TOP_MARK, shown ? 1 : 0);
  }

  private __headHandler(): void {
    const head = this.heads[this.headList.selectedIndex];
    // A head that isn't owned is described but not taken: type1 and the picture keep the last
    // owned one.
    if (head && this.describe(HEAD, head, this.headLab, 'gameset11')) {
      this.type1 = subTypeOf(head);
      this.headImg.source = IconManager.getgameIcon(App.playerVo.sex, this.type1);
    }
    this.updateSure();
  }

  private __frameHandler(): void {
    const frame = this.frames[this.frameList.selectedIndex];
    if (frame && this.describe(FRAME, frame, this.frameLab, 'gameset12')) {
      this.type2 = subTypeOf(frame);
      // Runs after type2 is set, since the grade is looked up by it and can change the animation.
      this.frameItem.setHeadBgEff(frame, this.type2, gradeOf(FRAME, this.type2));
    }
    this.updateSure();
  }

  /** What is worn already can't be put on; a tap still says what is missing of others. */
  private updateSure(): void {
    const { currentHead, currentFrame } = App.playerVo;
    // Both parts must match. With currentHead 0, currentFrame 3, type1 1 and type2 3 the pair
    // counts as worn; another owned frame is enough to make the button active again.
    const isWorn = this.type1 === (currentHead || 1) && this.type2 === (currentFrame || 1);
    const unlocks = !!this.unlockable;
    // Only the look of the button changes; taps still reach __sureHandler.
    this.sureBtn.skinState = isWorn && !unlocks ? 'later' : undefined;
    this.sureBtn.label = Language.getString(unlocks ? 'looks_unlock' : 'gameset14');
    showDot(this.sureBtn, unlocks);
  }

  /** The head or frame that was tapped last, while the player holds what unlocks it. */
  private get unlockable(): UpgradeTemp | undefined {
    const page = this.pages.selectedIndex;
    const [look, kind] = page
      ? ([this.frames[this.frameList.selectedIndex], FRAME] as const)
      : ([this.heads[this.headList.selectedIndex], HEAD] as const);
    return look && !isOwned(kind, look) && canUnlock(kind, look) ? look : undefined;
  }

  /** Names a look, and says how to get it while it isn't owned. Answers whether it is. */
  private describe(kind: LookKind, look: UpgradeTemp, line: Label, key: 'gameset11' | 'gameset12'): boolean {
    const owned = isOwned(kind, look);
    const state = owned ? Language.getString('gameset18') : obtainText(look);
    line.text = Language.getString(key, look.name ?? '', state);
    // The tip is left out when the look can be unlocked now, as the button offers that.
    if (!owned && !canUnlock(kind, look)) msgTip(state);
    return owned;
  }

  private __sureHandler(): void {
    const head = this.heads[this.headList.selectedIndex];
    const frame = this.frames[this.frameList.selectedIndex];
    const { unlockable } = this;
    // Unlocking goes first. Otherwise both selected looks must be owned, so that type1 and type2
    // are the ones on show when they are sent.
    if (unlockable) unlockLook(this, unlockable);
    else if (!head || !isOwned(HEAD, head)) msgTip(Language.getString('gameset20'));
    else if (!frame || !isOwned(FRAME, frame)) msgTip(Language.getString('gameset21'));
    else {
      lookRequests.wear(HEAD, this.type1);
      lookRequests.wear(FRAME, this.type2);
      msgTip(Language.getString('gameset13'));
    }
  }
}

function subTypeOf({ tid }: UpgradeTemp): number {
  return UpgradeTemplate.getSubTypeByTid(tid);
}

/**
 * Position of a sub-type in a list, or -1 when it isn't there.
 */
function indexOf(looks: readonly UpgradeTemp[], subType: number): number {
  return looks.findIndex((look) => subTypeOf(look) === subType);
}

/**
 * Heads and frames have separate rules, so the kind must fit the look.
 */
function canUnlock(kind: LookKind, look: UpgradeTemp): boolean {
  const part = subTypeOf(look);
  return kind === HEAD ? RedPointUtils.checkHeadUpgrade(part) : RedPointUtils.checkHFrameUp(part);
}

function isOwned(kind: LookKind, look: UpgradeTemp): boolean {
  return gradeOf(kind, subTypeOf(look)) > 0;
}
