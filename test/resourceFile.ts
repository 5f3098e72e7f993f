import type { Canvas } from '@napi-rs/canvas';
import { sketch } from '#content/art/canvas';
import type { Art } from '#content/art/index';
import type { Files, ResourceFile } from '#content/index';
import { type ArtSource, batchOf, drawingOf, type Order } from '#content/store';

const SIGNATURE = [0x89, 0x50, 0x4e, 0x47];
const [WIDTH, HEIGHT, HEAD] = [16, 20, 24];

/** The head of a picture file, which says how large it is. */
function headOf({ width, height }: Canvas): Buffer {
  const head = Buffer.from([...SIGNATURE, ...new Array(HEAD - SIGNATURE.length).fill(0)]);
  head.writeUInt32BE(width, WIDTH);
  head.writeUInt32BE(height, HEIGHT);
  return head;
}

function fileOf(value: Art): Buffer {
  if (Buffer.isBuffer(value)) return value;
  return 'getContext' in value ? headOf(value) : Buffer.from(JSON.stringify(value));
}

/** Here nobody sees pictures: a game reads how large they are, so none is painted. */
class Sketches implements ArtSource {
  private readonly batches = new Map<string, Map<string, Buffer>>();

  async stored(): Promise<undefined> {}

  async draw(order: Order): Promise<Buffer | undefined> {
    const name = batchOf(order);
    const files =
      this.batches.get(name) ??
      new Map(
        Object.entries(sketch(() => drawingOf(order))).map(([path, value]) => [path, fileOf(value)] as const),
      );
    this.batches.set(name, files);
    return files.get(order.path);
  }
}

let files: Promise<Files> | undefined;

async function sketchedFiles(): Promise<Files> {
  const [{ filesOf }, { Resources }, { game }] = await Promise.all([
    import('#content/index'),
    import('#content/resources'),
    import('#content/load'),
  ]);
  return filesOf(new Resources(game, new Sketches()));
}

const known = new Map<string, Promise<ResourceFile | null>>();

/** The files of the sample world. A long play asks for the same ones again and again. */
export function resourceFile(address: string): Promise<ResourceFile | null> {
  files ??= sketchedFiles();
  const file = known.get(address) ?? files.then((get) => get(address));
  known.set(address, file);
  return file;
}
