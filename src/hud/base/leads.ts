import { Language } from '#core/text/Language';

/** Who leads a race stands under its button. */
export const leads = (name: string | undefined): string => name || Language.getString('rank10');
