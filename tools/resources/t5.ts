/*
 * Paints landscapes by name, logs the milliseconds each takes, and joins them in rows of three.
 */
import { writeFileSync } from 'node:fs';
import { paintLandscape } from '#content/art/landscape';
import { picture } from '#content/art/canvas';
export async function main(...names: string[]) {
  const all = names.length ? names : ['9','10','11','12','13','14','15','16','17'];
  const out = picture(700*3, 700*Math.ceil(all.length/3), () => {});
  let i=0;
  // Cells are 700 wide with 10 left as a gap: the fifth lands at 700, 700. Named landscapes also
  // get their own JPEG.
  for (const n of all) { const t=performance.now(); const c=paintLandscape(n); console.log(n, Math.round(performance.now()-t)); out.getContext('2d').drawImage(c, (i%3)*700, Math.floor(i/3)*700, 690, 690); i++; if (names.length) writeFileSync(`.cache/land_${n}.jpg`, await c.encode('jpeg', 88)); }
  writeFileSync('.cache/lands.png', await out.encode('png'));
}
