/*
 * Shows one line at a time: the guide's look, its growth in percent, the skills gained and the
 * cost of the next level. draw settles the line from the guide passed in, and a tap in the list
 * can change it afterwards. Both call updateLine, as does the event after a rise, and updateLine
 * takes levels and skills afresh from App.soul.
 */
import { App } from '#core/App';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List, type Scroller } from '#engine';
import { ArrowList } from '#widgets/base/ArrowList';
import { intoSight } from '#widgets/base/intoSight';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { soulGuides, soulUpFactor, soulUps } from '../core/growth/guides.ts';
import { gradeOf, knownGuides, lineOf, modelOf } from './guides.ts';
import { multiplied, multipliedStyle } from './multiplied.ts';
import './SoulUpItem.ts';
import { SoulUpPreView } from './SoulUpPreView.ts';
import './SoulUpSkillItem.ts';
import type { UpSkill } from './SoulUpSkillItem.ts';

/** Lets guides rise with the souls: they give more, learn skills, and look otherwise. */
export class SoulUpView extends PopUI {
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare nowNext: NowNext;
  declare skillList: List;
  declare noSkillLab: Label;
  declare previewBtn: Button;
  declare costLine: CostLine;
  declare upgradeBtn: RaiseButton;
  private readonly lines = new ArrayCollection<number>([]);
  private readonly skills = new ArrayCollection<UpSkill>([]);
  private line = 0;

  /** Opens on the line of a guide. */
  protected override draw(guide?: number): void {
    this.line = lineOf(guide ?? 0);
    // Guides without a line give no positive number and are dropped. Sorting by number keeps the
    // order steady, while that of knownGuides shifts with what can be activated. The comparator is
    // needed because a plain sort compares as text and puts 10 before 2.
    const lines = knownGuides()
      .map(lineOf)
      .filter((line) => line > 0)
      .sort((a, b) => a - b);
    this.lines.replaceAll(lines);
    // A guide without a line opens the popup on the first one there is, and 0 remains if there are
    // none.
    if (!lines.includes(this.line)) this.line = lines[0] ?? 0;
    this.itemList.selectedIndex = lines.indexOf(this.line);
    intoSight(this.itemScroller, this.itemList);
    this.updateLine();
  }

  override initView(): void {
    this.itemList.dataProvider = this.lines;
    this.skillList.dataProvider = this.skills;
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on } = this;
    new ArrowList({ scroller, back, on });
    this.itemList.addEventListener(Events.CHANGE, () => {
      this.line = this.itemList.selectedItem as number;
      this.updateLine();
    });
    // The line is read at the tap, so the preview matches the line then on show.
    this.previewBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.SOUL, SoulUpPreView, null, this.line),
    );
    this.listen(GEvent.SOULUP_UPDATE, this.updateLine);
  }

  /**
   * Draws the line on show. It does nothing before the parts are ready or when the line has no
   * template.
   */
  private updateLine(): void {
    const { line } = this;
    const template = templateOf(soulUps, line);
    if (!this.initFinish || !template) return;
    const level = App.soul.getSoulUpLv(line);
    // The line's template names its guide in p3; name, model and attributes go by that number, not
    // by the line.
    const guide = Number(template.p3);
    // The scene shows the growth as a percentage in place of a power: a factor of 1.4 reads 140%.
    setScene(this, {
      name: templateOf(soulGuides, guide)?.name,
      note: Language.getString('guides_growth'),
      value: `${Math.round(100 * soulUpFactor(line, level))}%`,
      beast: modelOf(guide),
    });
    const skills = App.soul.getSoulUpSkillList(line);
    // Each skill takes its line along, because SoulUpSkillItem needs it to find the level that
    // brought the skill.
    this.skills.replaceAll(skills.map((skillId) => ({ subType: line, skillId })));
    this.noSkillLab.visible = !skills.length;
    // What gets multiplied are the guide's attributes at its current grade, or at grade 1 while it
    // isn't active. They are looked up when asked for, so a new grade counts.
    const gives = () => attributesAt(soulGuides, guide, Math.max(gradeOf(guide), 1));
    this.nowNext.follow(multiplied(soulUps, gives, soulUpFactor), line, multipliedStyle);
    const { is } = this.upgradeBtn.raise(soulUps, line);
    const isTop = is === 'top';
    this.costLine.cost = costOf(soulUps, line, level);
    // At the top the preview goes along with cost and button, since SoulUpPreView would find no
    // next level to draw.
    for (const part of [this.costLine, this.upgradeBtn, this.previewBtn]) showPart(part, !isTop);
  }
}
