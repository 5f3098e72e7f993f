/*
 * Requests a few sample pictures with their JSON, logs size, time and the beginning of the JSON,
 * and keeps each picture in .cache.
 */
import { writeFileSync } from 'node:fs';
import { resourceFile } from '#content/index';
export async function main() {
  for (const p of ['avatar/body/12/run','avatar/weapon/3/attack','avatar/mount/1/run','avatar/body/boss_3/stand','figure/body/71/stand','avatar/body/bear/run','avatar/body/tiger/attack']) {
    const t=performance.now();
    // The time is taken before the JSON is requested, so it covers the picture alone.
    const f = await resourceFile('resource_en_us//'+p+'.png'); const u=performance.now();
    const j = await resourceFile('resource_en_us//'+p+'.json');
    console.log(p, f?.body.length, Math.round(u-t)+'ms', String(j?.body).slice(0,150));
    writeFileSync('.cache/s_'+p.replaceAll('/','_')+'.png', f!.body);
  }
}
