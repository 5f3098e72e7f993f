import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import type { FlameGame } from './games.ts';

/** The flame that a game wins. */
export const flameOf = ({ skin }: FlameGame): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.FIRE_SKIN, skin, 1);

/** Won again, a flame with so many stars would bring nothing. */
export const isComplete = (game: FlameGame, stars: number): boolean =>
  stars >= (flameOf(game)?.maxgrade ?? 0);
