import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** An activity's own numbers, as the server sends them. */
export interface SeasonFunnyVo {
  id: number | string;
  /** The map of a season's boss. */
  p2?: number | string;
  /** Levels cleared in all, and the current chapter. */
  actData?: { p1?: number; p2?: number };
}

/** Levels after which a chapter is done. */
const CHAPTER_LEVELS = 20;

/** How far the player is in the season copy. */
export class SeasonVo {
  /** Levels cleared in all chapters. */
  level = 0;
  sweep = 0;
  reward = '';
  chapter = 1;

  constructor(private readonly activity: () => SeasonFunnyVo | undefined) {}

  /** The chapter of the game that opens the copy. */
  get openChapter(): number {
    return this.setting(0);
  }

  get MaxChapter(): number {
    return this.setting(1);
  }

  /** Levels of a chapter. */
  get MaxLevel(): number {
    return this.setting(2);
  }

  /** Challenges a day. */
  get challenge(): number {
    return this.setting(3);
  }

  get AllLevel(): number {
    return this.MaxLevel * this.MaxChapter;
  }

  /** The level reached in the current chapter. A chapter that is done counts until the player moves on. */
  get currLevel(): number {
    const { p1 = 0, p2 = 1 } = this.activity()?.actData ?? {};
    this.level = p1;
    this.chapter = p2;
    const within = this.level % CHAPTER_LEVELS;
    if (within || !this.level) return within;
    return this.chapter === this.level / CHAPTER_LEVELS ? CHAPTER_LEVELS : 0;
  }

  private setting(index: number): number {
    return (
      parseNotation(TemplateManager.getConfigValue(ConfigConst.SEASON_COPY_CONFIG), 'numbers')[index] ?? 0
    );
  }
}
