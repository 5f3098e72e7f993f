/*
 * Gives MountView the shared look page layout, with its war order.
 */
import type { SkinData } from '#engine/skin/parts';
import { LookPageLook } from '#widgets/growth/looks/index';

const WAR_ORDER = 15;

export const skins: Record<string, SkinData> = {
  MountView: <LookPageLook warOrder={WAR_ORDER} />,
};
