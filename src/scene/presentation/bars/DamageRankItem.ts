import type { RankVO } from '#core/ranks/records';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { Container, TextField } from '#engine';

export const LINE_HEIGHT = 20;
/** Place, name, damage. */
const COLUMNS = [
  [0, 35],
  [56, 100],
  [160, 74],
] as const;

/** One line of a boss's damage ranking. */
export class DamageRankItem extends Container {
  private readonly fields = COLUMNS.map(([x, width]) => {
    const field = this.addChild(new TextField());
    field.x = x;
    field.size = 16;
    field.width = width;
    field.height = LINE_HEIGHT;
    field.textAlign = 'center';
    field.maxLines = 1;
    field.stroke = 1;
    field.strokeColor = Color.storke;
    return field;
  });

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.textColor = Color.F;
  }

  set textColor(colour: number) {
    for (const field of this.fields) field.textColor = colour;
  }

  updateData(record: Pick<RankVO, 'rank' | 'name' | 'score'> | null | undefined): void {
    if (!record) return;
    // The first word is for those without a place, the others are the places.
    const places = Language.getString('rank5').split(',');
    const [rank, name, damage] = this.fields;
    rank.text = places[record.rank] ?? places[0];
    name.text = record.name;
    damage.text = NumberUtil.toString(record.score);
  }

  override dispose(): void {
    if (this.disposed) return;
    for (const field of this.fields) field.dispose();
    super.dispose();
  }
}
