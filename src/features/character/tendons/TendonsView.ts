/*
 * Shows the meridians in a list and draws the chosen one with its points, cost and series bonus.
 * The selection and the levels in App.skill are the state it rests on: currSelectedTemp, tendon
 * and level are derived from them at each read, and updateView redraws the whole panel from these.
 * A change of selection, a new level, a rebirth or a change of points all lead to updateView. A
 * rise in levels also plays an effect on the point list.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { standing } from '#core/gates/standing';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { getRevolveLifeName } from '#scene/formulas/growth';
import { BaseUI } from '#widgets/base/BaseUI';
import { onRise } from '#widgets/base/onRise';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { guide } from '../skills/guide.ts';
import { StarCell, type StarPoint } from './StarMap.ts';
import { TendonsImage } from './TendonsImage.ts';
import { seriesBonus, seriesOf, tendons } from './tendons.ts';

const { TYPE_ROLE_ROLETENDO_UPGRADE, TOMTEMS_UPGRADE, STEP_2, STEP_3 } = GuideConst;

/** The meridians of the body, of which the chosen one lights up point by point. */
export class TendonsView extends BaseUI {
  declare itemList: List;
  declare pointList: List;
  declare nowNext: NowNext;
  declare seriesCard: DisplayObject;
  declare seriesLab: Label;
  declare bonusLab: Label;
  declare iconbtn: Button;
  declare descLab: Label;
  declare costLine: CostLine;
  declare activationBtn: RaiseButton;
  private readonly itemData = new ArrayCollection<UpgradeTemp>([]);
  private readonly points = new ArrayCollection<StarPoint>([]);

  /** The template of the chosen meridian. */
  get currSelectedTemp(): UpgradeTemp | undefined {
    // With nothing chosen the index is -1, which is raised to 0, so the first meridian stands in.
    // The result is undefined only when the list has no such row.
    return this.itemData.getItemAt(Math.max(this.itemList.selectedIndex, 0));
  }

  override initView(): void {
    this.itemList.itemRenderer = TendonsImage;
    this.pointList.itemRenderer = StarCell;
    // A part without a template turns into an empty array, which flatMap drops, so no empty cell
    // gets into the list.
    this.itemData.replaceAll(partsOf(tendons).flatMap((tendon) => templateOf(tendons, tendon) ?? []));
    this.itemList.dataProvider = this.itemData;
    this.pointList.dataProvider = this.points;
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.updateView, this);
    this.iconbtn.addEventListener(
      Events.TOUCH_TAP,
      () => void App.ui.popupByName(UIConst.TENDONS, 'TendonsOtherAttrView', this.currSelectedTemp),
    );
    // The cells read level, lock and dot while they draw, and their templates stay the same
    // objects, so the list has to be refreshed besides the panel.
    this.listen([GEvent.TENDONS_GRADE_UPDATE, GEvent.REVOLVELIFE_UPDATE, GEvent.POINT_CHANGE], () => {
      this.itemData.refresh();
      this.updateView();
    });
    // All levels together, since another meridian may be chosen in between.
    const levels = () => Object.values(App.skill.tendonsGradeDict).reduce((sum, level) => sum + level, 0);
    // Choosing another meridian changes the level on show but not this sum, so a mere choice
    // doesn't count as a rise.
    onRise(this, GEvent.TENDONS_GRADE_UPDATE, levels, () => this.playRise());
  }

  override initData(): void {
    // What can rise comes into view first.
    const ready = partsOf(tendons).findIndex((tendon) => canRaise(tendons, tendon));
    // findIndex gives -1 when nothing can rise, and the first meridian is chosen then.
    this.itemList.selectedIndex = Math.max(ready, 0);
    this.updateView();
    // Both guides point at the same button in their second step. This comes after updateView,
    // which has by then shown or hidden the button.
    guide.execute(TYPE_ROLE_ROLETENDO_UPGRADE, STEP_2, this.activationBtn);
    guide.execute(TOMTEMS_UPGRADE, STEP_2, this.activationBtn);
  }

  override removeEvent(): void {
    // Leaving the view moves this guide on to its third step.
    guide.execute(TYPE_ROLE_ROLETENDO_UPGRADE, STEP_3);
  }

  private get tendon(): number {
    // Without a template the lookup goes by tid 0, and updateView returns before it uses the
    // result.
    return UpgradeTemplate.getSubTypeByTid(this.currSelectedTemp?.tid ?? 0);
  }

  private get level(): number {
    return App.skill.tendonsGradeDict[this.tendon] ?? 0;
  }

  private updateView(): void {
    const { currSelectedTemp: template, tendon, level } = this;
    if (!template) return;
    const { name, needgrade = 0, p6 } = template;
    const { series, lit } = seriesOf(level);
    const isLocked = standing.rebirth() < needgrade;
    setScene(this, {
      name,
      note: Language.getString('power_held'),
      value: attributesAt(tendons, tendon, level)?.p1 ?? 0,
    });
    // The names in p6 are parted by bars. With lit at 3, the points 0 to 2 are lit and point 3 is
    // the next one. A locked meridian marks no next point, since none can be raised yet.
    this.points.replaceAll(
      String(p6)
        .split('|')
        .map((point, index) => ({ name: point, lit: index < lit, next: !isLocked && index === lit })),
    );
    this.descLab.text = isLocked ? Language.getString('tendons02', getRevolveLifeName(needgrade)) : '';
    // A locked meridian hides its figures, series and button, and descLab names the rebirth it
    // waits for instead.
    for (const part of [this.nowNext, this.seriesCard, this.activationBtn]) showPart(part, !isLocked);
    // The button works out the state of the raise and hands back the cost, so the cost line shows
    // the same price the button goes by.
    const { cost, is } = this.activationBtn.raise(tendons, tendon);
    this.costLine.cost = cost;
    // At the top nothing is left to pay, so the line goes as well.
    showPart(this.costLine, !isLocked && is !== 'top');
    this.nowNext.follow(tendons, tendon, { attack: attackMean });
    this.seriesLab.text = `${Language.getString('tendons11')} · ${Language.getString('465', series)}`;
    this.bonusLab.text =
      attributeLines(seriesBonus(tendon, series), { attack: attackMean })
        .map((line) => Language.getString('441', line.name, shownValue(line)))
        .join('   ') || Language.getString('tendons_series_first');
  }

  /** Over the point that has lit up, or over all of them once they are complete. */
  private playRise(): void {
    // A lit of 3 leads to cell 2. Once a series is complete lit is back at 0, the index is -1, and
    // the effect goes over the whole list.
    const cell = this.pointList.getRendererAt(seriesOf(this.level).lit - 1) ?? this.pointList;
    const effect = App.uiEffFactory.getUIEffect(EffectData.APERTURE_MC, undefined, 1);
    effect.horizontalCenter = effect.verticalCenter = 0;
    // The effect frees itself when it ends. It is passed as the listener's object too, since
    // dispose needs it as its this.
    effect.once(Events.COMPLETE, effect.dispose, effect);
    (cell as List).addChild(effect);
  }
}
