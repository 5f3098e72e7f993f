import { GObj } from '#core/GObj';
import { Color } from '#core/tables/Color';
import { Container, TextField } from '#engine';
import type { AvatarRecord } from '../AvatarView.ts';

const OUTLINE = 0x022a2d;
const ABOVE = -18;

/** A line of text over somebody's head. */
export function labelLine(size: number, colour: number): TextField {
  const line = new TextField();
  line.touchEnabled = line.bold = false;
  line.fontFamily = 'SimHei';
  line.size = size;
  line.textColor = colour;
  line.stroke = 1;
  line.strokeColor = OUTLINE;
  return line;
}

/** Centres a line on its avatar. */
export function centre(line: TextField): void {
  line.x = Math.floor(-line.textWidth / 2);
}

/** The label over somebody on the map; its origin is the top of the head. */
export class AvatarName<Record extends AvatarRecord = AvatarRecord> extends Container {
  protected record: Record | null = null;
  protected readonly nameText = this.addChild(labelLine(18, Color.B));

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.nameText.y = ABOVE;
  }

  /** Follows the record. */
  updateData(record: Record): void {
    this.record = record;
    const name = record.name ?? '';
    if (name === this.nameText.text) return;
    this.nameText.text = name;
    centre(this.nameText);
  }

  override dispose(): void {
    if (this.disposed) return;
    const parts = [...this.children];
    super.dispose();
    for (const part of parts) GObj.disposeObject(part);
  }
}
