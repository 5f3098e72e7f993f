import { GuideConst } from '#core/tables/GuideConst';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { MainToolBar } from '#hud/main/MainToolBar';

const { STEP_1, STEP_2, STEP_3, TYPE_CELESTIAL_SOLDIER, TYPE_CELESTIAL_WINGS } = GuideConst;

/** Both have their pages on the role screen. */
const entry: Entry = { at: () => MainToolBar.instance.roleBtn };

/** Teaches to refine weapons. @protocol */
export class NoviceCelestialSoldierUpgrade extends Lesson {
  protected override report = TYPE_CELESTIAL_SOLDIER;
  protected override look: Arrow = { text: 'guid25' };
  protected override entry = entry;
  protected override steps: Steps = { [STEP_1]: {}, [STEP_2]: { tap: 'end' }, [STEP_3]: 'end' };
}

/** Shows where wings are, and leaves the rest to the player. @protocol */
export class NoviceCelestialWingsUpgrade extends Lesson {
  protected override report = TYPE_CELESTIAL_WINGS;
  protected override look: Arrow = { text: 'guid26' };
  protected override entry = entry;
  protected override steps: Steps = { [STEP_3]: 'end' };
}
