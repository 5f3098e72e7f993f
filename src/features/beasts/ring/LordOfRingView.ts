/*
 * Shows the ring, its sets and the cloaks of the chosen set, and sends what the player wants done
 * with them. A choice runs downwards: `chooseSet` fills the cloak list, `__partListHandler` notes
 * the chosen cloak, and `updateView` draws from `App.lordOfRingManager`. Changes come back as
 * events that lead to `updateView` again. The view itself remembers just the chosen set and cloak,
 * never stars, meals or grades.
 */
import { App } from '#core/App';
import { partsOf, templateOf } from '#core/growth/attributes';
import { canRaise, costOf } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List, parseMarkup } from '#engine';
import { Doors } from '#hud/base/doors';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { PowerView } from '#widgets/base/PowerView';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import { refreshCards } from '#widgets/bodies/refreshCards';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { ownFigure } from '#widgets/figure/ownFigure';
import { paysToday } from '#widgets/goals/paysToday';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { PhasesPopup } from '#widgets/growth/sets/PhasesPopup';
import { goalDoor } from '../../talismans/cards/doors.ts';
import type { BackView } from './BackView.ts';
import './BackView.ts';
import { RING_EVENTS } from './events.ts';
import { cloakMeals, cloakSets, cloakStars, RING, ringLevel } from './growth.ts';
import { LordOfRingMsgProxy } from './LordOfRingMsgProxy.ts';
import './LordOfRingPartItem.ts';
import { LordOfRingStarVew } from './LordOfRingStarVew.ts';

const FRAME = 'LordOfRingFrame';

/** The cloaks that the ring holds, one of them on the player's back. */
export class LordOfRingView extends BaseUI {
  declare btnList: List;
  declare partList: List;
  declare _avater: BackView;
  declare nameTxt: Label;
  declare descLab: Label;
  declare fightView: PowerView;
  declare attrLab: Label;
  declare upgTxt: Label;
  declare upgBar: LevelBar;
  declare upgBtn: RaiseButton;
  declare eatTxt: Label;
  declare eatBtn: RaiseButton;
  declare costLine: CostLine;
  declare upStarBtn: Button;
  declare maxLab: Label;
  declare skillCmp: Button;
  declare wearBtn: Button;
  declare buyBtn: Button;
  private readonly _totalData = new ArrayCollection<Choice>([]);
  private readonly _partData = new ArrayCollection<number>([]);
  /**
   * Both choices are 0 until `initData` makes the first one.
   */
  private _totalSubType = 0;
  private _partSubType = 0;
  private doors: Doors<'skillCmp' | 'wearBtn' | 'buyBtn'> | undefined;

  override initView(): void {
    this.btnList.dataProvider = this._totalData;
    this.partList.dataProvider = this._partData;
  }

  override initEvent(): void {
    this.btnList.addEventListener(Events.CHANGE, this.__updateBtnHandler, this);
    this.partList.addEventListener(Events.CHANGE, this.__partListHandler, this);
    this.upStarBtn.addEventListener(Events.TOUCH_TAP, this.__upStarBtnHandler, this);
    const { skillCmp, wearBtn } = this;
    this.doors = new Doors(this, {
      skillCmp: {
        label: 'cloaks_set',
        art: 'icons/sign/laurel-crown.png',
        open: () => this.__skillHandler(skillCmp),
        // Depends on the chosen set, as the other doors depend on the chosen cloak, so a new
        // choice has to update the doors even when no event comes.
        dot: () => RedPointUtils.lordOfSkillActivate(this._totalSubType),
        events: RING_EVENTS,
      },
      wearBtn: {
        label: '305',
        art: 'icons/sign/cloak.png',
        // A cloak can be put on once it has a star and isn't the one being worn, which is told by
        // comparing `p5` with the player's `ring`.
        show: () => this.stars > 0 && App.playerVo.ring !== this._partTemp?.p5,
        // Putting on a cloak alters the figure and not the ring's records, so the event handed
        // over is the change of the player's model.
        open: () =>
          sendOnce(wearBtn, () => LordOfRingMsgProxy.sendWear(this._partSubType), GEvent.PLAYER_MODEL_CHANGE),
        events: [GEvent.LORD_STAR_EAT, GEvent.PLAYER_MODEL_CHANGE],
      },
      buyBtn: { ...goalDoor(0), show: () => paysToday(Number(this._partTemp?.cost)) },
    });
    // The model's change is added to the ring's events because the player's own body is drawn
    // under the cloak.
    this.listen([...RING_EVENTS, GEvent.PLAYER_MODEL_CHANGE], this.updateView);
  }

  /** Opens on a set for which something can be done. */
  override initData(): void {
    this.upgBar.follow(ringLevel, RING);
    const sets = partsOf(cloakSets);
    // Without any set that is due, the first one opens.
    const due = sets.find((set) => RedPointUtils.lordOfTotalRedPoint(set));
    this.chooseSet(due ?? sets[0]);
  }

  private get _partTemp(): UpgradeTemp | undefined {
    return App.lordOfRingManager.getStarTemp(this._partSubType);
  }

  private get stars(): number {
    return App.lordOfRingManager.getPartLv(this._partSubType);
  }

  /** Shows the cloak that wants something, or else the first one. */
  private chooseSet(set: number): void {
    // Set before the list is handled, since `updateView` uses it to mark the set's button.
    this._totalSubType = set;
    const cloaks = App.lordOfRingManager.getStarSubTypesBySkillTemp(set);
    this._partData.replaceAll(cloaks);
    const due = cloaks.findIndex((cloak) => RedPointUtils.lordOfItemRedPoint(cloak));
    // `findIndex` gives -1 when no cloak is due, which becomes 0, the first cloak.
    this.partList.selectedIndex = Math.max(due, 0);
    // Called directly, so that the chosen cloak follows even if the index stays the same: going
    // from the first cloak of one set to the first of another leaves it at 0.
    this.__partListHandler();
  }

  private __updateBtnHandler(): void {
    // The index fits because `updateView` fills the buttons from the same `partsOf(cloakSets)` in
    // the same order.
    this.chooseSet(partsOf(cloakSets)[this.btnList.selectedIndex]);
  }

  private __partListHandler(): void {
    // An empty set leads to cloak 0, for which `updateView` stops if there is no template.
    this._partSubType = this._partData.getItemAt(this.partList.selectedIndex) ?? 0;
    this.updateView();
    this.doors?.update();
  }

  private updateView(): void {
    const { _partSubType: cloak, _partTemp: template, stars } = this;
    // Events may arrive before the view is set up; what was drawn before then stays as it is.
    if (!this.initFinish || !template) return;
    const sets = partsOf(cloakSets);
    refreshCards(
      this._totalData,
      sets.map((set) => ({
        text: templateOf(cloakSets, set)?.name ?? '',
        dot: RedPointUtils.lordOfTotalRedPoint(set),
      })),
    );
    this.btnList.selectedIndex = sets.indexOf(this._totalSubType);
    this._avater.updatePart(ownFigure()[AvatarConsts.PART_BODY]);
    // The cloak comes from the chosen template and not from what the player wears, so one that
    // isn't owned can be seen on the back as well.
    this._avater.updatePart(template.p5, AvatarConsts.PART_CLOAK);
    this.nameTxt.text = template.name ?? '';
    this.descLab.text = template.desc ?? '';
    this.updateAttr();
    this.updateRing();
    const eaten = App.lordOfRingManager.getHaveEatCount(cloak);
    // Each star allows ten meals, so a cloak with 3 stars may eat 30. `raise` sets up the button
    // and also returns the state that the lines below need.
    const { is, limit } = this.eatBtn.raise(cloakMeals, cloak);
    this.eatTxt.text = Language.getString('cloaks_eaten', eaten, limit);
    showPart(this.eatTxt, stars > 0);
    // Being full for the present stars doesn't hide the button; only the end of all meals does.
    // With at most 5 stars that would be 50 eaten.
    showPart(this.eatBtn, stars > 0 && is !== 'top');
    // The next star costs one more of the goods than the cloak has stars: 1 for finding it, 3 when
    // it has 2.
    this.costLine.cost = costOf(cloakStars, cloak, stars);
    this.upStarBtn.label = Language.getString(stars ? 'cloaks_star' : 'public012');
    showDot(this.upStarBtn, RedPointUtils.lordOfPartRedPoint(cloak));
    // A cloak whose template has no `maxgrade` has a top of 0 and so counts as finished even
    // without stars.
    const isTop = stars >= cloakStars.top(cloak);
    for (const part of [this.upStarBtn, this.costLine]) showPart(part, !isTop);
    showPart(this.maxLab, isTop);
  }

  private updateAttr(): void {
    const { lordOfRingManager: ring } = App;
    // For a cloak without stars these are the attributes of its first star, so the player sees
    // what finding it would bring.
    const given = AttributeUtil.getAttrStringArrByAttrTemp(ring.starAttributes(this._partSubType));
    this.attrLab.textFlow = parseMarkup(given.join('\n'));
    this.fightView.fightTxt(this.stars ? 1 : 2);
    // The power adds what the stars give and what the meals give.
    this.fightView.update(ring.partPower(this._partSubType));
  }

  private updateRing(): void {
    const { is } = this.upgBtn.raise(ringLevel, RING);
    showPart(this.upgBtn, is !== 'top');
    this.upgTxt.text = Language.getString('cloaks_level', App.lordOfRingManager.getUpgLv());
  }

  /** A cloak that isn't there yet is put on the ring; others get their stars in a popup. */
  private __upStarBtnHandler(): void {
    const { _partSubType: cloak, _partTemp: template, stars } = this;
    // Goes through a string so that a cost kept as text or as a number gives the same id.
    const goods = Number.parseInt(String(template?.cost), 10);
    // The order matters: a cloak with stars opens the popup whatever goods are there, and only for
    // a new one are the goods checked, with a hint instead of a request when there are none.
    if (stars) App.ui.popup(FRAME, LordOfRingStarVew, null, cloak);
    else if (!App.goods.getGoodsCountByGoodsId(goods)) OutputAlert.show(goods);
    else
      sendOnce(this.upStarBtn, () => LordOfRingMsgProxy.sendStar(cloak), GEvent.LORD_STAR_EAT, {
        isQuick: true,
      });
  }

  /** Takes what the set has to give, and shows it with what is still to come. */
  private __skillHandler(button: Button): void {
    const set = this._totalSubType;
    // Asked first so that no request goes out for a grade that can't be had yet.
    if (canRaise(cloakSets, set))
      sendOnce(button, () => LordOfRingMsgProxy.sendActivateTotal(set), cloakSets.event);
    // Opens in either case and doesn't wait for the answer to the request.
    App.ui.popup(FRAME, PhasesPopup, null, cloakSets, set);
  }
}
