/*
 * Raises the growth line of a chosen child and shows its gift, its skills and the price of the
 * next step. The child's kind leads through lineOf to growType, and that with the current grade to
 * growTemp; both are kept for the link, which is tapped later. Growth also depends on age, so the
 * text compares the child's months with what growTemp asks for. ChildPage calls showChild for a
 * new choice and after updates.
 */
import { App } from '#core/App';
import { amountsOf } from '#core/goods/enough';
import { costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type ItemEvent, type Label, type List, parseMarkup } from '#engine';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { ChildPage } from './ChildPage.ts';
import type { SkillEntry } from './ChildSkillItem.ts';
import { textOfMissing } from './ChildUpGradeView.ts';
import { childAges, childGrowth, growTemplate, lineOf, MONTHS, skillIds } from './growth.ts';
import { childLines } from './lines.ts';

/** Some children have a gift that grows with them, and brings skills of its own. */
export class ChildGrowUpView extends ChildPage {
  declare descLab: Label;
  declare skillList: List;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare linkLab: Label;
  declare upBtn: RaiseButton;
  protected override readonly line = childLines.growth;
  private readonly skills = new ArrayCollection<SkillEntry>([]);
  /** The growth line of the chosen child, and what leads it on. */
  private growType = 0;
  private growTemp: UpgradeTemp | undefined;

  override initView(): void {
    super.initView();
    this.skillList.dataProvider = this.skills;
    this.linkLab.textFlow = parseMarkup(Language.getString('childage28'));
  }

  override initEvent(): void {
    super.initEvent();
    this.linkLab.addEventListener(Events.TOUCH_TAP, this.__linkHandler, this);
    // The skill is looked up at the tap, as showChild refills the list for each child.
    this.skillList.addEventListener(Events.ITEM_TAP, ({ itemIndex }: ItemEvent) =>
      App.ui.popupByName(UIConst.CHILD_AGE, 'ChildSkillPop', Number(this.skills.source[itemIndex].skillId)),
    );
    this.listen(GEvent.CHILD_GROW_UPDATE, this.updateView);
    this.upBtn.lackFirst = true;
    // A function, because subType changes with the chosen child while the button stays the same.
    this.upBtn.shortText = () => textOfMissing(this.subType);
  }

  protected override showChild({ name = '' }: UpgradeTemp): void {
    this.growType = lineOf(this.subType);
    const { is, grade } = this.upBtn.raise(childGrowth, this.growType);
    // Uses the grade from raise, so it has to come after it; the name, the age needed and the
    // link's goods all hang on this template.
    this.growTemp = growTemplate(this.growType, grade);
    const gift = this.growTemp?.name ?? name;
    // The age needed, in months. A missing or unreadable p1 counts as 0, which every child has
    // reached. For the text it is divided again: 3 * MONTHS is shown as 3.
    const months = Number(this.growTemp?.p1) || 0;
    const isOldEnough = childAges.grade(App.child.childInfo, this.subType) >= months;
    if (is === 'top') this.descLab.text = Language.getString('children_grown', gift);
    else if (isOldEnough) this.descLab.text = Language.getString('children_ready', gift);
    else this.descLab.text = Language.getString('children_grows', gift, months / MONTHS);
    // Taken from the template of the top grade, so the skills that are still to come are in the
    // list too.
    this.skills.replaceAll(
      skillIds(growTemplate(this.growType, childGrowth.top(this.growType))).map((skillId) => ({
        skinSubType: this.subType,
        skillId,
        type: MasterType.CHILD_GROWTH,
      })),
    );
    this.nowNext.follow(childGrowth, this.growType);
    this.costLine.cost = costOf(childGrowth, this.growType, grade);
    for (const part of [this.costLine, this.linkLab]) showPart(part, is !== 'top');
  }

  private __linkHandler(): void {
    // The first goods of the cost are the ones whose sources are shown; with no cost nothing
    // opens.
    const [goods] = amountsOf(this.growTemp?.cost);
    if (goods) OutputAlert.show(goods.tid, goods.count);
  }
}
