/*
 * Shows the cultivation of the selected big skill above its three orbs, and asks the server to
 * cultivate once or in bulk. Each refresh starts from the selection held by the base page: it
 * fills pictures, level, bar and cost, and stores the orb ids that the buttons and dots are then
 * drawn from. A tap consults the growth limits first and then takes the goods id from the cost
 * view, so the page must have been refreshed before a tap can send something.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { heldCount } from '#core/goods/held';
import { templateOf } from '#core/growth/attributes';
import { headroom } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { PATH } from '#core/tables/PATH';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot, showDue } from '#widgets/base/dots';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { SkillMsgProxy } from '../skills/SkillMsgProxy.ts';
import { ArtPage, goodsHeld } from './ArtPage.ts';
import { cultivation, orbs, orbsOf, orbTemplate } from './arts.ts';

/** Heaven, earth and soul: their names, and the numbers of their pictures. */
const ORBS = [
  { name: 'skill096', mark: 4 },
  { name: 'skill097', mark: 5 },
  { name: 'skill098', mark: 6 },
] as const;
/**
 * Operation codes given to sendBigSkillCultivate: 2 from the plain button, 3 from the one-key
 * button.
 */
const [ONCE, AS_FAR_AS_IT_GOES] = [2, 3] as const;

/** Deepens the big skills: by cultivation, and by three orbs each. */
export class BigSkillCultivateView extends ArtPage {
  declare descTxt: Label;
  declare costdescTxt: Label;
  declare goodsBtn1: RaiseButton;
  declare goodsBtn2: RaiseButton;
  declare goodsBtn3: RaiseButton;
  declare goodsImg1: ImageIcon;
  declare goodsImg2: ImageIcon;
  declare goodsImg3: ImageIcon;
  declare goodsLab1: Label;
  declare goodsLab2: Label;
  declare goodsLab3: Label;
  declare lvTxt: Label;
  declare levelBar: LevelBar;
  declare nowNext: NowNext;
  declare goodItemView: GoodsItemView;
  declare cultivateBtn: Button;
  declare oneKeycultivateBtn: Button;
  /** The templates of the chosen one's orbs. */
  private bollidArr: number[] = [];

  /**
   * The index is a shared key: entry 0 here belongs to ORBS[0] and to bollidArr[0]. Reordering one
   * of the three lists alone would put the wrong name, picture or level on an orb.
   */
  private get orbParts(): { button: RaiseButton; image: ImageIcon; label: Label }[] {
    return [
      { button: this.goodsBtn1, image: this.goodsImg1, label: this.goodsLab1 },
      { button: this.goodsBtn2, image: this.goodsImg2, label: this.goodsLab2 },
      { button: this.goodsBtn3, image: this.goodsImg3, label: this.goodsLab3 },
    ];
  }

  /**
   * Holds the level reached so far, which lvTxt prints, and not a ceiling. A skill without an
   * entry counts as 0.
   */
  private get topGrade(): number {
    return App.skill.bigSkillCultivateDic[this.art] ?? 0;
  }

  override initView(): void {
    super.initView();
    this.descTxt.text = Language.getString('skill107');
    this.costdescTxt.text = Language.getString('store049');
    this.cultivateBtn.label = Language.getString('imm27');
    this.oneKeycultivateBtn.label = Language.getString('imm56');
    for (const [index, { label }] of this.orbParts.entries())
      label.text = Language.getString(ORBS[index].name);
  }

  override initEvent(): void {
    super.initEvent();
    this.cultivateBtn.addEventListener(Events.TOUCH_TAP, () => this.cultivate(ONCE));
    this.oneKeycultivateBtn.addEventListener(Events.TOUCH_TAP, () => this.cultivate(AS_FAR_AS_IT_GOES));
  }

  /**
   * Either reason is enough for the light. The first check takes the skill's own number, the
   * second the id of its template, so the two arguments can't be swapped.
   */
  protected override isLit(art: number, { tid }: UpgradeTemp): boolean {
    return RedPointUtils.checkSkillCultivateRedPoint(art) || RedPointUtils.checkBigSkillGoodsRedPoint(tid);
  }

  protected override updateView(): void {
    super.updateView();
    const { art, place, topGrade } = this;
    if (!this.selectedtemp) return;
    // Place counts from 0 but the picture names from 1: the second skill (place 1) with the first
    // orb (mark 4) asks for bigskill_mark_4_2 plus the extension.
    const folder = ComConst.RES_URL + PATH.bigskill;
    for (const [index, { image }] of this.orbParts.entries())
      image.source = `${folder}bigskill_mark_${ORBS[index].mark}_${place + 1}${FileConst.png}`;
    // Has to come before updateOrbs, which looks up each orb's template in this array and would
    // otherwise draw the orbs of the previous selection.
    this.bollidArr = orbsOf(art);
    this.updateOrbs();
    this.lvTxt.text = Language.getString('public013', topGrade);
    this.levelBar.follow(cultivation, art);
    this.nowNext.follow(cultivation, art);
    // The empty object keeps the destructuring from throwing when the skill has no cultivation
    // template.
    const { cost } = templateOf(cultivation, art) ?? {};
    this.goodItemView.data = goodsHeld(Number(cost));
  }

  private updateOrbs(): void {
    for (const [index, { button }] of this.orbParts.entries()) {
      const template = orbTemplate(this.bollidArr[index]);
      if (!template) return;
      const orb = UpgradeTemplate.getSubTypeByTid(template.tid);
      const level = App.skill.bigSkillballDic[orb] ?? 0;
      button.raise(orbs, orb);
      button.label = Language.getString('imm26', level);
      const isPaid = RedPointUtils.checkBigSkillRedPoint1(level, Number(template.cost));
      // The dot needs three things at once: the price is covered, the orb is below its top level,
      // and the skill itself has an entry in bigSkillDic. An orb at BIG_SKILL_MAX_LEVEL stays dark
      // however many goods are held.
      showDot(button, isPaid && level < MaxLevel.BIG_SKILL_MAX_LEVEL && !!App.skill.bigSkillDic[this.art]);
    }
    showDue(this.oneKeycultivateBtn, RedPointUtils.checkSkillCultivateRedPoint(this.art));
  }

  /** Without the goods the player reads where they are, and the server has the last word. */
  private cultivate(op: typeof ONCE | typeof AS_FAR_AS_IT_GOES): void {
    const { art } = this;
    // The limit is asked before the goods, so a skill that can't go further gives its refusal and
    // not a hint about missing goods.
    const { shut, refuse } = headroom(cultivation, art);
    if (shut) {
      refuse?.();
      return;
    }
    // The goods id comes from what updateView last put in the cost view. While that is empty the
    // tap ends without a message.
    const { tid } = this.goodItemView.data ?? {};
    if (!tid) return;
    if (heldCount(tid) < 1) OutputAlert.show(tid);
    sendOnce(this, () => SkillMsgProxy.sendBigSkillCultivate(op, art), GEvent.BIG_SKILL_CULTIVATE, {
      isQuick: true,
    });
  }
}
