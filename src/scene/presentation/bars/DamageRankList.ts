/*
 * Shows up to five rows of a damage ranking on a translucent ground, then a divider and the
 * player's own row. Each update fills the rows from the top, takes surplus ones off the display
 * and lets arrange move the divider, the own row and the lower edge to fit.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { RankListVO } from '#core/ranks/records';
import { Container, Rectangle } from '#engine';
import { color } from '#widgets/look/index';
import { DamageRankItem, LINE_HEIGHT } from './DamageRankItem.ts';

const PLACES = 5;
const EDGE = 8;
export const RANKS_WIDTH = 196;
/** Around the lines, with the divider. */
const AROUND = 17;
/** The fight goes on below it. */
const GROUND = {
  width: RANKS_WIDTH,
  radius: 8,
  color: color.card,
  fillAlpha: 0.62,
  lineColor: color.cardLine,
};
const DIVIDER = { x: EDGE, width: RANKS_WIDTH - 2 * EDGE, height: 1, color: color.cardLine };

/** Who has done most damage to a boss, and below them the player himself. It covers no more than it says. */
export class DamageRankList extends Container {
  /**
   * Rows are made on first need and kept here even while off the display, so that a list that
   * grows again reuses them.
   */
  private readonly lines: DamageRankItem[] = [];
  private readonly ground = this.addChild(Object.assign(new Rectangle(), GROUND));
  private readonly divider = this.addChild(Object.assign(new Rectangle(), DIVIDER));
  private readonly own: DamageRankItem;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.own = this.addChild(new DamageRankItem());
    this.own.textColor = color.good;
    this.own.x = EDGE;
    // Without data there is only the player's row, so the height is right before the first update.
    this.arrange(0);
  }

  private arrange(lines: number): void {
    // With five lines, end is 5 * 19 + 7 = 102: the divider lies at 103, the own row at 107, and
    // the ground is 6 * 19 + 17 = 131 high.
    const end = lines * LINE_HEIGHT + EDGE - 1;
    this.divider.y = end + 1;
    this.own.y = end + 5;
    this.ground.height = this.height = (lines + 1) * LINE_HEIGHT + AROUND;
  }

  updateData(ranks: Pick<RankListVO, 'order' | 'score' | 'list'> | null | undefined): void {
    if (!ranks) return;
    const { order = 0, score = 0, list } = ranks;
    this.own.updateData({ rank: order, name: App.playerVo.name, score });
    const best = (list ?? []).slice(0, PLACES);
    for (const [index, record] of best.entries()) {
      this.lines[index] ??= new DamageRankItem();
      const line = this.addChild(this.lines[index]);
      line.x = EDGE;
      line.y = LINE_HEIGHT * index + EDGE - 1;
      line.updateData(record);
    }
    // After a shorter list the rows left over would still show players of the former one.
    for (const line of this.lines.slice(best.length)) line.removeFromParent();
    this.arrange(best.length);
  }

  override dispose(): void {
    if (this.disposed) return;
    // Rows taken off the display are no longer children, so they are disposed of from the array.
    for (const line of [this.own, ...this.lines]) GObj.disposeObject(line);
    super.dispose();
  }
}
