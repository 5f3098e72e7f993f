import { App } from '#core/App';
import type { RedPointRules } from '#redpoint/RedPointRules';

export const boxRules: Partial<RedPointRules> = {
  /** Enough pieces are there to make what they belong to. */
  checkOneFragmentCanCompose: ({ tid }) => {
    const recipe = App.compose.getTemplatesByMatId(tid);
    return !!recipe && App.compose.getCountByTemp(recipe) > 0;
  },
};
