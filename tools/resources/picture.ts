/*
 * Makes each picture asked for, finds its place in rows from left to right, and only then draws
 * them all onto one sheet. Placing comes first because the height of the sheet follows from the
 * last row.
 */
import { writeFile } from 'node:fs/promises';
import { loadImage } from '@napi-rs/canvas';
import { picture } from '#content/art/canvas';
import { resourceFile } from '#content/index';

const WIDTH = 1500;
/**
 * Also the room above each row for its captions, which stand 3 pixels over the pictures.
 */
const GAP = 14;

/**
 * Puts drawn art side by side into one PNG, to look at it:
 * `node tools/run.mjs tools/resources/picture.ts .cache/look.png icons/sword_1.png avatar/body/wolf/run.png`
 */
export async function main(target: string, ...addresses: string[]): Promise<void> {
  const places: { address: string; image: Awaited<ReturnType<typeof loadImage>>; x: number; y: number }[] =
    [];
  let [x, y, rowHeight] = [0, GAP, 0];
  for (const address of addresses) {
    const file = await resourceFile(address);
    // Text resources have a string as body; they are reported and skipped, and the rest still gets
    // drawn.
    if (!file || typeof file.body === 'string') {
      console.error(`${address} is no picture`);
      continue;
    }
    const image = await loadImage(Buffer.from(file.body));
    // At x 1400 a picture 200 wide would end at 1600, past 1500, so it opens a new row below the
    // tallest of this one.
    if (x + image.width > WIDTH) [x, y, rowHeight] = [0, y + rowHeight + GAP, 0];
    places.push({ address, image, x, y });
    x += image.width + GAP;
    rowHeight = Math.max(rowHeight, image.height);
  }
  const sheet = picture(WIDTH, y + rowHeight + GAP, (pen) => {
    pen.fillStyle = '#4a6a78';
    pen.fillRect(0, 0, WIDTH, y + rowHeight + GAP);
    pen.font = '10px sans-serif';
    for (const place of places) {
      pen.drawImage(place.image, place.x, place.y);
      pen.fillStyle = '#ffffff';
      pen.fillText(place.address.slice(-24), place.x, place.y - 3);
    }
  });
  await writeFile(target, await sheet.encode('png'));
}
