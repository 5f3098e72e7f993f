/*
 * Shows the player's rank among the robbers and lets him challenge for the next stage.
 * `updateView` draws everything from `App.hijacking` and the template of the level aimed at, and
 * runs again whenever goods, progress or attributes change. A challenge checks power and price
 * before it is sent; its outcome comes back as HIJACKING_STATUS, which brings a message and, after
 * a win, a burst of light. The new progress arrives separately through HIJACKING_INFO. The skill
 * buttons open a popup in which a skill can be raised.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { HijackingConst } from '#core/tables/HijackingConst';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import type { StarRow } from '#widgets/base/StarRow';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';
import { setScene } from '#widgets/figure/SceneView';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { HIJACKING_SKILLS, opensAt } from './growth.ts';
import { HijackingMsgProxy } from './HijackingMsgProxy.ts';
import type { HijackingSkillItem } from './HijackingSkillItem.ts';
import { HijackingSkillPopUI } from './HijackingSkillPopUI.ts';
import { chanceOf, levelTemplate, STAGES } from './rules.ts';

/** Over the scene, as far as it reaches into the view. */
const BURST = { x: 250, y: 600 } as const;
const PACE = 100;
const LINES = 3;

/** The player's rank among the robbers: a challenge at each stage, and what the road has taught him. */
export class HijackingView extends BaseUI {
  declare stageLab: Label;
  declare stageRow: StarRow;
  declare powerLab: Label;
  declare chanceLab: Label;
  declare costLine: CostLine;
  declare nextGroup: DisplayObject;
  declare nextLab: Label;
  declare allOpenLab: Label;
  declare hijackingBtn: Button;
  declare topGroup: DisplayObject;
  declare playTip: Button;
  private effect: MeanEffect | null = null;

  override initEvent(): void {
    const { hijackingBtn, playTip } = this;
    hijackingBtn.addEventListener(Events.TOUCH_TAP, this.__hijackingBtnHandler, this);
    playTip.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(
        UIConst.HIJACKING,
        CelebrityPopup,
        Language.getString('hijack_title'),
        Language.getString('hijack_rules'),
      ),
    );
    // The buttons stay the same for the life of the view, so they are bound once here, while
    // `updateSkills` only changes their look.
    for (const skill of HIJACKING_SKILLS)
      this.skillBtn(skill).addEventListener(Events.TOUCH_TAP, () =>
        App.ui.popup(UIConst.HIJACKING, HijackingSkillPopUI, null, skill),
      );
    // The dot on the button and the view itself depend on the same things and share this list.
    const events = [GEvent.GOODS_UPDATE, GEvent.HIJACKING_INFO, GEvent.PLAYER_ATTR_UPDATE];
    dots(this, { on: hijackingBtn, rule: () => RedPointUtils.checkHjBtnRedPoint(), events });
    this.listen(GEvent.HIJACKING_STATUS, this.__msgTipHandler);
    this.listen(events, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  updateView(): void {
    const { target, isAtTop, curIndexLevel, curBlessingNum, serverLv } = App.hijacking;
    // At the top `target` lies one above the highest level, for which the view shows the highest
    // one instead.
    const level = Math.min(target, HijackingConst.C_MAX_HJ_LEVEL);
    const { p8 = 0, cost } = levelTemplate(level) ?? {};
    // Once all stages of a level are climbed, `target` moves on to the next level, where none is
    // climbed yet, so the row shows 0. At the top there is no next level and the full row stays.
    const stage = target > App.hijacking.curHjLevel && !isAtTop ? 0 : curIndexLevel;
    setScene(this, { name: rankName(level), note: Language.getString('hijack_rank'), relic: 'treasure-map' });
    this.stageLab.text = Language.getString('hijack_stage', stage, STAGES);
    this.stageRow.stars = stage;
    // A template without `p8` asks for no power, so any player is strong enough.
    const isStrong = App.player.totalCap >= Number(p8);
    this.powerLab.text = Language.getString('hijack_power', NumberUtil.grouped(Number(p8)));
    this.powerLab.textColor = isStrong ? Color.xebe6d5 : Color.C;
    this.chanceLab.text = Language.getString('hijack_chance', chanceOf(serverLv, curBlessingNum));
    this.costLine.cost = cost;
    // At the top nothing is left to challenge, so button, price, power and chance give way to
    // `topGroup`.
    for (const part of [this.hijackingBtn, this.costLine, this.powerLab, this.chanceLab])
      showPart(part, !isAtTop);
    showPart(this.topGroup, isAtTop);
    const openings = this.openings();
    this.nextLab.text = openings.join('\n');
    showPart(this.nextGroup, openings.length > 0);
    showPart(this.allOpenLab, !openings.length);
    this.updateSkills();
  }

  /** The next skills and hideouts that open. */
  private openings(): string[] {
    const { hijacking } = App;
    const skills = HIJACKING_SKILLS.map((skill) => ({
      rank: opensAt(skill),
      name: hijacking.getSkillTemp(skill)?.name ?? '',
    }));
    // Places are opened by a count of stages, skills by a level. The count is turned into its
    // level so that both can be sorted together.
    const maps = hijacking.getEnemyListDates().map(({ conval, templateInfo }) => ({
      rank: hijacking.getLevelAndIndex(conval)[0],
      name: templateInfo.name,
    }));
    const [reached] = hijacking.getLevelAndIndex(hijacking.serverLv);
    // With level 4 reached and openings at 2, 9, 5, 12 and 6, the lines name 5, 6 and 9. An empty
    // list means that all is open, and the view then shows `allOpenLab`.
    return [...skills, ...maps]
      .filter(({ rank }) => rank > reached)
      .sort((one, other) => one.rank - other.rank)
      .slice(0, LINES)
      .map(({ rank, name }) => Language.getString('hijack_next_line', rank, name));
  }

  private updateSkills(): void {
    // Limits and levels both come in the order of HIJACKING_SKILLS, so one index serves for the
    // two. A limit below 1 means that the skill is still closed.
    const limits = App.hijacking.getSkillmMaxLevel();
    const levels = App.hijacking.getAllSkillLevel();
    for (const [index, skill] of HIJACKING_SKILLS.entries())
      this.skillBtn(skill).show(skill, {
        isOpen: limits[index] >= 1,
        level: levels[index],
        dot: RedPointUtils.checkHjSkillRedPoint(index),
      });
  }

  private skillBtn(skill: number): HijackingSkillItem {
    // The buttons are found by name, `skillBtn_1` and so on, and the cast is needed because they
    // aren't declared above. A new skill needs a part of that name in the layout.
    return (this as unknown as Record<string, HijackingSkillItem>)[`skillBtn_${skill}`];
  }

  private __hijackingBtnHandler(): void {
    const { target } = App.hijacking;
    const { cost, p8 = 0 } = levelTemplate(target) ?? {};
    // Power comes first, so a player who is too weak hears of that and not of the price.
    if (App.player.totalCap < Number(p8)) msgTip(Language.getString('hijack_weak'));
    else if (canPay(cost))
      sendOnce(this, () => HijackingMsgProxy.hijackingRequest(target), GEvent.HIJACKING_STATUS);
  }

  /**
   * `isWon` is true if the progress in the answer differs from what was stored before.
   */
  private __msgTipHandler(isWon: boolean): void {
    msgTip(Language.getString(isWon ? 'hijack_won' : 'hijack_lost'));
    if (isWon) this.playEffect();
  }

  /** In the colour of the player's tier. */
  playEffect(): void {
    // An earlier burst may still be playing after a quick second win, so it is disposed of before
    // the field is overwritten.
    this.effect?.dispose();
    const { curHjLevel } = App.hijacking;
    const { HIJACKING_BLUE, HIJACKING_PURPLE, HIJACKING_RED } = EffectData;
    // The colours change with the grades of ten levels: blue up to 10, purple from 11 to 20, red
    // from 21 on.
    const name = curHjLevel >= 21 ? HIJACKING_RED : curHjLevel >= 11 ? HIJACKING_PURPLE : HIJACKING_BLUE;
    this.effect = UIEffectFactory.instance.getUIEffect(name, PACE, 1);
    // Left out of the layout, so that the burst keeps its place and doesn't push the other parts
    // about.
    const effect = this.addChild(Object.assign(this.effect, BURST, { includeInLayout: false }));
    // Bound to this very burst and not to `this.effect`, which may hold a later one when this one
    // completes.
    effect.addEventListener(Events.COMPLETE, () => effect.removeFromParent());
  }

  override dispose(): void {
    // The view may close in the middle of a burst, so it is stopped before the base class clears
    // up.
    this.effect?.dispose();
    this.effect = null;
    super.dispose();
  }
}

/** "Earth Tier 3". */
function rankName(level: number): string {
  // Level 13 gives grade 1 and step 3: the second name in `gradeName`, third step. Level 0 gives
  // the first name with step 0.
  const [grade, step] = App.hijacking.getGradeIndex(level);
  return Language.getString('hj_42', App.hijacking.gradeName[grade] ?? '', step);
}
