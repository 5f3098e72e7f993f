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

/** Hands out places of a texture that many share. They lie in rows of equal height, as long as there is room for rows. */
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
    return (
      this.takeFrom(
        this.rows.filter((row) => row.height === height),
        width,
        height,
      ) ??
      this.takeFrom(this.newRow(width, height), width, height) ??
      this.takeFrom(this.rows.filter((row) => row.height > height).sort(lowestFirst), width, height)
    );
  }

  private takeFrom(rows: Row[], width: number, height: number): Place | null {
    for (const { y, room } of rows) {
      const x = room.take(width);
      if (x >= 0) return { x, y, width, height };
    }
    return null;
  }

  private newRow(width: number, height: number): Row[] {
    const y = width > this.width ? -1 : this.room.take(height);
    if (y < 0) return [];
    const row = { y, height, room: new Strip(this.width) };
    this.rows.push(row);
    return [row];
  }

  give({ x, y, width }: Place): void {
    const index = this.rows.findIndex((row) => row.y === y);
    const { room, height } = this.rows[index];
    room.give(x, width);
    if (!room.unused) return;
    this.rows.splice(index, 1);
    this.room.give(y, height);
  }
}

const lowestFirst = (a: Row, b: Row) => a.height - b.height;
