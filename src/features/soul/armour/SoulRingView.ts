/*
 * Shows the first armour page: the parts, the rings between them, and the progress towards the
 * next step. initView fills both lists with part and ring numbers; initData rewrites the texts and
 * the bar from App.soul and nextStep. Tapping a part or a ring opens its popup, where the raising
 * is done, and the event that follows leads back to initData.
 */
import { App } from '#core/App';
import { partsOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type ItemEvent,
  type Label,
  type List,
  type ProgressBar,
  parseMarkup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { armourParts, soulRings } from '../core/growth/armour.ts';
import { ringBonus } from '../core/souls.ts';
import { isEvolutionOpen, nextStep, ringsTowards, suitAt } from './armour.ts';
import type { ArmourPart } from './SoulArmourItemView.ts';
import { SoulArmourPartAdvancePopUi } from './SoulArmourPartAdvancePopUi.ts';
import { SoulArmourRingPopUi } from './SoulArmourRingPopUi.ts';
import './SoulArmourItemView.ts';
import './SoulRingitemRenderer.ts';

/** The bag's page on which goods are taken apart. */
const APART = 2;

/** The parts of the armour, which advance one by one, and the rings that belong to it. */
export class SoulRingView extends BaseUI {
  declare itemGroup: List;
  declare itemList: List;
  declare bonusLab: Label;
  declare descGroup: DisplayObject;
  declare descLab: Label;
  declare descBar: ProgressBar;
  declare hintLab: Label;
  declare decomposeBtn: Button & { artImg: Image };

  override initView(): void {
    const parts = partsOf(armourParts).map((part): ArmourPart => ({ part, way: 'advance' }));
    this.itemGroup.dataProvider = new ArrayCollection(parts);
    // The spread makes a copy, since sort works in place. The compare function keeps the order
    // numeric, as by default 10 would come before 2.
    this.itemList.dataProvider = new ArrayCollection([...partsOf(soulRings)].sort((a, b) => a - b));
    this.decomposeBtn.artImg.source = 'icons/sign/hammer-break.png';
  }

  override initEvent(): void {
    this.itemGroup.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) =>
      App.ui.popup(UIConst.SOUL, SoulArmourPartAdvancePopUi, null, (item as ArmourPart).part),
    );
    this.itemList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) =>
      App.ui.popup(UIConst.SOUL, SoulArmourRingPopUi, null, item as number),
    );
    this.decomposeBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open(UIConst.BAG, APART));
    // GOODS_UPDATE is left to the ring cells, which listen for it themselves to keep their dots
    // right.
    this.listen(
      [GEvent.SOUL_ARMOU_SUITUPGRADE, GEvent.SOUL_ARMOU_ADVANCED, GEvent.SOUL_RING_ADVANCED],
      this.initData,
    );
  }

  override initData(): void {
    if (!this.initFinish) return;
    const { suitGrade, ringSuitGrade, advanceAllCap } = App.soul.soulArwourInfo;
    const { name, p5 } = suitAt(suitGrade) ?? {};
    setScene(this, {
      name,
      note: Language.getString('power_held'),
      value: advanceAllCap,
      beast: String(p5 ?? ''),
    });
    // ringBonus is a share, so 0.05 becomes 5. A result of 0 counts as false and brings the text
    // from ringsTowards instead.
    const bonus = Math.round(100 * ringBonus(ringSuitGrade));
    const text = bonus ? Language.getString('armour_ring_bonus', bonus) : ringsTowards('armour_rings_next');
    this.bonusLab.textFlow = parseMarkup(text);
    const { grade, have, need, all } = nextStep();
    // A grade of 0 from nextStep hides the whole card; its labels are filled all the same.
    showPart(this.descGroup, grade > 0);
    this.descLab.text = Language.getString('soularmour13', grade, have, need);
    // The line above says it in numbers.
    Object.assign(this.descBar, { maximum: need, value: have, labelFunction: () => '' });
    // This matters only while all is false: once every part is far enough, the hint to evolve
    // wins, whether evolution is open or not.
    const next = isEvolutionOpen() ? 'armour_next_step' : 'armour_first_step';
    this.hintLab.text = Language.getString(all ? 'armour_evolve_now' : next);
  }
}
