import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { MainToolBar } from '#hud/main/MainToolBar';
import { FULL } from '#hud/main/MapSkillBtn';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { SceneType } from '#scene/SceneType';
import { NoviceArrowManager } from '../arrow/NoviceArrowManager.ts';
import { Lesson } from '../Lesson.ts';
import { isBossNext, turnText } from '../turnTask.ts';

/** So much of the first boss's life falls to one great skill. */
const LAST_BLOW = 0.8;

/** Leads to the first boss, and has the player fell it with the great skill. It stays until the next lesson. */
export class NoviceFirstBoss extends Lesson {
  override readonly isOfFights = true;

  override canDisplay(): boolean {
    return App.scene.sceneType !== SceneType.FIRST_RUN;
  }

  override next(): void {
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.leadOn, this);
  }

  /** The first boss has fallen. The village hears of it as soon as the player is back on the road. */
  override execute(type: string): boolean | null {
    if (type !== GuideConst.TYPE_FIGHTING_WIN) return null;
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.praise, this);
    return true;
  }

  override dispose(): void {
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.leadOn, this);
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.praise, this);
    super.dispose();
  }

  private praise(): void {
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.praise, this);
    App.story.playStory('novice_7');
  }

  /** Whoever has lost, or looked elsewhere first, is shown the way again. */
  private leadOn(): void {
    if (NoviceArrowManager.instance.arrowView?.stage) return;
    if (isBossNext()) this.point(TurnUpToolsBar.instance.backGroup, { words: turnText(0, 'guid48') });
    else if (App.scene.sceneType === SceneType.CHAPTER_BOSS) this.handOverSkill();
  }

  /** One tap ends the fight. */
  private handOverSkill(): void {
    const { mapSkillBtn, progress } = MainToolBar.instance;
    const { lefthp = 0, maxhp = 0 } = App.player.playerHandler?.selectedFoe?.data?.attr ?? {};
    if (progress < FULL || lefthp <= 0 || lefthp > LAST_BLOW * maxhp) return;
    this.point(mapSkillBtn, { text: 'great_skill_now', tap: 'wait' });
  }
}
