/*
 * Draws a page with one array of companions and fills its places at a press. Subclasses name the
 * master type, the circle's animation and the skill popup. Opening leads through initData to
 * showArray, which swaps the animation and calls update; update reads the places afresh, and
 * ARRAY_EVENT runs it again after a change. Slots and array number are shared with the subclasses,
 * which extend update and sceneOf.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type Group,
  type Image,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { spots } from '#engine/skin/layouts';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { type Scene, setScene } from '#widgets/figure/SceneView';
import { figureOf } from '#widgets/growth/looks/figureOf';
import { typeInArrays } from '../core/arrays.ts';
import type { ImmJianVo } from '../core/records.ts';
import './ImmJianItem.ts';
import { ARRAY_EVENT, sendPlaces } from './places.ts';

/** Where the members of an array stand around its circle, by their number. */
const FORMATIONS: Readonly<Record<number, readonly number[]>> = {
  3: [222, 46, 382, 194, 62, 194],
  4: [364, 52, 364, 194, 80, 194, 80, 52],
  5: [222, 46, 396, 94, 334, 202, 110, 202, 48, 94],
};

/** An array: companions in their places around a circle, the power that they have together, and one press that fills it. */
export abstract class ArrayView extends BaseUI {
  declare effectGroup: Group;
  declare itemGroup: List;
  declare descLab: Label;
  declare skillDesBtn: Button & { artImg: Image };
  declare onKeyBtn: Button;

  /** The master type of the arrays, and the one on show. */
  protected abstract readonly immMasType: number;
  /**
   * Counts from 1, and is also the second key when the template is looked up.
   */
  protected immSonType = 1;
  /**
   * One collection for the life of the page: the list is bound to it once, so its content is
   * replaced, not the object.
   */
  protected readonly slots = new ArrayCollection<ImmJianVo>([]);
  private effect: MeanEffect | undefined;

  override initView(): void {
    this.itemGroup.dataProvider = this.slots;
  }

  override initEvent(): void {
    this.onKeyBtn.addEventListener(Events.TOUCH_TAP, this.fill, this);
    // The template is read at the tap, so the popup is about the array on show at that moment.
    this.skillDesBtn.addEventListener(Events.TOUCH_TAP, () => {
      if (this.temp) this.showSkill(this.temp);
    });
    // The event may carry the type of the arrays or the type that stands in them; both concern
    // this page, others are ignored.
    this.listen(ARRAY_EVENT, (changed?: number) => {
      const isOurs = changed === this.immMasType || changed === typeInArrays(this.immMasType);
      if (isOurs) this.update();
    });
  }

  override initData(): void {
    this.showArray(this.immSonType);
  }

  override removeEvent(): void {
    this.effect?.dispose();
  }

  protected get temp(): UpgradeTemp | undefined {
    return TemplateManager.upgradeTempCate?.getTempByParams(this.immMasType, this.immSonType, 1);
  }

  /** The animation of its circle. */
  protected abstract get effectName(): string;
  protected abstract showSkill(template: UpgradeTemp): void;

  /**
   * The number has to be set first, since effectName and update may depend on it. The old
   * animation is disposed before its successor takes the field, or it would be left in the group.
   */
  protected showArray(array: number): void {
    this.immSonType = array;
    this.effect?.dispose();
    this.effect = App.uiEffFactory.getUIEffect(this.effectName);
    Object.assign(this.effect, { horizontalCenter: 0, verticalCenter: 0 });
    this.effectGroup.addChild(this.effect);
    this.update();
  }

  protected update(): void {
    const { immMasType, immSonType, temp } = this;
    const slots = App.imm.getImmJianVo(immMasType, immSonType);
    // Each member takes two numbers, so 3 places have 6. Any size without an entry uses the layout
    // for 5.
    this.itemGroup.layout = spots(FORMATIONS[slots.length] ?? FORMATIONS[5]);
    // Must come before setScene, because sceneOf picks its figure from these slots.
    this.slots.replaceAll(slots);
    this.descLab.textFlow = parseMarkup(temp?.desc ?? '');
    showDot(this.onKeyBtn, this.isOneKey);
    this.onKeyBtn.skinState = this.isOneKey ? undefined : 'later';
    setScene(this, this.sceneOf(temp));
  }

  /** The strongest of those who stand there, or whoever follows the player. */
  protected sceneOf(temp: UpgradeTemp | undefined): Scene {
    const row = companionBy(typeInArrays(this.immMasType));
    // Empty places are dropped first. The filter also makes a new array, so sorting by power
    // leaves the order of the places as it is: powers 20, 50, 30 show the second, still in its
    // place.
    const [best] = this.slots.source.filter((slot) => slot.temp).sort((a, b) => b.cap - a.cap);
    // With nobody in the array, the figure is the one worn outside it; if that has no template
    // either, the scene has no figure.
    const shown = best?.temp ?? App.imm.getImmInfoByType(row?.type ?? 0)?.stempDict[row?.worn() ?? 0];
    return {
      name: temp?.name ?? '',
      note: Language.getString('power_held'),
      ...(row && shown && { figure: figureOf(row, shown) }),
    };
  }

  /** Whether filling would change something. */
  private get isOneKey(): boolean {
    return RedPointUtils.checkJianItemRedPoint(this.immMasType, this.immSonType);
  }

  private fill(): void {
    const { immMasType, immSonType } = this;
    // The new places are worked out only if filling would change something. Otherwise the value is
    // false and the player gets a message.
    const places = this.isOneKey && App.imm.ImmJianArr(immMasType, immSonType);
    if (places) sendOnce(this, () => sendPlaces(immMasType, immSonType, places), ARRAY_EVENT);
    else msgTip(Language.getString('imm188'));
  }
}
