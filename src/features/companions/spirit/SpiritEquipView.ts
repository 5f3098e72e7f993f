/*
 * Shows one spirit suit at a time, with its pieces, figure, power and mastery, and lets the player
 * wear or raise the pieces. Choosing a suit runs `showSuit`, which goes on to `showMaster` and
 * that to `showDots`; events enter this chain at the step whose data they change. `_selectTemp` is
 * the shared state: the buttons and the later steps read the suit from it, so `showSuit` has to
 * set it first. Requests go out through `ImmortalMsgProxy`, and the screen follows when the grades
 * come back as events.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { msgTip } from '#core/globals';
import { templateOf } from '#core/growth/attributes';
import { sendOnce } from '#core/net/sendOnce';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Color } from '#core/tables/Color';
import { GConfig } from '#core/tables/GConfig';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type Image,
  type Label,
  type List,
  parseMarkup,
  type Scroller,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { AttrPopui } from '#widgets/attributes/AttrPopui';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';
import { spiritEquip } from './growth.ts';
import { isSuitDue, listedSuits } from './pages.ts';
import './SpiritEquipItem.ts';
import { SpiritEquipPopUi } from './SpiritEquipPopUi.ts';
import { piecesOf } from './SpiritManager.ts';
import './SpiritSuitItem.ts';
import { SpiritTalentPopUi } from './SpiritTalentPopUi.ts';

const { SPIRI_EQUIP_ACTIVATE, SPIRI_SUIT_ACTIVATE, GOODS_UPDATE } = GEvent;

/** Left and right of the spirit, row by row: the first half of the pieces on one side, the second on the other. */
const inTwoColumns = (pieces: readonly number[]): number[] => {
  // The rounding up gives an odd piece to the left: of 1 to 5 the left side gets 1, 2, 3 and the
  // right 4, 5, which makes 1, 4, 2, 5, 3. The second slice is empty in the last row, so no
  // undefined gets into the list.
  const half = Math.ceil(pieces.length / 2);
  return pieces.slice(0, half).flatMap((piece, row) => [piece, ...pieces.slice(half + row, half + row + 1)]);
};

const subTypeOf = ({ tid }: UpgradeTemp) => UpgradeTemplate.getSubTypeByTid(tid);

/** What the spirits wear: a suit for each, whose pieces stand around it. */
export class SpiritEquipView extends BaseUI {
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare equipGroup: List;
  declare figureView: SubjectView;
  declare nameLab: Label;
  declare fightView: PowerView;
  declare masterBtn: Button & { artImg: Image };
  declare masterDesc: Label;
  declare attrBtn: Button & { artImg: Image };
  declare reloadingBtn: Button;

  private readonly datas = new ArrayCollection<UpgradeTemp>([]);
  private readonly equipData = new ArrayCollection<UpgradeTemp>([]);
  /**
   * The suit that was last shown; undefined until `showSuit` has found one, which is why the
   * handlers test it.
   */
  private _selectTemp: UpgradeTemp | undefined;

  override initView(): void {
    this.itemList.dataProvider = this.datas;
    this.equipGroup.dataProvider = this.equipData;
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on } = this;
    new ArrowList<UpgradeTemp>({ scroller, back, on, dot: isSuitDue });
    this.itemList.addEventListener(Events.CHANGE, this.showSuit, this);
    this.equipGroup.addEventListener(Events.ITEM_TAP, () => {
      const piece = this.equipGroup.selectedItem;
      if (piece) App.ui.popup(null, SpiritEquipPopUi, null, piece);
    });
    this.masterBtn.addEventListener(Events.TOUCH_TAP, () => {
      if (this._selectTemp) App.ui.popup(null, SpiritTalentPopUi, null, this._selectTemp);
    });
    // The sub type is read at the tap, so the popup tells of the suit then shown.
    this.attrBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(null, AttrPopui, null, App.spirit.getAllAtt(this.subtype)),
    );
    this.reloadingBtn.addEventListener(Events.TOUCH_TAP, this.wearAll, this);
    // Each event redraws from the first step that it touches: a piece changes the power and what
    // follows, a suit its mastery, and the bag only the dots and the wear button.
    this.listen(SPIRI_EQUIP_ACTIVATE, this.showSuit);
    this.listen(SPIRI_SUIT_ACTIVATE, this.showMaster);
    this.listen(GOODS_UPDATE, this.showDots);
  }

  override initData(): void {
    this.datas.replaceAll(listedSuits());
    this.itemList.selectedIndex = 0;
    // Called outright, so that the first suit is drawn without waiting for a choice in the list.
    this.showSuit();
  }

  /**
   * Gives 0 while no suit is chosen.
   */
  private get subtype(): number {
    return this._selectTemp ? subTypeOf(this._selectTemp) : 0;
  }

  private showSuit(): void {
    const suit = this.itemList.selectedItem as UpgradeTemp | undefined;
    if (!suit) return;
    // Compared before `_selectTemp` is overwritten. For the same suit the list of pieces is left
    // alone, as its cells listen for the piece event themselves; only power, figure and mastery
    // are drawn again.
    const isOther = suit !== this._selectTemp;
    this._selectTemp = suit;
    if (isOther)
      this.equipData.replaceAll(
        inTwoColumns(piecesOf(suit)).flatMap((piece) => templateOf(spiritEquip, piece) ?? []),
      );
    this.nameLab.text = suit.name ?? '';
    this.fightView.update(App.spirit.getFightNum(this.subtype));
    this.figureView.show({ figure: { [AvatarConsts.PART_BODY]: suit.p6 || GConfig.AVATAR_DEFAULT } });
    this.showMaster();
  }

  private showMaster(): void {
    const { _selectTemp: suit, subtype } = this;
    if (!suit) return;
    // A suit that isn't in the record counts as grade 0, which is asleep.
    const grade = App.spirit.suitDict[subtype] ?? 0;
    this.masterBtn.label = Language.getString('465', grade);
    this.masterBtn.artImg.source = IconManager.getSpiritIcon(suit.tid, 'skill_');
    // At grade 0 the bonus is worked out as at grade 1, so a sleeping suit tells what it would
    // begin with. A value of 50 reads 5 at grades 0 and 1, and 6 at grade 3, from 50 × 1.2 = 60
    // thousandths.
    const effect = App.spirit.getSuitDesc(suit, grade, Color.B_S);
    this.masterDesc.textFlow = parseMarkup(grade ? effect : Language.getString('spirit_suit_sleeps', effect));
    this.showDots();
  }

  /**
   * Kept apart from the texts because a change in the bag can alter what may be worn or raised
   * without altering any grade.
   */
  private showDots(): void {
    const { subtype } = this;
    const canWear = RedPointUtils.checkSpiritSuitEquipRedpoint(subtype);
    const hasNew = RedPointUtils.checkSpiritSuitEquipRedpoint(subtype, 1);
    showPart(this.reloadingBtn, canWear);
    showDot(this.reloadingBtn, canWear);
    this.reloadingBtn.labelKey = hasNew ? 'role1' : 'public051';
    showDot(this.masterBtn, RedPointUtils.checkSpiritSuitRedpoint(subtype));
  }

  /** Puts on and raises whatever of the suit can be, by one grade each. */
  private wearAll(): void {
    // Asks the same check for each piece that gives its cell a dot, so the request names just the
    // pieces marked on the screen.
    const pieces = this.equipData.source
      .map(subTypeOf)
      .filter((piece) => RedPointUtils.checkSpiritEquipRedpoint(piece));
    if (!pieces.length) {
      msgTip(Language.getString('spirit6'));
      return;
    }
    // Read before the request, while `equipDict` still holds the old grades. One piece without a
    // grade is enough to choose the text for new pieces.
    const isNew = pieces.some((piece) => !App.spirit.equipDict[piece]);
    // The tip depends on what `sendOnce` returns, so a request that it doesn't report as made
    // brings no tip.
    if (sendOnce(this, () => ImmortalMsgProxy.sendSpiritEquip(pieces), spiritEquip.event))
      msgTip(Language.getString(isNew ? 'spirit7' : '485'));
  }
}
