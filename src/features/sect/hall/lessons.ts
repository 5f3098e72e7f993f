/*
 * Holds three lessons that lead the player by an arrow: into a sect, to the first provocation, and
 * up in prestige. Each is mostly a table for the Lesson base class: entry tells where the arrow
 * starts and when, steps what happens at each step, look what the arrows share. Screens report a
 * step together with its target, as PrestigeView does with its upgrade button.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { hasTurnTask, isFree } from '#guide/turnTask';
import { BottomBtnBar } from '#hud/bottom/BottomBtnBar';
import { RightToolsBar } from '#hud/side/RightToolsBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';

const { STEP_1, STEP_2, STEP_3, STEP_4, STEP_5 } = GuideConst;

/** Milliseconds for which the player sees what his tap has done. */
const SEE = 1000;

const isOnMap = () => !App.martialArt.isOpenBtn && !App.ui.existUI;

/** To the gates of the sects, by way of those whom the player belongs to. */
export class NoviceJoinMartialart extends Lesson {
  protected override report = GuideConst.TYPE_MARTIALART;
  protected override answers = true;
  protected override look: Arrow = { text: 'guid11' };
  protected override entry: Entry = {
    at: () => BottomBtnBar.instance.connectionsBtn,
    on: BottomBtnBar.instance,
    when: isOnMap,
  };
  /**
   * The third step does not end at the tap: leaveAll first lets the result be seen, then closes
   * what is open and disposes of the lesson.
   */
  protected override steps: Steps = {
    [STEP_1]: { missing: 'end' },
    [STEP_3]: { text: 'guid12', on: App.layer.topLayer, missing: 'end', tap: () => this.leaveAll() },
    [STEP_4]: 'end',
    [STEP_5]: { missing: 'end', tap: 'end' },
  };

  private leaveAll(): void {
    this.later(SEE, () => {
      App.ui.closeAll();
      this.dispose();
    });
  }
}

/** To the first provocation. */
export class NoviceMartialartChallenge extends Lesson {
  protected override report = GuideConst.TYPE_MARTIALART_CHALLENGE;
  protected override answers = true;
  protected override look: Arrow = { text: 'guid12', missing: 'end' };
  protected override steps: Steps = {
    [STEP_1]: {},
    [STEP_2]: {},
    [STEP_3]: { on: App.layer.topLayer, tap: 'end' },
    [STEP_4]: 'end',
  };

  /**
   * Does not call the base method. Without a free map, an arena button and a turn task the arrow
   * is removed, except while the SPORTS screen is open, where it may stay.
   */
  override next(): void {
    const { arenaBtn } = RightToolsBar.instance;
    if (arenaBtn && isOnMap() && hasTurnTask())
      this.point(arenaBtn, { on: RightToolsBar.instance, missing: undefined });
    else if (!App.ui.getUIById(UIConst.SPORTS)) NoviceArrowManager.instance.dispose();
  }
}

/** To those by whose defeat the prestige grows, and to the next grade of it once there are enough feats. */
export class NoviceNodeRolePrestige extends Lesson {
  protected override report = GuideConst.TYPE_ROLE_PRESTIGEBTN;
  protected override look: Arrow = { text: 'guid13' };
  protected override entry: Entry = {
    at: () => RightToolsBar.instance.arenaBtn,
    on: RightToolsBar.instance,
    when: isFree,
  };
  protected override steps: Steps = {
    // The reported button gets an arrow only while there is a turn task; otherwise the step passes
    // silently.
    [STEP_1]: (button?: DisplayObject) => {
      if (hasTurnTask()) this.point(button, { on: App.layer.topLayer, tap: 'end' });
    },
  };

  /**
   * A grade that can be taken now goes before the search for more feats, which is left to the base
   * class and the entry above.
   */
  override next(): void {
    if (isFree() && RedPointUtils.checkPrestigeUpRedPoint()) this.point(TurnUpToolsBar.instance);
    else super.next();
  }
}
