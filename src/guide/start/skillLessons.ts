import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { ProgressType } from '#core/tables/ProgressType';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { MainToolBar } from '#hud/main/MainToolBar';
import { FULL } from '#hud/main/MapSkillBtn';
import type { SkillToolItem } from '#hud/skills/SkillToolItem';
import { SceneType } from '#scene/SceneType';
import { NoviceArrowManager } from '../arrow/NoviceArrowManager.ts';
import { type Arrow, Lesson } from '../Lesson.ts';
import { turnText } from '../turnTask.ts';

const LAST_CHAPTER = 3;
/** A skill that has just been used is no lesson. */
const READY = 0.1;

/** Fills the gauge of the big skill and points at its button. */
abstract class BigSkillLesson extends Lesson {
  override readonly isOfFights = true;

  protected release(arrow: Arrow): void {
    const bar = MainToolBar.instance;
    if (!bar.mapSkillBtn) {
      this.dispose();
      return;
    }
    this.allow(bar);
    bar.mapSkillBtn.visible = true;
    DispatcherManager.dispatch(GEvent.MAP_SKILL_POWER, FULL);
    this.point(bar.mapSkillBtn, { tap: 'end', ...arrow });
  }

  protected abstract allow(bar: MainToolBar): void;
}

/** The map skill in the first chapters. */
export class NoviceNewBieSkill1 extends BigSkillLesson {
  override canDisplay(): boolean {
    const { sceneType } = App.scene;
    const { chapter } = App.playerVo;
    if (chapter === 1) return false;
    return (
      sceneType === SceneType.FIRST_RUN || (sceneType === SceneType.CHAPTER_BOSS && chapter <= LAST_CHAPTER)
    );
  }

  override next(): void {
    this.release({ on: MainToolBar.instance, words: turnText(1, 'guid21') });
  }

  override dispose(): void {
    if (!this.disposed) App.player.noviceProgress(ProgressType.TYPE_40);
    super.dispose();
  }

  protected override allow(bar: MainToolBar): void {
    bar.isOpenSkill = true;
  }
}

/** The unique skill. While the lesson runs the player may use it, whatever else holds. */
export class NoviceUniqueSkill extends BigSkillLesson {
  override canDisplay(): boolean {
    return App.scene.sceneType !== SceneType.FIRST_RUN;
  }

  override next(): void {
    this.release({ on: BottomToolsBar.instance, direction: '', x: -20, y: -12 });
  }

  override dispose(): void {
    MainToolBar.instance.canForceToUseUniqueSkill = false;
    super.dispose();
  }

  protected override allow(bar: MainToolBar): void {
    bar.canForceToUseUniqueSkill = true;
  }
}

/** Whether the first skill of the row can be cast now. */
function firstSkill(): SkillToolItem | undefined {
  const [cell] = BottomToolsBar.instance.skillList;
  return cell?.data && cell.progress <= READY ? cell : undefined;
}

/** The first skill on the first run: the player casts it. */
class NoviceNodeNewBieSkill extends Lesson {
  override canDisplay(): boolean {
    return App.scene.sceneType === SceneType.FIRST_RUN;
  }

  override next(): void {
    this.point(firstSkill(), { masked: true, text: 'novice5', x: -5, y: -5, tap: 'end', missing: 'end' });
  }
}

/** The lesson that the first run asks for. */
export class NoviceNewBieFrame extends NoviceNodeNewBieSkill {}

/** The first skill on the road. Against the masters of the first chapters the big one follows. @protocol */
export class NoviceNodeNewBieSkill2 extends Lesson {
  override next(): void {
    BottomToolsBar.instance.barState = BottomToolsBar.skill;
    this.point(firstSkill(), { on: App.layer.uiLayer, text: 'guid32', tap: this.goOn, missing: 'end' });
  }

  private goOn(): void {
    const { chapter } = App.playerVo;
    const isEarlyMaster = App.scene.sceneType === SceneType.CHAPTER_BOSS && chapter >= 2 && chapter <= 4;
    if (isEarlyMaster) App.guide.do(GuideConst.ID_NEWBIEMAP_SKILL);
    else this.dispose();
  }
}

/** Keeps the first run from any other lesson. @protocol */
export class NoviceNewBieSkill extends Lesson {
  override canDisplay(): boolean {
    return App.scene.sceneType === SceneType.FIRST_RUN;
  }
}

const BIG_SKILL = 999;
/** With fewer skills there is nothing to choose; with more the player has chosen before. */
const [ENOUGH, MANY] = [2, 6];

/** Waits beside a skill that has just been learnt. @protocol */
export class NoviceSkillItemAnime extends Lesson {
  override next(): void {
    const learnt = Object.values(App.skill.actSkillInfos).filter(
      ({ subType, grade }) => subType !== BIG_SKILL && grade >= 1,
    );
    const isChoosing = learnt.length >= ENOUGH && learnt.length <= MANY;
    if (!isChoosing) NoviceArrowManager.instance.hideMask();
    if (!isChoosing || !App.skill.currentActivateInfo?.upgradeTemp) this.dispose();
  }
}
