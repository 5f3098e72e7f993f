import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { RankListVO } from '#core/ranks/records';
import { Color } from '#core/tables/Color';
import { Container, Rectangle } from '#engine';
import { color } from '#widgets/look/index';
import { DamageRankItem, LINE_HEIGHT } from './DamageRankItem.ts';

const PLACES = 5;
const EDGE = 5;
const OWN_Y = 139;
export const RANKS_WIDTH = 244;
export const RANKS_HEIGHT = 164;
/** The fight goes on below it. */
const GROUND = {
  width: RANKS_WIDTH,
  height: RANKS_HEIGHT,
  radius: 8,
  color: color.card,
  fillAlpha: 0.6,
  lineColor: color.cardLine,
};

/** Who has done most damage to a boss, and below them the player himself. */
export class DamageRankList extends Container {
  private readonly lines: DamageRankItem[] = [];
  private readonly own: DamageRankItem;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.addChild(Object.assign(new Rectangle(), GROUND));
    this.own = this.addChild(new DamageRankItem());
    this.own.textColor = Color.H;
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
      line.y = LINE_HEIGHT * index + EDGE;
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
