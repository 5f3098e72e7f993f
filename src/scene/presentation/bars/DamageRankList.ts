import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { RankListVO } from '#core/ranks/records';
import { Container, Rectangle } from '#engine';
import { color } from '#widgets/look/index';
import { DamageRankItem, LINE_HEIGHT } from './DamageRankItem.ts';

const PLACES = 5;
const EDGE = 8;
export const RANKS_WIDTH = 196;
export const RANKS_HEIGHT = 131;
const OWN_Y = RANKS_HEIGHT - EDGE - LINE_HEIGHT + 2;
/** The fight goes on below it. */
const GROUND = {
  width: RANKS_WIDTH,
  height: RANKS_HEIGHT,
  radius: 8,
  color: color.card,
  fillAlpha: 0.62,
  lineColor: color.cardLine,
};
const DIVIDER = { x: EDGE, y: OWN_Y - 4, width: RANKS_WIDTH - 2 * EDGE, height: 1, color: color.cardLine };

/** Who has done most damage to a boss, and below them the player himself. */
export class DamageRankList extends Container {
  private readonly lines: DamageRankItem[] = [];
  private readonly own: DamageRankItem;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    for (const look of [GROUND, DIVIDER]) this.addChild(Object.assign(new Rectangle(), look));
    this.own = this.addChild(new DamageRankItem());
    this.own.textColor = color.good;
    this.own.x = EDGE;
    this.own.y = OWN_Y;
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
    for (const line of this.lines.slice(best.length)) line.removeFromParent();
  }

  override dispose(): void {
    if (this.disposed) return;
    for (const line of [this.own, ...this.lines]) GObj.disposeObject(line);
    super.dispose();
  }
}
