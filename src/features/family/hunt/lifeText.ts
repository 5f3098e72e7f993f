import { Language } from '#core/text/Language';

/** Life in words, with two digits after the point. */
export const lifeText = (life: number): string =>
  life ? Language.getString('public096', life.toFixed(2)) : Language.getString('moncamp19');
