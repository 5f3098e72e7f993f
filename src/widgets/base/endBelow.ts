import type { DisplayObject, Group } from '#engine';

/** A frame with its skin: all of it that is to be seen lies in `sheet`. */
interface Sheeted extends Pick<DisplayObject, 'height'> {
  sheet: Group | undefined;
}

/** Has a frame end below what it shows, or fill its height again. What stands above stays where it is. */
export function endBelow({ sheet, height }: Sheeted, isShort: boolean): void {
  if (!sheet) return;
  sheet.bottom = isShort ? undefined : 0;
  sheet.maxHeight = isShort ? height : undefined;
}
