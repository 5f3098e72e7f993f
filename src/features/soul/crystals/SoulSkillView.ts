/*
 * Runs the page on which a soul's force is raised. Every update of souls, goods or force leads
 * through refresh to updateSoul, which redraws the scene, the bar, skills, pills and buttons for
 * the soul on show. Taps pass the gates at the end of the code before anything is sent, and
 * raising by the automatic button first fills the bar and then sends. The soul is fixed at the
 * tap, so that moving along the line doesn't redirect the request.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { gate, passes } from '#core/gates/passes';
import { heldCount } from '#core/goods/held';
import { partsOf } from '#core/growth/attributes';
import { costToNext, pointsProgress } from '#core/growth/pointsProgress';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  clock,
  Events,
  type Image,
  type ItemEvent,
  type Label,
  type List,
  Tween,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LevelBar } from '#widgets/growth/LevelBar';
import {
  force,
  forceGain,
  forcePills,
  forceSkills,
  pillPart,
  pillRule,
  skillOf,
  skillSoul,
} from '../core/growth/force.ts';
import { SoulMsgProxy } from '../core/SoulMsgProxy.ts';
import { awake, soulTemplate } from '../core/souls.ts';
import { SoulAttriFrame } from './SoulAttriFrame.ts';
import { beastOf } from './SoulItem.ts';
import { SoulPage } from './SoulPage.ts';
import { SoulPillView } from './SoulPillView.ts';
import './SoulSkillItem.ts';
import { openSkill, type SoulSkill } from './SoulSkillItem.ts';

const { TID_GOODS_305701601: FORCE } = StaticData;
/**
 * Both the length of the bar's tween and the wait before the request, so the two end together.
 */
const FILL = 200;
const KINDS = [1, 2, 3] as const;
type PillButton = Button & { artImg: Image; nameLab: Label };

/** The force of the souls: its grade, three kinds of pills, and the skills that come with it. */
export class SoulSkillView extends SoulPage {
  declare skillGroup: List;
  declare levelLab: Label;
  declare culPro: LevelBar;
  declare pill1Btn: PillButton;
  declare pill2Btn: PillButton;
  declare pill3Btn: PillButton;
  declare attrBtn: Button;
  declare goodsItme: CostLine;
  declare singUpBtn: Button;
  declare autoUpBtn: Button;
  protected override readonly type = 1;
  private readonly skills = new ArrayCollection<SoulSkill>([]);
  /** The bar fills before the request goes out. */
  private isPlay = false;
  /**
   * The soul that the bar follows, counted from 1. With 0 the first drawing always sets it.
   */
  private followed = 0;

  override initView(): void {
    super.initView();
    this.skillGroup.dataProvider = this.skills;
    for (const kind of KINDS) {
      const { cost, name = '' } = soulTemplate(MasterType.SOUL_FORCE_PILL, kind) ?? {};
      const { artImg, nameLab } = this[`pill${kind}Btn`];
      artImg.source = IconManager.getGoodsBigIconURL(Number(cost));
      nameLab.text = name;
    }
  }

  override initEvent(): void {
    super.initEvent();
    this.singUpBtn.addEventListener(Events.TOUCH_TAP, this.__singUpHandler, this);
    this.autoUpBtn.addEventListener(Events.TOUCH_TAP, this.__autoUpHandler, this);
    // Type 1 asks for the force. The frame finds the soul by info.soulForceIndex, which updateSoul
    // keeps up to date.
    this.attrBtn.addEventListener(Events.TOUCH_TAP, () => GObj.create(SoulAttriFrame, 1).show());
    this.skillGroup.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => openSkill(item as SoulSkill));
    // The part is worked out at the tap, not here, because the soul on show changes while the
    // listeners stay.
    for (const kind of KINDS)
      this[`pill${kind}Btn`].addEventListener(Events.TOUCH_TAP, () =>
        App.ui.popup(UIConst.SOUL, SoulPillView, null, pillPart(this.soul, kind)),
      );
    this.listen(GEvent.SOUL_FORCE_INFO_UPDATE, this.refresh);
  }

  protected override updateSoul(): void {
    const { soul, currIndex: index, isActive } = this;
    const { info } = App.soul;
    // Shared with the attribute popup, which has no other way to learn which soul is on show.
    info.soulForceIndex = index;
    const { grade, soulForceFightNum } = info.soulListVO[index];
    const { name } = soulTemplate(MasterType.SOUL, soul) ?? {};
    setScene(this, {
      name,
      note: Language.getString('power_held'),
      value: soulForceFightNum,
      beast: beastOf(soul),
    });
    this.levelLab.text = Language.getString('skill105', grade);
    // The bar is tied to a soul only when that soul changes, not on each refresh, which also comes
    // with every change of the goods.
    if (this.followed !== soul) this.culPro.follow(force, soul);
    this.followed = soul;
    // Parts of all souls lie in one list, so those of this soul are filtered out and turned back
    // into soul and index for the rows.
    const skills = partsOf(forceSkills).filter((part) => skillSoul(part) === soul);
    this.skills.replaceAll(skills.map((part) => ({ soulIndex: soul, index: skillOf(part) })));
    for (const kind of KINDS) this.updatePill(kind, grade);
    this.goodsItme.cost = costToNext(force, soul);
    const canRaise = RedPointUtils.checkCurrSoulForceUpgradeRedPoint(index);
    const isTop = grade >= force.top(soul);
    showDot(this.autoUpBtn, canRaise);
    this.autoUpBtn.kind = isTop ? 'reached' : 'main';
    // The button looks put off only while there is still a grade to reach and it can't be raised
    // now. At the top it has its own kind instead.
    this.autoUpBtn.skinState = canRaise || isTop ? undefined : 'later';
    this.singUpBtn.skinState = heldCount(FORCE) > 0 ? undefined : 'later';
    showPart(this.autoUpBtn, isActive);
    // At the top there is nothing left to pay for, so the single step and the cost go, while the
    // automatic button stays to show that the top is reached.
    for (const part of [this.singUpBtn, this.goodsItme]) showPart(part, isActive && !isTop);
    showPart(this.unlockBtn, !isActive);
  }

  private updatePill(kind: (typeof KINDS)[number], grade: number): void {
    const button = this[`pill${kind}Btn`];
    const part = pillPart(this.soul, kind);
    // How many pills may be eaten depends on the grade of the force. A cap of 0 means none yet,
    // and the label then says so instead of showing a count out of 0.
    const cap = pillRule(kind).cap(grade);
    button.label = cap
      ? Language.getString('public022', forcePills.grade(App.soul, part), cap)
      : Language.getString('souls_pill_later');
    showDot(button, RedPointUtils.checkCurrSoulForceAndCurrPillRedPoint(this.currIndex, kind));
  }

  private __singUpHandler(): void {
    const { soul } = this;
    if (passes(awake(App.soul, soul), hasGoods, belowTop(soul))) this.send(soul, 1);
  }

  /** Up to the next grade, or as far as the goods go. */
  private __autoUpHandler(): void {
    const { soul } = this;
    // While the bar fills, further taps do nothing, so one filling leads to one request.
    if (!passes(awake(App.soul, soul), belowTop(soul), hasGoods) || this.isPlay) return;
    const [{ count: need }] = costToNext(force, soul);
    // Never more than the next grade costs: with 12 held and 8 needed it sends 8, with 5 held it
    // sends 5.
    const count = Math.min(heldCount(FORCE), need);
    const { have, need: span } = pointsProgress(force, soul);
    // Where the bar will stand in percent. With 30 of 100 points, 5 goods and 10 points for each,
    // it goes to 80. The limit of 100 matters when the last goods give more points than the grade
    // still needs.
    const value = Math.min((100 * (have + count * forceGain(soul))) / span, 100);
    this.isPlay = true;
    Tween.get(this.culPro.proBar).to({ value }, FILL);
    // Meanwhile the player may look at another soul, or be gone: the goods are for this one.
    clock.setTimeout(() => this.send(soul, count), FILL);
  }

  private send(soul: number, count: number): void {
    // Cleared before sending, so the automatic button works again even if the request is refused.
    this.isPlay = false;
    sendOnce(this, () => SoulMsgProxy.sendSoulForceUpgrade(soul, count), GEvent.SOUL_FORCE_INFO_UPDATE, {
      isQuick: true,
    });
  }
}

/**
 * Gates take functions, so goods are counted when a tap is checked and not once when the module
 * loads.
 */
const hasGoods = gate(() => heldCount(FORCE) > 0, 'soul50');
/**
 * Made anew for each check, since the top is asked for the soul in question.
 */
const belowTop = (soul: number) => gate(() => force.grade(App.soul, soul) < force.top(soul), 'skill006');
