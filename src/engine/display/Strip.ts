interface Gap {
  start: number;
  end: number;
}

/** Room along a line that is handed out piece by piece, and taken back in any order. */
export class Strip {
  /** In their order; no two touch. */
  private readonly gaps: Gap[];

  constructor(private readonly length: number) {
    this.gaps = [{ start: 0, end: length }];
  }

  get unused(): boolean {
    return this.gaps.length === 1 && this.gaps[0].end - this.gaps[0].start === this.length;
  }

  /** Where the piece begins, or −1 where no gap is long enough. */
  take(length: number): number {
    const index = this.gaps.findIndex(({ start, end }) => end - start >= length);
    if (index < 0) return -1;
    const gap = this.gaps[index];
    const { start } = gap;
    gap.start += length;
    if (gap.start === gap.end) this.gaps.splice(index, 1);
    return start;
  }

  give(start: number, length: number): void {
    const end = start + length;
    const next = this.gaps.findIndex((gap) => gap.start >= end);
    const index = next < 0 ? this.gaps.length : next;
    const before = this.gaps[index - 1];
    const after = this.gaps[index];
    if (before?.end === start && after?.start === end) {
      before.end = after.end;
      this.gaps.splice(index, 1);
    } else if (before?.end === start) before.end = end;
    else if (after?.start === end) after.start = start;
    else this.gaps.splice(index, 0, { start, end });
  }
}
