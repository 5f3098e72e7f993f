import { StaticData } from '#core/tables/StaticData';

/** The body of the dark form, as its art is named. */
export const formOf = (sex: number): string => (sex === StaticData.SEX_GIRL ? 'shade_lady' : 'shade');
