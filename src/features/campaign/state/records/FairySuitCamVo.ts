import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** Its grade says how many levels are open. */
export const LEVELS_SWITCH = 6020;
/** Levels after which a chapter is done, whatever the configuration says of its size. */
const CHAPTER_LEVELS = 10;

/** How far the player is in the dungeon of the fairy suits. */
export class FairySuitCamVo {
  /** Levels cleared in all chapters. */
  level = 0;
  /** Sweeps taken today. */
  sweep = 0;
  reward = '';
  chapter = 1;

  /** The chapter of the game that opens the dungeon. */
  get openChapter(): number {
    return setting(0);
  }

  /** Levels cleared in all that open the sweep. */
  get openRideLevel(): number {
    return setting(1);
  }

  /** Levels of a chapter. */
  get MaxLevel(): number {
    return setting(2);
  }

  /** The last levels that a sweep pays again. */
  get MaxRide(): number {
    return setting(3);
  }

  /** Levels open in all. */
  get totleLevel(): number {
    return TemplateManager.getSwitchObjById(LEVELS_SWITCH)?.grade ?? 0;
  }

  /** Chapters open. */
  get MaxCharper(): number {
    return this.totleLevel / this.MaxLevel;
  }

  /** Levels cleared in the present chapter. One that is done counts until the player moves on. */
  get currLevel(): number {
    const within = this.level % CHAPTER_LEVELS;
    if (within || !this.level) return within;
    return this.chapter === this.level / CHAPTER_LEVELS ? CHAPTER_LEVELS : 0;
  }
}

function setting(place: number): number {
  return (
    parseNotation(TemplateManager.getConfigValue(ConfigConst.FAIRY_SUIT_CAM_CONFIG), 'numbers')[place] ?? 0
  );
}
