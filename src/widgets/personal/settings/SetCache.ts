import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';

/** How much of a battle is shown. */
const EffectLevel = { ALL: 1, OWN: 2, NONE: 3 } as const;

/** What the player wants to see of battles. The avatars ask at the moment they would show something. */
export class SetCache {
  /** The chosen effect level. */
  shield: number = EffectLevel.ALL;
  /** The screen rests until somebody touches it. */
  powerSav = false;
  /** When the player last changed the level, in the game's time. */
  changeTime = Number.NEGATIVE_INFINITY;

  readonly setCacheVo = {
    /** Neither hits nor skills of the map, of suits and of common attacks. */
    isShieldSkills: false,
    isShieldOthersSkills: false,
    /** Nobody's followers. */
    isShieldPetName: false,
    isShieldOtherPetName: false,
  };

  /** Applies a level from the next effect on. */
  settingChange(level: number): void {
    const flags = this.setCacheVo;
    flags.isShieldSkills = flags.isShieldPetName = level >= EffectLevel.NONE;
    flags.isShieldOthersSkills = flags.isShieldOtherPetName = level >= EffectLevel.OWN;
    DispatcherManager.dispatch(GEvent.SETTING_SHIELD);
  }

  /** Whether the effect of this skill is hidden, too. */
  getIsShieldAll(_skill?: unknown): boolean {
    return this.setCacheVo.isShieldSkills;
  }
}
