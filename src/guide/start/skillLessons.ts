import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { ProgressType } from '#core/tables/ProgressType';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { MainToolBar } from '#hud/main/MainToolBar';
import { FULL } from '#hud/main/MapSkillBtn';
import { SceneType } from '#scene/SceneType';
import { type Arrow, Lesson } from '../Lesson.ts';
import { turnText } from '../turnTask.ts';

const LAST_CHAPTER = 3;
/** A skill that has just been used is no lesson. */
const READY = 0.1;

/** Fills the gauge of the big skill and points at its button. */
abstract class BigSkillLesson extends Lesson {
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

/** The first skill of the dream: the player strikes. */
export class NoviceNewBieFrame extends Lesson {
  override canDisplay(): boolean {
    return App.scene.sceneType === SceneType.FIRST_RUN;
  }

  override next(): void {
    const [cell] = BottomToolsBar.instance.skillList ?? [];
    if (!cell?.data || cell.progress > READY) this.dispose();
    else this.point(cell, { masked: true, text: 'novice5', x: -5, y: -5, tap: 'end' });
  }
}
