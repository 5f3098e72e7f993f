import { usable } from '#core/globals';
import { IconManager } from '#widgets/base/IconManager';
import type { FunnyVo } from './FunnyVo.ts';

/** The picture of an activity: its own, or that of all of its type. */
export function bannerOf({ backbanner, type }: FunnyVo): string {
  return IconManager.getFunnyContentByType(usable(backbanner) ? backbanner : type);
}
