/*
 * Describes the outer frames of two windows as data: each skin name maps to one `Frame` with its
 * scenery, title key, height and tabs. Only `FlashFrame` asks for its tabs as a row.
 */
import type { SkinData } from '#engine/skin/parts';
import { LAND_HEIGHT } from '#widgets/growth/looks/index';
import { Frame } from '#widgets/look/index';
import { FORM_LAND } from './land.ts';

export const skins: Record<string, SkinData> = {
  GodWillFrame: (
    <Frame
      family="companions"
      scene={{ view: 'temple-pine', hours: ['dawn', 'mist', 'dusk', 'aurora'], height: LAND_HEIGHT }}
      titleKey="gods_title"
      height={776}
      tabs
    />
  ),
  FlashFrame: (
    <Frame
      family="realm"
      scene={{ view: 'pagoda-rocks', hours: ['frost', 'aurora', 'dusk', 'mist', 'dawn'], height: FORM_LAND }}
      titleKey="forms_title"
      height={806}
      tabs="row"
    />
  ),
};
