import { Language } from '#core/text/Language';

const MYRIAD = 10_000;

/** How old a crystal is, in words. */
export const yearsText = (year: number): string =>
  year >= MYRIAD ? Language.getString('soul39', year) : Language.getString('soul38', year);
