import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { hasTurnTask } from '#guide/turnTask';
import { MainToolBar } from '#hud/main/MainToolBar';

const { STEP_1, STEP_2, STEP_3, STEP_4 } = GuideConst;

/** All of them begin at the door to the companions. */
abstract class CompanionLesson extends Lesson {
  protected override entry: Entry = { at: () => MainToolBar.instance.immBtn };
}

/** Teaches to raise partners. */
class NoviceCelestialPartnerUpgrade extends CompanionLesson {
  protected override report = GuideConst.TYPE_CELESTIAL_PARTNER;
  protected override steps: Steps = { [STEP_1]: {}, [STEP_2]: { tap: 'end' }, [STEP_3]: 'end' };
}

/** The same, and then leads out of their screen and the hub. */
export class NoviceCelestialPartnerUpgradeClose extends NoviceCelestialPartnerUpgrade {
  protected override steps: Steps = {
    [STEP_1]: {},
    [STEP_2]: {},
    [STEP_3]: () => this.closeHop(UIConst.IMM_FERE, { tap: () => this.closeHop(UIConst.CELESTIAL) }),
  };
}

/** Teaches to raise pets, until their screen closes. */
export class NoviceCelestialPetUpgrade extends CompanionLesson {
  protected override report = GuideConst.TYPE_CELESTIAL_PET;
  protected override steps: Steps = {
    [STEP_1]: {},
    [STEP_2]: {},
    [STEP_3]: () => this.closeHop(UIConst.IMM_PET, { tap: 'wait' }),
    [STEP_4]: 'end',
  };
}

/** The new pet is seen before a hand shows the way out. */
const WON = 2500;

/** Teaches to win another pet with its token, until the screen of the looks closes. */
export class NoviceCelestialPetActive extends CompanionLesson {
  protected override report = GuideConst.TYPE_CELESTIAL_PET_ACTIVE;
  protected override look: Arrow = { text: 'guid56' };
  protected override steps: Steps = {
    [STEP_1]: {},
    [STEP_2]: {},
    [STEP_3]: (starBtn?: DisplayObject, closeBtn?: DisplayObject) =>
      this.point(starBtn, {
        tap: () => this.later(WON, () => this.point(closeBtn, { words: '', direction: '', tap: 'wait' })),
      }),
    [STEP_4]: 'end',
  };
}

/** The same once more, in fewer words: ends with the pet. */
export class NoviceAwake extends NoviceCelestialPetActive {
  protected override look: Arrow = {};
  protected override steps: Steps = { [STEP_1]: {}, [STEP_2]: {}, [STEP_3]: { tap: 'end' }, [STEP_4]: 'end' };
}

/** Teaches to give a pet another star. */
export class NoviceCelestialPetStar extends CompanionLesson {
  protected override report = GuideConst.TYPE_CELESTIAL_PET_STAR;
  protected override look: Arrow = { text: 'guid72' };
  protected override entry: Entry = {
    at: () => MainToolBar.instance.immBtn,
    when: () => !App.ui.getExistUIFrame(),
  };
  protected override steps: Steps = {
    [STEP_1]: {},
    [STEP_2]: {},
    [STEP_3]: { tap: 'end' },
    [STEP_4]: 'end',
  };

  override execute(type: string, step?: unknown, ...targets: unknown[]): boolean | null {
    return hasTurnTask() ? super.execute(type, step, ...targets) : null;
  }
}
