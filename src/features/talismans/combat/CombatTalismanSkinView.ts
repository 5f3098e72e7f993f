/*
 * Shows the shapes of the talisman in a list, with the chosen one in full, where it can gain stars
 * or be worn. Opening the page fixes the order; later updates of shapes or goods rebuild the list,
 * find the chosen shape again and redraw it. A tap in the list changes just the choice, and the
 * wear button sends a request whose answer comes back as such an update.
 */
import { App } from '#core/App';
import { costOf } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { onRise } from '#widgets/base/onRise';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { refreshCards } from '#widgets/bodies/refreshCards';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { figureOf, noteOf } from '#widgets/growth/looks/figureOf';
import { type LookRecord, lookCard } from '#widgets/growth/looks/lookCard';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { CombatOp } from '../frame/requests.ts';
import { TalismanMsgProxy } from '../frame/TalismanMsgProxy.ts';
import { CombatSkillView } from './CombatSkillView.ts';
import { combatTalisman, talismanSkins } from './growth.ts';
import { datasSortHandler, shapes } from './shapes.ts';

const { COMBAT_CULTIVATE_UPDATE, COMBAT_SKILL_UPDATE, GOODS_UPDATE } = GEvent;

/** The other shapes of the talisman. Each has stars of its own, and strikes along with the great skill. */
export class CombatTalismanSkinView extends BaseUI {
  /**
   * With declare these fields are typed but not set up by the class, so parts that are already on
   * the instance are not overwritten with undefined.
   */
  declare itemList: List;
  declare descLab: Label;
  declare nowNext: NowNext;
  declare itemView: CostLine;
  declare activeBtn: RaiseButton;
  declare wearBtn: Button;
  declare bigSkillBtn: Button & { artImg: Image };
  private readonly itemData = new ArrayCollection<GalleryLook>([]);
  /** In the order that they had as the page opened, so that nothing moves under the finger. */
  private order: readonly number[] = [];
  /**
   * Runs in step with itemData, so an index from the list also fits here.
   */
  private shown: readonly LookRecord[] = [];
  /**
   * The subType of the chosen shape and not its row, since rows can move when a shape is added; 0
   * stands for no choice.
   */
  private skin = 0;

  override initView(): void {
    this.itemList.dataProvider = this.itemData;
    this.bigSkillBtn.artImg.source = 'icons/sign/sword-array.png';
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.__selectedHandler, this);
    this.wearBtn.addEventListener(Events.TOUCH_TAP, this.__wearBtnHandler, this);
    this.bigSkillBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.TALISMAN, CombatSkillView, null, 1),
    );
    this.listen([COMBAT_CULTIVATE_UPDATE, GOODS_UPDATE], this.__updateHandler);
    // The sum rises when a shape gains a star. Wearing another shape brings the same event but
    // leaves the sum as it was, so it doesn't set off this effect.
    onRise(
      this,
      COMBAT_CULTIVATE_UPDATE,
      () => Object.values(App.talisman.combattalismenvo.skinStar).reduce((sum, star) => sum + star, 0),
      () => App.uiEffFactory.showEffect(EffectData.APERTURE_MC),
    );
    dots(this, {
      on: this.bigSkillBtn,
      rule: () => RedPointUtils.checkCombatBigSkillPoint(),
      events: [GOODS_UPDATE, COMBAT_CULTIVATE_UPDATE, COMBAT_SKILL_UPDATE],
    });
  }

  override initData(): void {
    // Must be set before the first update below, which sorts by it. The first shape in this order
    // is the one shown at the start.
    this.order = shapes()
      .sort(datasSortHandler)
      .map(({ subType }) => subType);
    this.skin = this.order[0] ?? 0;
    this.__updateHandler();
  }

  private __updateHandler(): void {
    // A secret one comes with its token, after those that are there.
    const place = ({ subType }: LookRecord) => this.order.indexOf(subType) + 1 || this.order.length + 1;
    // With an order of 4, 2, 7, shape 7 has place 3, and a shape that is not in the order has
    // place 4. Several new ones tie and keep the sequence in which shapes() gave them, as the sort
    // is stable.
    this.shown = shapes().sort((a, b) => place(a) - place(b));
    refreshCards(
      this.itemData,
      this.shown.map((shape) => lookCard(combatTalisman, shape)),
    );
    // The choice is found again by its subType, since its row may have changed. If it is gone, the
    // first row is chosen.
    this.itemList.selectedIndex = Math.max(
      this.shown.findIndex(({ subType }) => subType === this.skin),
      0,
    );
    this.showSkinInfo();
  }

  private __selectedHandler(): void {
    // Without a selected row there is no record, and the choice falls back to 0.
    this.skin = this.shown[this.itemList.selectedIndex]?.subType ?? 0;
    this.showSkinInfo();
  }

  private showSkinInfo(): void {
    const chosen = this.shown[this.itemList.selectedIndex];
    // With an empty list there is nothing to draw, and the parts stay as they are.
    if (!chosen) return;
    const { temp, subType, grade } = chosen;
    const isWorn = subType === combatTalisman.worn();
    // Where the power is 0, the value at the first star is shown, so that a shape can be judged
    // before it has any.
    setScene(this, {
      name: temp.name,
      note: noteOf(grade),
      value:
        combatTalisman.power(talismanSkins.state(), subType) ||
        (talismanSkins.attributes?.(subType, 1)?.p1 ?? 0),
      figure: figureOf(combatTalisman, temp),
    });
    this.descLab.text = temp.desc ?? '';
    // The button's own answer also steers the rest: at the top a text takes the place of the next
    // star, and there is no cost.
    const { is } = this.activeBtn.raise(talismanSkins, subType);
    this.nowNext.follow(talismanSkins, subType, {
      grade: (star) => Language.getString('imm24', star),
      lines: 2,
      waits: is === 'top' ? Language.getString('tenmount26') : undefined,
    });
    this.activeBtn.label = Language.getString(grade ? 'public098' : 'public102');
    this.itemView.cost = is === 'top' ? undefined : costOf(talismanSkins, subType, grade);
    // The cost line and the wear button take turns. A shape with stars that is not worn offers the
    // button; one without stars, or the worn one, has the cost line. A shape at star 3 thus shows
    // its next cost once it is worn.
    showPart(this.itemView, !(grade > 0 && !isWorn));
    showPart(this.wearBtn, grade > 0 && !isWorn);
  }

  private __wearBtnHandler(): void {
    // sendOnce tells whether the request went out, so a press that it holds back shows no effect.
    const hasGone = sendOnce(
      this,
      () => TalismanMsgProxy.combatTailsmanCultivate(CombatOp.WEAR, this.skin),
      COMBAT_CULTIVATE_UPDATE,
    );
    if (hasGone) App.uiEffFactory.showEffect(EffectData.APERTURE_MC);
  }
}
