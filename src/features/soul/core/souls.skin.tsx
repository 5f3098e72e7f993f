/*
 * Declares the look of the soul frame: its realm scene, five hours the scene can have, title,
 * height and a row of tabs.
 */
import type { SkinData } from '#engine/skin/parts';
import { LAND_HEIGHT } from '#widgets/growth/looks/index';
import { Frame } from '#widgets/look/index';

export const skins: Record<string, SkinData> = {
  SoulFrame: (
    <Frame
      family="realm"
      scene={{
        view: 'moon-crystal-souls',
        hours: ['aurora', 'dusk', 'mist', 'frost', 'rain'],
        height: LAND_HEIGHT,
      }}
      titleKey="souls_title"
      height={776}
      tabs="row"
    />
  ),
};
