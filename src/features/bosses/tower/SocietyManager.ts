import { TemplateManager } from '#core/data/TemplateManager';
import type { BossTemp } from '#core/tables/templates';
import type { MapData } from '#scene/MapData';

/** `App.society`: how far the player has come in the tower that holds the demons down. */
export class SocietyManager {
  /** The highest floor cleared. */
  gr = 0;
  /** Raids of today. */
  sweepCount = 0;
  /** While the player is on one of its floors. */
  currentMapData: MapData | null = null;

  /** Who holds the next floor. */
  get nextTemInfo(): BossTemp | undefined {
    return TemplateManager.getDemonTowerList()[this.gr];
  }
}
