import { App } from '#core/App';

/** So many others help a form. */
export const HELPERS = 6;
/** In a place that is free. */
export const NOBODY = -1;

/** Who stands in the places of a form's helpers. */
export function helpSlots(form: number): number[] {
  const helpers = App.flash.getHelpList(form);
  return Array.from({ length: HELPERS }, (_, place) => helpers[place] ?? NOBODY);
}
