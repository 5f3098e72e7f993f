import { Strip } from './Strip.ts';

export interface Place {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Places of one height, side by side. */
interface Row {
  readonly y: number;
  readonly height: number;
  readonly room: Strip;
}

/** Hands out places of a texture that many share. They lie in rows of equal height. */
export class Shelves {
  private readonly rows: Row[] = [];
  private readonly room: Strip;

  constructor(
    private readonly width: number,
    height: number,
  ) {
    this.room = new Strip(height);
  }

  /** Nothing, when there is no room left. */
  take(width: number, height: number): Place | null {
    for (const row of this.rows) {
      const x = row.height === height ? row.room.take(width) : -1;
      if (x >= 0) return { x, y: row.y, width, height };
    }
    const y = width > this.width ? -1 : this.room.take(height);
    if (y < 0) return null;
    const row = { y, height, room: new Strip(this.width) };
    this.rows.push(row);
    return { x: row.room.take(width), y, width, height };
  }

  give({ x, y, width, height }: Place): void {
    const index = this.rows.findIndex((row) => row.y === y);
    const { room } = this.rows[index];
    room.give(x, width);
    if (!room.unused) return;
    this.rows.splice(index, 1);
    this.room.give(y, height);
  }
}
