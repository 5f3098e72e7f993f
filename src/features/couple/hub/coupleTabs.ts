/**
 * The places of the couple's pages. The feature that owns a page adds its view:
 *
 *     tabs: { [UIConst.CPFRAME]: [{ ...coupleTabs.token, id: 'CpTokenView', view: … }] }
 */
export const coupleTabs = {
  marriage: { index: 0, button: 'marriageBtn', label: 'couple_marriage' },
  token: { index: 1, button: 'tokenBtn', label: 'couple_tokens' },
  achievement: { index: 2, button: 'achievenmentBtn', label: 'couple_deeds' },
  copy: { index: 3, button: 'copyBtn', label: 'couple_copy' },
  arena: { index: 6, button: 'cpArenaBtn', label: 'couple_arena' },
} as const;
