/*
 * Fills the family's main screen from `App.family.info`, and fills its texts and numbers again on
 * `FAMILY_INFO_UPDATE`. `initEvent` hands two tables of doors, keyed by the names of the buttons
 * here, to `Doors`, and sets arrows on the scroller that holds the second. `initData` draws the
 * player's own figure once and then runs the same `updateHeader` that the event runs. The arrows
 * are made here, so `dispose` has to release them before the base class goes.
 */
import { App } from '#core/App';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Button, DisplayObject, Image, Label, Scroller } from '#engine';
import { Doors } from '#hud/base/doors';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';
import { IconManager } from '#widgets/base/IconManager';
import type { CommonNoitceBar } from '#widgets/dialogs/CommonNoitceBar';
import { showPart } from '#widgets/dialogs/showPart';
import type { NumberView } from '#widgets/effects/NumberView';
import { ownFigure } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { rooms, ventures } from './doors.ts';
import { logText } from './logText.ts';

const GRADE_GAP = -6;
const VIP_GAP = -4;

/** The family's home: who leads it, what is new, its rooms, and what it does beyond its walls. */
export class FamilyFrame extends BaseUI {
  declare nameLab: Label;
  declare gradeView: NumberView;
  declare badgeImg: Image;
  declare bossLab: Label;
  declare headCell: HeadCell;
  declare vipView: NumberView;
  declare vipGroup: DisplayObject;
  declare noticeLab: Label;
  declare noticeBar: CommonNoitceBar;
  declare ownView: SubjectView;
  declare itemScroller: Scroller;
  declare upBtn: Button;
  declare downBtn: Button;
  declare adminBtn: Button;
  declare treBtn: Button;
  declare larBtn: Button;
  declare skillBtn: Button;
  declare ghostBtn: Button;
  declare battleshipBtn: Button;
  declare familyMap: Button;
  declare goldRatBtn: Button;
  declare offerBtn: Button;
  declare dragonBtn: Button;
  declare monsterBtn: Button;
  private arrows: ArrowList<Button> | undefined;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initEvent(): void {
    this.arrows = new ArrowList<Button>({
      scroller: this.itemScroller,
      back: this.upBtn,
      on: this.downBtn,
      vertical: true,
      // A button counts as dotted only while it is both visible and has an icon, so a hidden door
      // can't send the player scrolling towards it.
      dot: ({ visible, icon }) => visible && !!icon,
    });
    new Doors(this, rooms);
    new Doors(this, ventures, { updated: () => this.arrows?.update() });
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.updateHeader);
  }

  override initData(): void {
    this.ownView.show({ figure: ownFigure() });
    this.updateHeader();
  }

  override dispose(): void {
    this.arrows?.dispose();
    super.dispose();
  }

  private updateHeader(): void {
    const { info } = App.family;
    // Without a family nothing is touched: an update that comes after the player has left keeps
    // the last texts on the screen.
    if (!info.isJoin) return;
    const { name, grade, useBadge, notice, logs } = info;
    const { bossName, bossSex: sex, bossHead: head, bossHF: hfrm, bossVip } = info;
    this.nameLab.text = name;
    this.gradeView.setNumber(grade, BitmapNumberType.FIGHTING_1_TYPE, GRADE_GAP);
    this.badgeImg.source = IconManager.getFamilyEmblem(useBadge);
    this.bossLab.text = bossName;
    this.headCell.showPlayer({ sex, head, hfrm });
    this.vipView.setNumber(bossVip, BitmapNumberType.VIP_TYPE, VIP_GAP);
    showPart(this.vipGroup, bossVip > 0);
    this.noticeLab.text = notice || Language.getString('family02');
    // `logText` gives undefined for an unknown kind, and the empty array in its place vanishes in
    // `flatMap`: three entries with one unknown become two texts.
    const news = logs.flatMap((entry) => logText(entry) ?? []);
    // `reverse` turns the new array, not the `logs` of the record, so the last entry comes first.
    // With no texts the bar keeps what it had.
    if (news.length) this.noticeBar.contents = news.reverse();
  }
}
