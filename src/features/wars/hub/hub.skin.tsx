/*
 * Draws the contests' frame with its title and room for tabs.
 */
import type { SkinData } from '#engine/skin/parts';
import { Frame } from '#widgets/look/index';

export const skins: Record<string, SkinData> = {
  SportsFrame: <Frame family="battle" titleKey="sports_title" height={806} tabs />,
};
