/*
 * Lays out one row of a ranking as three text fields side by side and fills them from a record.
 * The look is set once on creation; updateData can then run again and again on the same row, so
 * its owner can reuse it for another player.
 */
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { Container, TextField } from '#engine';
import { color } from '#widgets/look/index';

export const LINE_HEIGHT = 19;
const SIZE = 17;
/** Place, name, damage. */
const COLUMNS = [
  { x: 0, width: 24, textAlign: 'center' },
  { x: 27, width: 98, textAlign: 'left' },
  { x: 122, width: 58, textAlign: 'right' },
] as const;
/** Gold, silver and bronze. */
const MEDALS = [0xf3c95a, 0xc9d3dc, 0xd98f55];

/** One line of a boss's damage ranking. */
export class DamageRankItem extends Container {
  /**
   * The fields keep the order of COLUMNS, and updateData takes them apart by position: place,
   * name, damage.
   */
  private readonly fields = COLUMNS.map((column) =>
    Object.assign(this.addChild(new TextField()), column, {
      size: SIZE,
      height: LINE_HEIGHT,
      maxLines: 1,
      bold: true,
    }),
  );

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.textColor = color.text;
  }

  set textColor(colour: number) {
    for (const field of this.fields) field.textColor = colour;
  }

  updateData(record: Pick<RankVO, 'rank' | 'name' | 'score'> | null | undefined): void {
    if (!record) return;
    // The first word is for those without a place, the others are the places.
    const places = Language.getString('rank5').split(',');
    const [rank, name, damage] = this.fields;
    // Place 0, or one beyond the last word, falls back to the first word.
    rank.text = places[record.rank] ?? places[0];
    name.text = record.name;
    damage.text = NumberUtil.toString(record.score);
    // Places 1 to 3 find a medal colour. Place 4 reads MEDALS[3] and place 0 reads MEDALS[-1],
    // both undefined, so the number takes the colour of the name.
    rank.textColor = MEDALS[record.rank - 1] ?? name.textColor;
  }

  override dispose(): void {
    if (this.disposed) return;
    for (const field of this.fields) field.dispose();
    super.dispose();
  }
}
