/*
 * Shows the wheel, the element chosen on it and what raising that one takes. The list works on the
 * same DarkFiveVo objects as App.darkFive, which change in place when messages arrive. Any of
 * three events runs update, which redraws the list and the wheel's skill and then calls
 * showElement for the part below; choosing another element calls showElement alone.
 */
import { App } from '#core/App';
import { turnOf } from '#core/gates/standing';
import { costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { ArrayCollection, type Button, Events, type Label, type List, type ProgressBar } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { PowerView } from '#widgets/base/PowerView';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { DarkFiveAttPopUi } from './DarkFiveAttPopUi.ts';
import './DarkFiveItem.ts';
import type { DarkFiveVo } from './DarkFiveVo.ts';
import { DarkFiveWheelPopui } from './DarkFiveWheelPopui.ts';
import { elements, isStepFull, WHEEL } from './growth.ts';
import { lookOf } from './looks.ts';
import { wheelCalls } from './rules.ts';

/** The five elements on their wheel, one of which is raised, and the skill in its middle. */
export class DarkFiveView extends BaseUI {
  declare itemList: List;
  declare wheelBtn: Button;
  declare wheelLab: Label;
  declare fightView: PowerView;
  declare attrBtn: Button;
  declare nameLab: Label;
  declare stepLab: Label;
  declare stepBar: ProgressBar;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  /** What still keeps the player from raising them. */
  declare needLab: Label;
  declare upBtn: RaiseButton;
  private readonly items = new ArrayCollection<DarkFiveVo>([]);

  /**
   * Copies the order of allinfoDict, on which showElement relies when it takes the selected index
   * for a place in that array.
   */
  override initView(): void {
    this.items.replaceAll(App.darkFive.allinfoDict);
    this.itemList.dataProvider = this.items;
    this.needLab.text = Language.getString('412', turnOf(StaticData.DARK_FIVE_LV));
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.showElement, this);
    this.attrBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(UIConst.ROLE, DarkFiveAttPopUi));
    // WHEEL goes along as the popup's data, the skill it is to show.
    this.wheelBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.ROLE, DarkFiveWheelPopui, null, WHEEL),
    );
    // Besides the elements' own news, goods change what can be paid, and a rebirth can lift the
    // condition in needLab.
    this.listen([GEvent.DARK_FIVE_UPDATE, GEvent.GOODS_UPDATE, GEvent.REVOLVELIFE_UPDATE], this.update);
  }

  /** Opens on what can be raised. */
  override initData(): void {
    // toSorted leaves allinfoDict itself alone, whose order the list shares. If nothing is red,
    // the first element stays first and is selected.
    const first = App.darkFive.allinfoDict.toSorted(App.darkFive.voRed)[0];
    this.itemList.selectedIndex = App.darkFive.allinfoDict.indexOf(first);
    this.update();
  }

  private update(): void {
    // The elements are the same objects with other values, so the list has to be told to draw them
    // again.
    this.items.refresh();
    const { skillLv, allCap } = App.darkFive;
    this.wheelLab.text = skillLv ? Language.getString('public028', skillLv) : Language.getString('public010');
    showDot(this.wheelBtn, wheelCalls());
    this.fightView.update(allCap);
    this.showElement();
  }

  private showElement(): void {
    const element = App.darkFive.allinfoDict[this.itemList.selectedIndex];
    // Nothing is selected, or there are no elements.
    if (!element) return;
    const { subType, temp, steps, lv, grade } = element;
    this.nameLab.text = temp?.name ?? '';
    this.nameLab.textColor = lookOf(subType).hue;
    this.stepLab.text = Language.getString('465', steps);
    this.stepBar.value = lv;
    // The label shows the level against the bar's maximum, 100 in the skin. The function is set
    // anew each time, as it holds on to this element's level.
    this.stepBar.labelFunction = () => Language.getString('public022', lv, this.stepBar.maximum);
    this.nowNext.follow(elements, subType, {
      grade: (at) => Language.getString('public028', at),
      attack: attackMean,
    });
    // Binds the button to the chosen element and tells how things stand with it, which decides
    // what is shown below.
    const { is } = this.upBtn.raise(elements, subType);
    this.upBtn.label = Language.getString(labelOf(element));
    this.costLine.cost = costOf(elements, subType, grade);
    // At the top both button and cost go. While closed, the cost makes way for needLab, but the
    // button stays.
    showPart(this.upBtn, is !== 'top');
    showPart(this.costLine, is !== 'top' && is !== 'closed');
    showPart(this.needLab, is === 'closed');
  }
}

/**
 * A sleeping element is asked about first, so it has its own word whatever isStepFull would say of
 * grade 0.
 */
function labelOf({ subType, grade }: DarkFiveVo): TextKey {
  if (!grade) return 'public012';
  return isStepFull(subType, grade) ? 'dark_five_step' : 'public008';
}
