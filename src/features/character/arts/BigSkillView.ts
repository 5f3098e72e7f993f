/*
 * Describes the selected big skill in numbers, plays its animation, and offers the one action that
 * fits its status: activate, deploy, or neither. Selecting a skill, or news about pills or the
 * realm, leads to a refresh that computes damage and effect from the template and the stars, then
 * sets the action area and the pill buttons. The status from App.skill is asked anew each time,
 * with 0 for not activated and 2 for in the fight. Whether a lesson is running is read once when
 * the page is set up.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { attributesAt } from '#core/growth/attributes';
import { headroom } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Image, type Label, parseMarkup } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { SkillEffect } from '#scene/presentation/SkillEffect';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { guide } from '../skills/guide.ts';
import { ArtPage } from './ArtPage.ts';
import { ArtOp, artPills, bigSkills, Pill } from './arts.ts';
import { BigSkillPillView } from './BigSkillPillView.ts';
import { lookOfArt } from './BigSkillSkinItem.ts';

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** Each big skill says in its own way what it does. */
const EFFECTS: readonly ((damage: number, effect: number) => string)[] = [
  (damage, effect) =>
    App.skill.realmGp
      ? Language.getString('skill065', damage, effect, App.skill.realmGp)
      : Language.getString('arts_realm', damage),
  (damage, effect) => Language.getString('skill119', damage, effect),
  (damage, effect) => Language.getString('skill120', damage, effect),
  (damage, effect) => Language.getString('skill121', damage, effect),
  (damage, effect) => Language.getString('skill122', damage, effect, effect),
];
/** The one that lives on the realm of the passive skills, and the one that lives on food. */
const [OF_REALM, OF_FOOD] = [0, 4];
/** Of the animation: where the player stands in the land above the page. */
const STAGE = { x: 346, y: -92 };
const INTERVAL = 80;

/** What the big skills do. Here they are activated and sent into the fight, and take their pills. */
export class BigSkillView extends ArtPage {
  declare artCell: GrowthCell;
  declare artNameLab: Label;
  declare skillDesc1: Label;
  declare skillDesc2: Label;
  declare skillDesc3: Label;
  declare skillDesc4: Label;
  declare playBtn: Button;
  declare soulBtn1: EntryButton;
  declare soulBtn2: EntryButton;
  declare soulLab1: Label;
  declare soulLab2: Label;
  declare soulAttrLab1: Label;
  declare soulAttrLab2: Label;
  declare gotoGroup: DisplayObject;
  declare gotoFight: Button;
  declare openBtn: RaiseButton;
  declare tofightImg: DisplayObject;
  declare sourceDescTxt: Label;
  private _bigSkillMc: SkillEffect | null = null;
  /** The lesson has a button of its own, until the player has activated a big skill by it. */
  private isTaught = false;

  /**
   * Ties each button and its two labels to a pill kind and to the goods whose icon and name it
   * wears, so setup, taps and refresh go through the same pairs.
   */
  private get pills(): { button: EntryButton; name: Label; gives: Label; pill: number; goods: number }[] {
    const { TID_GOODS_302801601, TID_GOODS_302801602 } = StaticData;
    return [
      {
        button: this.soulBtn1,
        name: this.soulLab1,
        gives: this.soulAttrLab1,
        pill: Pill.COMMON,
        goods: TID_GOODS_302801601,
      },
      {
        button: this.soulBtn2,
        name: this.soulLab2,
        gives: this.soulAttrLab2,
        pill: Pill.APTITUDE,
        goods: TID_GOODS_302801602,
      },
    ];
  }

  override initView(): void {
    super.initView();
    this.skillDesc1.text = this.skillDesc2.text = '';
    this.skillDesc3.text = Language.getString('skill081');
    this.skillDesc4.text = Language.getString('skill107');
    for (const { button, name, goods } of this.pills) {
      button.artImg.source = IconManager.getGoodsBigIconURL(goods);
      name.text = TemplateManager.getGoodsTempsById(goods)?.name ?? '';
    }
    this.openBtn.label = Language.getString('public012');
    // Read before the first use in setBtnStauas and not asked again, so the special button depends
    // on this one answer plus the skill's status.
    this.isTaught = isLesson();
    if (this.isTaught) guide.execute(GuideConst.TYPE_BIG_SKILL, GuideConst.STEP_2, this.openBtn);
  }

  override initEvent(): void {
    super.initEvent();
    this.playBtn.addEventListener(Events.TOUCH_TAP, this.play, this);
    this.gotoFight.addEventListener(Events.TOUCH_TAP, this.__fightHandler, this);
    for (const { button, pill } of this.pills)
      button.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, BigSkillPillView, pill));
    // The first skill's text contains the realm value and the pill buttons show counts, so both
    // events need a full refresh.
    this.listen([GEvent.BIG_SKILL_PILL, GEvent.SKILL_REALM_UPDATE], this.updateView);
  }

  protected override isLit(art: number): boolean {
    return RedPointUtils.checkBigSkillisActivateRedPoint(false, art);
  }

  protected override updateView(): void {
    super.updateView();
    const { selectedtemp, place, art } = this;
    if (!selectedtemp) return;
    // The template's base values already stand for the first star, so only later stars add: 3
    // stars give 2, and 1 or 0 give 0.
    const more = Math.max((App.skill.bigSkillStarDic[art] ?? 0) - 1, 0);
    this.artCell.look = lookOfArt(selectedtemp);
    this.artNameLab.text = selectedtemp.name ?? '';
    // Missing or non-numeric fields become 0, which keeps NaN out of the text.
    const number = (name: 'p1' | 'p2' | 'p3' | 'p4') => Number(selectedtemp[name]) || 0;
    // Template values are in tenths. With p1 = 1200, p3 = 50 and 3 stars this is (1200 + 50 * 2) /
    // 10 = 130.
    const damage = (number('p1') + number('p3') * more) / 10;
    // The skill at place 4 takes p2 as it stands, neither divided by ten nor raised by stars; the
    // others follow the same sum as the damage.
    const effect = place === OF_FOOD ? number('p2') : (number('p2') + number('p4') * more) / 10;
    // Place is the index into EFFECTS, so the order of that list must follow the order of the
    // skills. A place beyond it gives an empty text.
    const text = EFFECTS[place]?.(damage, effect) ?? '';
    this.skillDesc1.textFlow = parseMarkup(text);
    showPart(this.skillDesc2, place === OF_REALM);
    this.setBtnStauas(selectedtemp);
    this.updatePills();
  }

  private setBtnStauas({ cost, desc = '' }: UpgradeTemp): void {
    const { art } = this;
    const status = App.skill.getStauasBySubType(art);
    // A scroll matters only before activation; with status 1 or 2 this is false whatever is held.
    const lacksScroll = status === 0 && heldCount(Number(cost)) < 1;
    showPart(this.tofightImg, status === 2);
    showPart(this.sourceDescTxt, lacksScroll);
    // Shares its spot with the deployed mark and the source text, and the conditions exclude each
    // other: status 2 shows the mark, status 0 without a scroll the text, and status 1, or 0 with
    // a scroll, this button.
    showPart(this.gotoFight, status === 1 || (status === 0 && !lacksScroll));
    this.sourceDescTxt.text = lacksScroll ? Language.getString('skill108', desc) : '';
    this.gotoFight.label = Language.getString(status ? 'imm2' : 'public012');
    showDot(this.gotoFight, RedPointUtils.checkBigSkillisActivateRedPoint(false, art));
    // Once the skill is activated its status is no longer 0, and the next refresh brings the
    // ordinary group back in place of openBtn.
    const opens = this.isTaught && status === 0;
    showPart(this.openBtn, opens);
    showPart(this.gotoGroup, !opens);
    this.openBtn.raise(bigSkills, art);
  }

  private updatePills(): void {
    for (const { button, gives, pill } of this.pills) {
      // Attributes are looked up at grade 1 at least, so that a kind never eaten still has names
      // to show. Its grade of 0 then prints +0 after each name and not the grade 1 value.
      const { grade, limit } = headroom(artPills, pill);
      button.label = Language.getString('public022', grade, limit);
      const lines = attributeLines(attributesAt(artPills, pill, Math.max(grade, 1)));
      gives.text = lines.map((line) => `${line.name} +${grade ? shownValue(line) : 0}`).join('  ');
    }
    showDot(this.soulBtn1, RedPointUtils.checkBigSkillSoul1RedPoint());
    showDot(this.soulBtn2, RedPointUtils.checkBigSkillSoul2RedPoint());
  }

  /** Activates the chosen big skill, or sends it into the fight in place of the last one. */
  private __fightHandler(): void {
    const { art } = this;
    // Status 0 activates and any other status deploys, in step with the label that setBtnStauas
    // gives the button.
    const op = App.skill.getStauasBySubType(art) ? ArtOp.DEPLOY : ArtOp.ACTIVATE;
    // The skill is captured at the tap, so choosing another one afterwards doesn't change what is
    // sent.
    const ask = () => App.socket.sendArgs(Outgoing.SkillMsgProxy.message31071, op, art);
    sendOnce(this, ask, GEvent.BIG_SKILL_NEW);
  }

  protected override itemSelected(): void {
    super.itemSelected();
    this.play();
  }

  private play(): void {
    // Skills without an attack entry have nothing to play, and the tap passes silently.
    const { attack } = StaticData.SKILL_INFO[this.art] ?? {};
    if (!attack) return;
    // The effect is created and placed at the first play and reused afterwards, so repeated taps
    // don't pile up children on the page.
    this._bigSkillMc ??= Object.assign(this.addChild(new SkillEffect()), STAGE);
    this._bigSkillMc.play(attack, INTERVAL, 1);
  }
}

/** The realm's task asks the player to activate one. */
function isLesson(): boolean {
  // The task carries the guide's id with a minus sign. With a maxValue of 1 the lesson holds at
  // pro 0 and is over at pro 1; without a maxValue the limit is 0, so a task at 0 is no lesson.
  const { tid, pro = 0, taskTemplate } = App.task.taskTurnVo;
  return tid === -GuideConst.ID_BIG_SKILLS && pro < (taskTemplate.maxValue ?? 0);
}
