/*
 * One row of the title list, which folds open and shut. What it shows comes from the title's
 * template, into which the server's news is written in place, so the row redraws itself on each
 * event that may have changed it. The buttons only send requests or open dialogs; the new state
 * arrives later through those same events. Whether the row is open is kept in the data too, so
 * that it outlasts a redraw.
 */
import { App } from '#core/App';
import { isReduced } from '#core/gates/isReduced';
import { msgTip } from '#core/globals';
import { heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import type { AppellTemp } from '#core/tables/templates';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, parseMarkup, Tween } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot, showDue } from '#widgets/base/dots';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import { GoodsMsgProxy } from '../goods/GoodsMsgProxy.ts';
import { isActive } from './AppellManager.ts';
import { AppellMsgProxy } from './AppellMsgProxy.ts';
import { attributesOf } from './attributesOf.ts';
import { TAKE_OFF, WEAR } from './operations.ts';

/**
 * Heights of the row, folded and unfolded.
 */
const [CLOSED, OPEN] = [105, 194];
const UNFOLDS = 100;

/** A title as its list has it. */
export type ListedTitle = AppellTemp & { showOrHide?: boolean };

/** A title: what it gives, how it is won, and the buttons to wear and to raise it. */
export class AppellItem extends BaseItemRenderer<ListedTitle> {
  /**
   * These fields are only declared and emit no code, so the class does not overwrite with
   * undefined what is assigned to them from outside.
   */
  declare titleIcon: AppellIcon;
  declare shadeImg: DisplayObject;
  declare wornImg: DisplayObject;
  declare gradeLab: Label;
  declare attrLab: Label;
  declare capLab: Label;
  declare dateLab: Label;
  declare descLab: Label;
  declare contentGroup: DisplayObject;
  declare wearBtn: Button;
  declare gradeBtn: Button;
  declare switchBtn: Button;
  declare maxPreview: Button;

  override initEvent(): void {
    this.wearBtn.addEventListener(Events.TOUCH_TAP, this.__wearHandler, this);
    this.gradeBtn.addEventListener(Events.TOUCH_TAP, this.__gradeHandler, this);
    this.switchBtn.addEventListener(Events.TOUCH_TAP, this.__switchHandler, this);
    this.maxPreview.addEventListener(Events.TOUCH_TAP, this.__maxPreviewHandler, this);
    // Goods count as well, since the dots and the buttons depend on what lies in the bag.
    this.listen(
      [GEvent.GOODS_UPDATE, GEvent.APPELL_INFO_UPDATE, GEvent.WEAR_APPELL_CHANGE],
      this.dataChanged,
    );
  }

  protected override draw(data: ListedTitle): void {
    const title = data;
    const { tid, grade = 0, p4, p5 } = title;
    const active = isActive(title);
    // A title that has run out is not shown as worn, even if the player's record still names it.
    const worn = active && App.playerVo.apid === tid;
    const { text, power } = attributesOf(title);
    // A title without a grade, or with grade 0, is drawn as grade 1.
    this.titleIcon.setData(tid, grade || 1);
    this.shadeImg.visible = !active;
    this.attrLab.text = text;
    this.capLab.text = power;
    // p4 names the goods that raise a title. Without it there are no grades to speak of.
    this.gradeLab.text = p4 ? Language.getString('appell14', grade) : '';
    this.dateLab.text = active ? this.duration : '';
    this.showCondition(active);
    showPart(this.wornImg, worn);
    // The same button serves two ends: an owned title is worn or taken off with it, one not yet
    // owned is won by using its goods p5. With neither there is nothing to tap.
    showPart(this.wearBtn, active || !!p5);
    this.wearBtn.kind = active && !worn ? 'smallPrimary' : 'small';
    this.wearBtn.label = Language.getString(active ? (worn ? 'appell2' : 'appell1') : 'public012');
    showDue(this.wearBtn, RedPointUtils.checkAppellActive(title));
    // What is owned can always be worn.
    if (active) this.wearBtn.skinState = undefined;
    const isRaisable = RedPointUtils.checkAppellUpgrade(title);
    showPart(this.gradeBtn, active && !!p4 && grade < MaxLevel.BIG_APPELL_MAX_LEVEL);
    showDot(this.gradeBtn, isRaisable);
    // A folded row carries the dot on its fold button as well.
    showDot(this.switchBtn, isRaisable && !title.showOrHide);
    showPart(this.maxPreview, this.titleIcon.hadMaxPreview);
    // Sets the height at once, without movement, because a redraw is not a tap on the fold button.
    this.unfold(false);
  }

  /**
   * A title without indate has no end and gets a fixed text; otherwise date is its end in seconds.
   */
  private get duration(): string {
    const { indate, date = 0 } = this.data;
    const until = indate ? DateUtil.formatDateBySec(date, false) : Language.getString('appell3');
    return Language.getString('appell4', until);
  }

  /** How it is won, with the way behind the player. */
  private showCondition(active: boolean): void {
    // value is how far the player has come and p2 the goal. With a goal of 5, a value of 3 gets
    // the one colour and 5 the other. A missing goal counts as 0 and is reached.
    const { desc = '', show, value = 0, p2 = 0 } = this.data;
    const reached = value >= Number(p2);
    const text = show
      ? Language.getString('appell11', reached ? Color.DQ1_S : Color.C_S, desc, value, p2)
      : Language.getString('appell10', desc);
    // Hiding goes before all else. An owned title then shows its bare description, without the
    // count.
    const isHidden = isReduced() || App.funny.hideAll();
    this.descLab.textFlow = parseMarkup(isHidden ? '' : active ? desc : text);
  }

  private unfold(moves: boolean): void {
    const isOpen = !!this.data.showOrHide;
    this.contentGroup.visible = isOpen;
    this.switchBtn.label = isOpen ? '–' : '+';
    const height = isOpen ? OPEN : CLOSED;
    // A movement still under way would go on changing the height after it is set here, so it is
    // stopped first.
    Tween.removeTweens(this);
    if (moves) Tween.get(this).to({ height }, UNFOLDS);
    else this.height = height;
  }

  private __switchHandler(): void {
    this.data.showOrHide = !this.data.showOrHide;
    this.unfold(true);
    // Runs after the flip, so a row that has just closed gets its dot back and one that has just
    // opened loses it.
    showDot(this.switchBtn, !this.data.showOrHide && RedPointUtils.checkAppellUpgrade(this.data));
  }

  private __wearHandler(): void {
    const { tid } = this.data;
    if (!isActive(this.data)) this.getGid();
    else {
      // Tapping the worn title takes it off; any other owned one is put on.
      const op = App.playerVo.apid === tid ? TAKE_OFF : WEAR;
      sendOnce(this, () => AppellMsgProxy.sendAppellAct(op, tid), GEvent.WEAR_APPELL_CHANGE);
    }
  }

  /** Uses the goods that bring the title. */
  private getGid(): void {
    // p5 brings the title, p4 in __gradeHandler raises it. Both are used up through use(), but
    // when they are lacking, this one only shows a tip and the other opens a dialog for the goods.
    const goods = Number(this.data.p5);
    if (heldCount(goods)) this.use(goods);
    else msgTip(Language.getString('appell12'));
  }

  private __gradeHandler(): void {
    const goods = Number(this.data.p4);
    if (heldCount(goods)) this.use(goods);
    else OutputAlert.show(goods, 1);
  }

  private use(goods: number): void {
    // The request wants the id of the goods in the bag, not their template id, and looks it up
    // only when it is sent.
    const use = () => GoodsMsgProxy.useGoods(App.goods.getGoodsIdByTid(goods), 1);
    sendOnce(this, use, GEvent.APPELL_INFO_UPDATE);
  }

  /**
   * The id passed here is what AppellPreviewPopui receives in its draw.
   */
  private __maxPreviewHandler(): void {
    App.ui.popupByName('PersonalFrame', 'AppellPreviewPopui', this.data.tid);
  }
}
