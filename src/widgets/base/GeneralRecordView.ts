import { Color } from '#core/tables/Color';
import { Container, parseMarkup, TextField } from '#engine';

/** A line with markup, or a chat line: what its player wrote stays plain until it was worked out. */
export type RecordLine = string | { text: string; textFormat?: string };

const ALIGNMENTS = { 1: 'left', 2: 'center', 3: 'right' } as const;
type Alignment = keyof typeof ALIGNMENTS;

const SIZE = 18;

/** Lines of records, one under the other. */
export class GeneralRecordView extends Container {
  /** The height of all lines. */
  totalHeight = 0;
  /** There is room for one line at a time: a long one is written smaller. */
  isLow = false;

  constructor(private readonly lineWidth: number) {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  setRecordData(
    lines: readonly RecordLine[],
    gap = 8,
    lineSpacing = 1,
    textAlign: Alignment = 1,
    color: number = Color.A,
  ): void {
    this.clear();
    for (const line of lines) {
      const field = this.addChild(new TextField());
      const y = this.totalHeight && this.totalHeight + gap;
      Object.assign(field, { y, size: SIZE, textColor: color, lineSpacing, width: this.lineWidth });
      field.textAlign = ALIGNMENTS[textAlign];
      if (this.isLow) Object.assign(field, { maxLines: 1, shrinks: true });
      const markup = typeof line === 'string' ? line : line.textFormat;
      field.textFlow = markup || typeof line === 'string' ? parseMarkup(markup ?? '') : [{ text: line.text }];
      this.totalHeight = y + field.textHeight;
    }
  }

  setStringRecordData(lines: readonly string[]): void {
    this.setRecordData(lines);
  }

  clear(): void {
    for (const line of this.children.slice()) line.dispose();
    this.totalHeight = 0;
  }

  override dispose(): void {
    if (this.disposed) return;
    this.clear();
    super.dispose();
  }
}
