/*
 * Runs a page of looks for its subclasses, which supply the kind, the pages, the list, the dot
 * rule and the preview. A chosen page fills the list, a chosen row sets currTemp, and updateView
 * draws everything from currTemp and the player's grade of it. initView must come before initData,
 * which searches the pages for the worn look. Wearing and unlocking only send requests from here;
 * the view is drawn again when an event reports the change.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { type DotRule, showDot } from '#widgets/base/dots';
import type { PowerView } from '#widgets/base/PowerView';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { outputOf } from '#widgets/dialogs/outputs';
import { showPart } from '#widgets/dialogs/showPart';
import type { LookKind } from './lookKinds.ts';
import { lookRequests } from './lookRequests.ts';
import { obtainText } from './obtainText.ts';
import { LOOK_EVENTS, unlockLook } from './unlockLook.ts';

/** Some of the looks, behind a button of their own where there are several pages. */
export interface LookPage {
  button?: ToggleButton;
  looks: readonly UpgradeTemp[];
  /**
   * Replaces the default rule, under which a page has a dot when one of its looks has.
   */
  dot?: DotRule['rule'];
}

const goods = neighbour('goods', { getGoodsCountByGoodsId: (_tid: number): number => 0 });

/** The looks of one kind: what there is, what the chosen one gives, and its use, unlocking and raising. */
export abstract class LookView extends BaseUI {
  declare nameLab: Label;
  declare attrLabel: Label;
  declare fightView: PowerView;
  declare descLabel: Label;
  /** Marks of the look in use, and of one that can't be raised any more. */
  declare useImg: DisplayObject;
  declare maxImg: DisplayObject;
  declare wayGroup: DisplayObject;
  /** How the look is obtained, and the goods that unlock it. */
  declare channel_1: Label;
  declare channel_2: Label;
  declare showLink: Button;
  declare stepBtn: Button;
  declare sureBtn: Button;
  /** The chosen look. */
  currTemp: UpgradeTemp | null = null;
  readonly isShort = true;

  protected abstract readonly kind: LookKind;
  /**
   * Its index is used as an index into pages, so either every page has a button or there is a
   * single page.
   */
  private readonly pageGroup = new ToggleButtonGroup();
  private pages: readonly LookPage[] = [];

  protected abstract get lookList(): List;
  protected abstract findPages(): readonly LookPage[];
  /** Whether the look's own rule lights a dot. */
  protected abstract isRed(subType: number): boolean;
  protected abstract showPreview(subType: number, grade: number): void;

  /**
   * 0 while nothing is chosen.
   */
  get subType(): number {
    return this.currTemp ? UpgradeTemplate.getSubTypeByTid(this.currTemp.tid) : 0;
  }

  /** The player's grade of the chosen look; 0 when it isn't owned. */
  protected get grade(): number {
    return App.playerVo[this.kind.owned][this.subType] ?? 0;
  }

  /** What a row of the list gets. */
  protected rowOf(look: UpgradeTemp): unknown {
    return look;
  }

  /**
   * Subclasses read their buttons in findPages, so this can't run before the skin's parts exist.
   */
  override initView(): void {
    this.pages = this.findPages();
    for (const { button } of this.pages) if (button) this.pageGroup.addToggleButton(button);
  }

  override initEvent(): void {
    this.pageGroup.addEventListener(Events.CHANGE, this.__pageHandler, this);
    this.lookList.addEventListener(Events.CHANGE, this.__lookHandler, this);
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__sureHandler, this);
    // Looks up currTemp at the tap, as the choice changes after this is set up. Raising goes
    // through the same call as unlocking.
    this.stepBtn.addEventListener(Events.TOUCH_TAP, () => unlockLook(this, this.currTemp), this);
    this.showLink.addEventListener(Events.TOUCH_TAP, () => OutputAlert.show(Number(this.currTemp?.cost)));
    this.listen([...LOOK_EVENTS, GEvent.GOODS_UPDATE], this.__changeHandler);
  }

  /** Begins with the look in use. */
  override initData(): void {
    const page = this.pages.findIndex(({ looks }) => looks.some((look) => this.isWorn(look)));
    // When no page holds the worn look, findIndex gives -1 and the first page opens.
    this.pageGroup.selectedIndex = Math.max(page, 0);
    // Fills the list directly if setting the index has not already led to a choice, as on a page
    // without buttons.
    if (!this.currTemp) this.__pageHandler();
  }

  override dispose(): void {
    // A second call must not dispose of the group again.
    if (this.destory) return;
    this.pageGroup.dispose();
    super.dispose();
  }

  protected updateView(): void {
    const { currTemp, grade, subType } = this;
    // Comes before the return below, so that page buttons keep their dots up to date even when
    // nothing is chosen.
    for (const { button, looks, dot = () => this.hasRed(looks) } of this.pages) showDot(button, dot());
    if (!currTemp) return;
    const { name = '', desc = '', maxgrade = 1 } = currTemp;
    const worn = this.isWorn(currTemp);
    // At grade 0 of 1 the look can be unlocked; at 1 of 1 maxImg shows and stepBtn goes; at 2 of 5
    // both wearing and raising are offered.
    const canRise = grade < maxgrade;
    this.showPreview(subType, grade);
    this.nameLab.text = name;
    this.descLabel.text = desc;
    this.showWorth(currTemp, grade);
    showPart(this.useImg, worn);
    showPart(this.maxImg, !canRise);
    this.sureBtn.label = Language.getString(grade ? 'gameset14' : 'looks_unlock');
    this.sureBtn.enabled = !worn;
    showPart(this.stepBtn, grade > 0 && canRise);
    // The dot sits on the button that would spend the goods: sureBtn unlocks at grade 0, stepBtn
    // raises after that.
    showDot(grade ? this.stepBtn : this.sureBtn, this.isRed(subType));
    // Clears the other button, which may still have a dot from the look chosen before.
    showDot(grade ? this.sureBtn : this.stepBtn, false);
    // Greyed only for a look that can't be unlocked yet; it still takes taps, so unlockLook gets
    // to answer them.
    this.sureBtn.skinState = grade || this.isRed(subType) ? undefined : 'later';
    this.showWay(currTemp, grade, canRise);
  }

  /** What the look gives; one that isn't owned shows what it would. */
  private showWorth({ attrid = 0 }: UpgradeTemp, grade: number): void {
    // Grades have consecutive ids after attrid. With attrid 500, grade 3 reads 503, and grades 0
    // and 1 both read 501.
    const attributes = attrid + Math.max(grade, 1);
    this.attrLabel.text = AttributeUtil.getAttrAsStringByAttrId(attributes).replaceAll('\n', '   ');
    this.fightView.fightTxt(grade ? 1 : 2);
    this.fightView.update(TemplateManager.getAttriTempsById(attributes)?.p1);
  }

  private showWay(look: UpgradeTemp, grade: number, canRise: boolean): void {
    const cost = Number(look.cost);
    const name = TemplateManager.getGoodsTempsById(cost)?.name;
    this.channel_1.text = grade ? '' : obtainText(look);
    // A cost that names no goods leaves the line empty, and the loop below then hides it.
    this.channel_2.text = name
      ? Language.getString('looks_held', name, goods.getGoodsCountByGoodsId(cost))
      : '';
    this.wayGroup.visible = canRise;
    // The skin state is set both ways, since the same view goes on to show looks that can still
    // rise.
    this.skinState = canRise ? undefined : 'highest';
    for (const line of [this.channel_1, this.channel_2]) showPart(line, !!line.text);
    this.showLink.visible = !!outputOf(cost);
  }

  private hasRed(looks: readonly UpgradeTemp[]): boolean {
    return looks.some(({ tid }) => this.isRed(UpgradeTemplate.getSubTypeByTid(tid)));
  }

  private isWorn({ tid }: UpgradeTemp): boolean {
    return UpgradeTemplate.getSubTypeByTid(tid) === App.playerVo[this.kind.worn];
  }

  private __changeHandler(): void {
    // Redraws the rows in place. Going through __pageHandler would throw the player back to the
    // worn look.
    this.lookList.dataProvider?.refresh();
    this.updateView();
  }

  private __pageHandler(): void {
    // A negative index, as with no button selected, counts as the first page.
    const looks = this.pages[Math.max(this.pageGroup.selectedIndex, 0)]?.looks ?? [];
    const { lookList } = this;
    // One row for each look in the same order, whatever rowOf returns, because __lookHandler uses
    // the row's index on looks.
    lookList.dataProvider = new ArrayCollection(looks.map((look) => this.rowOf(look)));
    lookList.selectedIndex = Math.max(
      looks.findIndex((look) => this.isWorn(look)),
      0,
    );
    // Called directly, so currTemp is right even if the new index equals the old one and no CHANGE
    // is sent.
    this.__lookHandler();
  }

  private __lookHandler(): void {
    const { looks } = this.pages[Math.max(this.pageGroup.selectedIndex, 0)] ?? { looks: [] };
    // An empty page gives null, and updateView then stops after the dots.
    this.currTemp = looks[this.lookList.selectedIndex] ?? null;
    this.updateView();
  }

  private __sureHandler(): void {
    if (!this.currTemp) return;
    // The label follows the same test, so the button does what it says. The tip for wearing
    // appears at once, without waiting for an answer.
    if (!this.grade) {
      unlockLook(this, this.currTemp);
      return;
    }
    lookRequests.wear(this.kind, this.subType);
    msgTip(Language.getString('gameset13'));
  }
}
