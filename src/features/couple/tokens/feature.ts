/*
 * Registers the tokens with the game: their growths, the tab in the couple frame, the popups and
 * the red dot rules. The keys do the binding: CpTokenView opens the popups by these names, and the
 * views call the rules by theirs on RedPointUtils.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { coupleTabs } from '../hub/coupleTabs.ts';
import { tokenLevel, tokenStars } from './growth.ts';
import { checkAllCpTokenLvUpRedPoint, checkAllCpTokenRedPoint, checkOneCpTokenRedPoint } from './rules.ts';

/**
 * Types only; the functions are supplied under the same names in rules below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAllCpTokenLvUpRedPoint(): boolean;
    checkAllCpTokenRedPoint(): boolean;
    checkOneCpTokenRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  growth: { tokenStars, tokenLevel },
  tabs: {
    [UIConst.CPFRAME]: [
      {
        ...coupleTabs.token,
        id: 'CpTokenView',
        // Loaded on request, while the dot's rule is imported at once, since the dot is needed
        // before the tab is opened.
        view: () => import('./CpTokenView.ts'),
        dot: {
          rule: checkAllCpTokenRedPoint,
          events: [GEvent.CP_PARTNER_UPINFO, GEvent.CP_CPINFO, GEvent.GOODS_UPDATE, GEvent.VIP_INFO_UPDATE],
        },
      },
    ],
  },
  popups: {
    CpTokenUpStarView: () => import('./CpTokenUpStarView.ts'),
    CpTokenAttrView: () => import('./CpTokenAttrView.ts'),
    CpTokenSkillView: () => import('./CpTokenSkillView.ts'),
  },
  rules: { checkOneCpTokenRedPoint, checkAllCpTokenLvUpRedPoint, checkAllCpTokenRedPoint },
});
