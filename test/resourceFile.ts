import { createCanvas } from '@napi-rs/canvas';
import { sketch } from '#content/art/canvas';
import type { Drawing } from '#content/art/index';
import type { Files } from '#content/index';
import { type ArtSource, batchOf, drawingOf, type Order } from '#content/store';

const SIGNATURE = [0x89, 0x50, 0x4e, 0x47];
const [WIDTH, HEIGHT, HEAD] = [16, 20, 24];

/** The head of a picture file, which says how large it is. */
function headOf({ width, height }: Size): Buffer {
  const head = Buffer.from([...SIGNATURE, ...new Array(HEAD - SIGNATURE.length).fill(0)]);
  head.writeUInt32BE(width, WIDTH);
  head.writeUInt32BE(height, HEIGHT);
  return head;
}

interface Size {
  width: number;
  height: number;
}
type Write = (size: Size) => Buffer | Promise<Buffer>;

/** All files of a drawing, of each picture only its size. */
const sizesOf = (drawing: Drawing) =>
  new Map(
    Object.entries(drawing).map(([path, value]): [string, Buffer | Size] => {
      if (Buffer.isBuffer(value)) return [path, value];
      if ('getContext' in value) return [path, { width: value.width, height: value.height }];
      return [path, Buffer.from(JSON.stringify(value))];
    }),
  );

/** No picture is painted: each is blank, and as large as the game has it. */
class Sketches implements ArtSource {
  private readonly batches = new Map<string, ReturnType<typeof sizesOf>>();

  constructor(private readonly write: Write) {}

  async stored(): Promise<undefined> {}

  async draw(order: Order): Promise<Buffer | undefined> {
    const name = batchOf(order);
    const files = this.batches.get(name) ?? sizesOf(sketch(() => drawingOf(order)));
    this.batches.set(name, files);
    const file = files.get(order.path);
    return file && !Buffer.isBuffer(file) ? this.write(file) : file;
  }
}

/** The files of the sample world with such pictures. A long play asks for the same ones again and again. */
function sketched(write: Write): Files {
  const known = new Map<string, ReturnType<Files>>();
  let files: Promise<Files> | undefined;
  const begin = async () => {
    const [{ filesOf }, { Resources }, { game }] = await Promise.all([
      import('#content/index'),
      import('#content/resources'),
      import('#content/load'),
    ]);
    return filesOf(new Resources(game, new Sketches(write)));
  };
  return (address) => {
    files ??= begin();
    const file = known.get(address) ?? files.then((get) => get(address));
    known.set(address, file);
    return file;
  };
}

/** Without a browser a game reads only how large a picture is. */
export const resourceFile = sketched(headOf);

/** For browsers that nobody looks at. */
export const blankFile = sketched(({ width, height }) => createCanvas(width, height).encode('png'));
