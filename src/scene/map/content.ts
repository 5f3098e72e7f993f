import { CLOUD_SEA, LAND } from '#content/art/route';
import { defineContent, type MapData } from '#content/define';
import { chapterMap } from '#content/maps';
import { BgMode } from '../MapData.ts';

const SKY_ROAD = 9910;
/** A kind of map without rules of its own. */
const PLAIN = 901;

/** A road above the clouds, which pass far below: the landscape has no end, and a dragon lives where the road turns. */
function skyRoad(): MapData {
  const map = chapterMap(SKY_ROAD, {
    type: PLAIN,
    landscape: CLOUD_SEA,
    groups: 6,
    size: 4,
    model: ['crane_7', 'phoenix_3'],
    boss: { model: 'bones_dragon_7', name: 'Dragon of the Ninth Cloud' },
    loop: true,
    exit: true,
  });
  const houses = ['pagoda_sky_1.png', 'pavilion_sky_2.png', 'gate_sky_3.png'];
  return {
    ...map,
    nameicon: 'Ninth_Cloud',
    mode: BgMode.noborder,
    layers: [{ resId: CLOUD_SEA, w: LAND, h: LAND, scale: 0.6 }],
    buildings: map.role.nodes.map(({ paths }, i) => {
      const { x, y } = paths[0];
      return { key: houses[i % houses.length], x: x + (i % 2 ? 210 : -210), y: y - 70 };
    }),
  };
}

export default defineContent({
  // The bars at the bottom are higher than those at the top.
  constants: { GConfig: { CAMERA_OFF_Y: -64 } },
  maps: { [SKY_ROAD]: skyRoad() },
});
