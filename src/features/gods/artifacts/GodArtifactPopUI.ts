/*
 * Leads an artifact through its whole growth in one window, with `phaseOf` deciding between
 * activation, stars, step and top. `draw` keeps the template, and `update` builds everything from
 * it and from App.godwill, on opening as well as on artifact and goods events. It first switches
 * the parts that belong to the phase, then lets `showStars` or `showStep` fill them. The raise
 * buttons are bound anew to their growth each time; only the button for the next step also has a
 * handler here.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { enough } from '#core/goods/enough';
import type { Growth } from '#core/growth/Growth';
import { costToNext } from '#core/growth/pointsProgress';
import { canRaise, costOf } from '#core/growth/raiseState';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { onRise } from '#widgets/base/onRise';
import { PopUI } from '#widgets/base/PopUI';
import type { StarRow } from '#widgets/base/StarRow';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { godTemplate, starGrades } from '../core/gods.ts';
import { artifactStars, artifactStarsAll, artifactSteps } from '../core/growth/artifacts.ts';
import { artifactScene } from './artifactScene.ts';
import { GodArtifactLevelPopUI } from './GodArtifactLevelPopUI.ts';
import { GodArtifactSkillPopUI } from './GodArtifactSkillPopUI.ts';
import { phaseOf } from './phase.ts';

/** From the middle of the screen. */
const OVER_ARTIFACT = [92, -130] as const;

/** Activates the artifact of a god, fills its steps with stars, and takes the next one. Opened with the god's template. */
export class GodArtifactPopUI extends PopUI {
  declare tip: Button;
  declare tipGroup: DisplayObject;
  declare tipLab: Label;
  declare skillCard: DisplayObject;
  declare skillIcon: GrowthCell;
  declare skillName: Label;
  declare skillDescLab: Label;
  declare starAllGroup: DisplayObject;
  declare starImageGroup: StarRow;
  declare starProBar: LevelBar;
  declare lvLab: Label;
  declare next1Group: NowNext;
  declare costLine: CostLine;
  declare activeBtn: RaiseButton;
  declare upLevelGroup: DisplayObject;
  declare singUpBtn: RaiseButton;
  declare autoUpBtn: RaiseButton;
  declare nextBtn: RaiseButton;
  declare maxLab: Label;
  private temp: UpgradeTemp | undefined;
  /** Whose stars the bar follows already. It fills up with every one that is gained. */
  private followed = 0;

  /**
   * The template is set before anything else, because the getter given to `onRise` and `update`
   * both find the artifact through it.
   */
  protected override draw(temp?: UpgradeTemp): void {
    this.temp = temp;
    onRise(
      this,
      GEvent.GOD_ARTIFAC_INFO,
      () => App.godwill.grGradeDic[this.artifact] ?? 0,
      () => App.uiEffFactory.showEffect(EffectData.ITEM_UPGRADE_MC, 0, ...OVER_ARTIFACT),
    );
    this.update();
  }

  /**
   * One listener on the whole window both opens and closes the description: a tap on `tip` toggles
   * it, since it must be hidden to be shown. The handlers read `temp` when tapped, so another
   * template needs no new listeners.
   */
  override initEvent(): void {
    // A tap anywhere else puts the description away.
    this.addEventListener(Events.TOUCH_TAP, ({ target }) =>
      showPart(this.tipGroup, target === this.tip && !this.tipGroup.visible),
    );
    this.skillCard.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.GOD_WILL, GodArtifactSkillPopUI, this.temp),
    );
    this.nextBtn.addEventListener(Events.TOUCH_TAP, this.__nextHandler, this);
    // Goods count too, because the costs and the choice between the two star buttons depend on
    // what the player holds.
    this.listen([GEvent.GOD_ARTIFAC_INFO, GEvent.GOODS_UPDATE], this.update);
  }

  /**
   * A missing or unreadable `p3` becomes 0, which `update` takes as no artifact.
   */
  private get artifact(): number {
    return Number(this.temp?.p3) || 0;
  }

  private update(): void {
    const { temp, artifact } = this;
    // Events can arrive before the view is built or a template is set, so this has to leave
    // quietly.
    if (!this.initFinish || !temp || !artifact) return;
    setScene(this, artifactScene(UpgradeTemplate.getSubTypeByTid(temp.tid)));
    this.tipLab.text = godTemplate(MasterType.GOD_ARTIFACT, artifact)?.desc ?? '';
    this.showSkill(temp);
    const phase = phaseOf(artifact);
    const isStars = phase === 'stars';
    showPart(this.starAllGroup, isStars || phase === 'top');
    showPart(this.next1Group, phase === 'activation' || phase === 'step');
    showPart(this.activeBtn, phase === 'activation');
    showPart(this.upLevelGroup, isStars);
    showPart(this.nextBtn, phase === 'step');
    showPart(this.costLine, phase !== 'top');
    showPart(this.maxLab, phase === 'top');
    // The top shares the stars' branch: its stars stay in view while the buttons and the cost line
    // are put away above.
    if (isStars || phase === 'top') this.showStars();
    else this.showStep();
  }

  private showSkill(temp: UpgradeTemp): void {
    const level = App.godwill.getGodArtifactSkillLevel(temp);
    // A skill not yet learned has level 0 but is looked up at level 1, so that its name and
    // description can be read under the lock.
    const skill = godTemplate(MasterType.GOD_ARTIFACT_SKILL, this.artifact, Math.max(level, 1));
    this.skillIcon.look = {
      icon: IconManager.getGodArtifactSkillIcon(String(this.artifact)),
      quality: skill?.qua,
      locked: !level,
      grade: level ? Language.getString('public028', level) : '',
    };
    this.skillName.text = skill?.name ?? '';
    this.skillDescLab.text = skill?.desc ?? '';
  }

  private showStars(): void {
    const { artifact } = this;
    const { grStepDic, grGradeDic } = App.godwill;
    const stars = grGradeDic[artifact] ?? 0;
    // `grGradeDic` counts stars across all steps, while the row shows those of the current one.
    // With 10 stars to a step, 24 stars at step 3 give 24 - 2 * 10 = 4.
    this.starImageGroup.stars = stars - (grStepDic[artifact] - 1) * starGrades(artifact).perStep;
    // This runs on every update, but the bar is bound only when the artifact is another one.
    if (this.followed !== artifact) this.starProBar.follow(artifactStars, artifact);
    this.followed = artifact;
    this.lvLab.text = Language.getString('public028', stars);
    this.costLine.cost = costOf(artifactStars as Growth, artifact, stars);
    // A function rather than a value, so the goods are counted when a button asks. For the same
    // goods exactly one of the two buttons is due.
    const fillsStar = () => enough(costToNext(artifactStars, artifact));
    this.autoUpBtn.isDue = fillsStar;
    // A little dust is worth a press, too.
    this.singUpBtn.isDue = () => !fillsStar();
    this.autoUpBtn.raise(artifactStarsAll, artifact);
    this.singUpBtn.raise(artifactStars, artifact);
  }

  private showStep(): void {
    const { artifact } = this;
    this.next1Group.follow(artifactSteps, artifact, { lines: 3 });
    // Both buttons raise the same growth; `update` has already shown the one that fits the phase.
    // The grade that comes back prices the cost line.
    const { grade } = this.activeBtn.raise(artifactSteps, artifact);
    this.nextBtn.raise(artifactSteps, artifact);
    this.costLine.cost = costOf(artifactSteps as Growth, artifact, grade);
  }

  /** Shows what the step brings, which the same press has asked for. */
  private __nextHandler(): void {
    // The popup is handed the step as it stands at the press and shows the one after it: from step
    // 2 it compares 2 with 3. Without the means to raise, nothing opens.
    const { artifact, temp } = this;
    if (canRaise(artifactSteps, artifact))
      App.ui.popup(UIConst.GOD_WILL, GodArtifactLevelPopUI, temp, App.godwill.grStepDic[artifact]);
  }
}
