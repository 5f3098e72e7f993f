/*
 * Fills the marriage page from App.cp and passes taps on to other screens. One redraw, updateView,
 * serves both the opening and the events about the couple, the wall, the cultivation and the
 * goods, while the heartbeat refreshes just the count of days. Being married or single decides
 * which lower group is shown and whether the second figure is a partner or a shadow.
 */
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { costOf } from '#core/growth/raiseState';
import { ChatVO } from '#core/player/ChatVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type ProgressBar } from '#engine';
import { Doors } from '#hud/base/doors';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import { figureOfPlayer, ownFigure } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { isCalledToWall } from '../core/callToWall.ts';
import { doubleRepair, REPAIR } from '../ring/growth.ts';
import { marriageDoors } from './marriageDoors.ts';

const { SEX_BOY, SEX_GIRL } = StaticData;

/** Whoever isn't there yet is a shadow. */
const SHADOW = 0x2a2438;
/**
 * A white tint leaves colours as they are.
 */
const PLAIN = 0xffffff;

/** The two partners, their days together, and what they raise as a couple. */
export class CpMarriageFrame extends BaseUI {
  declare _figureView1: SubjectView;
  declare _figureView2: SubjectView;
  declare partnerArea: DisplayObject;
  declare nameTxt1: Label;
  declare nameTxt2: Label;
  declare timeTxt: Label;
  declare fightView: PowerView;
  declare nowNext: NowNext;
  declare culIcon: ImageIcon;
  declare culPro: ProgressBar;
  declare breachBtn: RaiseButton;
  declare divorceBtn: Button;
  declare seekCpBtn: Button;
  declare gotoWallBtn: Button;
  declare cpsuitBtn: Button;
  declare chatBtn: Button;
  declare rankBtn: Button;
  declare caseBtn: Button;
  declare marryBtn: Button;
  declare repairGroup: DisplayObject;
  declare singleGroup: DisplayObject;

  override initView(): void {
    this.nowNext.follow(doubleRepair, REPAIR, { grade: (grade) => Language.getString('CP78', grade) });
  }

  override initEvent(): void {
    new Doors(this, marriageDoors);
    this.divorceBtn.addEventListener(Events.TOUCH_TAP, this.__gotoDivorceFrame, this);
    this.gotoWallBtn.addEventListener(Events.TOUCH_TAP, this.__gotoWallFrame, this);
    this.partnerArea.addEventListener(Events.TOUCH_TAP, this.figureViewHandler, this);
    // Goods belong to these events because the progress bar compares what is held with the price
    // of the next grade.
    this.listen(
      [GEvent.CP_CPINFO, GEvent.CP_WALL_PROPOSEINFO, GEvent.DOUBLE_REPAIR_INFO, GEvent.GOODS_UPDATE],
      this.updateView,
    );
    // A new day can begin without any of the events above, so the text follows the heartbeat. The
    // figures and the price are left alone here.
    this.listen(KsEvent.HEARTBEAT, this.updateDays);
  }

  override initData(): void {
    this.updateView();
    // Comes after updateView, so that the group around gotoWallBtn has already been shown or
    // hidden when the guide is pointed at the button.
    App.guide.execute(GuideConst.MARRY, GuideConst.STEP_1, this.gotoWallBtn);
  }

  private updateView(): void {
    const { cp } = App;
    const { isMarried } = cp;
    this.nameTxt1.text = App.playerVo.name;
    this.nameTxt2.text = isMarried ? cp.partnerName : '?';
    this.updateDays();
    // The skin puts repairGroup and singleGroup in the same area, so their conditions must stay
    // opposites or they would overlap.
    for (const part of [this.repairGroup, this.divorceBtn]) showPart(part, isMarried);
    showPart(this.singleGroup, !isMarried);
    showDot(this.gotoWallBtn, isCalledToWall());
    this.fightView.update(cp.cap + cp.cpSuitInfo.cp);
    this.updateRepair();
    this.updataAvetar();
  }

  /** Another one ends at the hour of the wedding. */
  private updateDays(): void {
    const { isMarried, currentCpDay } = App.cp;
    this.timeTxt.text = isMarried
      ? Language.getString('CP53', currentCpDay)
      : Language.getString('couple_single');
  }

  private updateRepair(): void {
    const { grade, is } = this.breachBtn.raise(doubleRepair, REPAIR);
    // Counts on at least one entry in the cost, at the top grade as well: destructuring an empty
    // list would throw. Further entries are not shown.
    const [{ tid, count }] = costOf(doubleRepair, REPAIR, grade);
    const isTop = is === 'top';
    const held = heldCount(tid);
    this.culIcon.source = IconManager.getSmallIcon(tid);
    // The function keeps the numbers of this round, which is why it is replaced at each update.
    this.culPro.labelFunction = () => (isTop ? 'MAX' : `${held}/${count}`);
    // Rounded down so that the bar fills only when there is enough: 199 of 200 gives 99, while 300
    // of 200 is capped at 100. At the top grade it is simply full.
    this.culPro.value = isTop ? 100 : Math.min(100, Math.floor((held / count) * 100));
    showPart(this.breachBtn, !isTop);
  }

  private updataAvetar(): void {
    const { isMarried, partnerSex, partnerBody } = App.cp;
    // The sex for the shadow beside a single player: SEX_GIRL gets SEX_BOY, any other value gets
    // SEX_GIRL.
    const other = App.playerVo.sex === SEX_GIRL ? SEX_BOY : SEX_GIRL;
    this._figureView1.show({ figure: ownFigure() });
    const partner = figureOfPlayer({ sex: isMarried ? partnerSex : other, b: isMarried ? partnerBody : '' });
    // Just the body is passed on, so whatever else figureOfPlayer returns for the partner is not
    // drawn.
    this._figureView2.show({ figure: { [AvatarConsts.PART_BODY]: partner[AvatarConsts.PART_BODY] } });
    // Set in both cases, because the same view turns from shadow to partner after a wedding and
    // back after a divorce.
    this._figureView2.tint = isMarried ? PLAIN : SHADOW;
  }

  private __gotoDivorceFrame(): void {
    App.ui.popupByName(UIConst.CPFRAME, 'CpDivorceFrame');
  }

  private __gotoWallFrame(): void {
    App.ui.openMain(UIConst.CP_WALLFRAME);
  }

  private figureViewHandler(): void {
    const { isMarried, partner: uid, partnerName: name, partnerSex: sex } = App.cp;
    // The skin's tap area is there for single players, too, but they have nobody to look up.
    if (!isMarried) return;
    // The alert is handed a ChatVO, filled with just the partner's id, name and sex.
    App.ui.popupByName(UIConst.CHAT, 'PlayerInfoAlert', Object.assign(new ChatVO(), { uid, name, sex }));
  }
}
