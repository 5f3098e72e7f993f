/*
 * Joins the training places to the game: two row classes for the lists, three windows loaded only
 * when first opened, and the rule that decides whether a red point is due.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isopen } from '#core/gates/switches';
import { registerPart } from '#engine';
import { ChildChooseGoodsItem } from './ChildChooseGoodsItem.ts';
import { ChildChooseItem } from './ChildChooseItem.ts';
import { SWITCH } from './rules.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    ChildChooseItem: ChildChooseItem;
    ChildChooseGoodsItem: ChildChooseGoodsItem;
  }
}

// The names must match those in `PartKinds` above, which only tells the compiler about them.
registerPart('ChildChooseItem', ChildChooseItem);
registerPart('ChildChooseGoodsItem', ChildChooseGoodsItem);

/** Puts those first where something can be done. */
function checkTenPrivilegeChildPoint(): boolean {
  // Sorts the shared list itself. Only the first place is asked, so `voSort` must put red ones in
  // front; an empty list gives false.
  const [first] = App.privilege.childAloneList.sort(App.child.voSort);
  return isopen(SWITCH) && !!first?.isRed;
}

export default defineFeature({
  popups: {
    TenPrivilegeTypePopUi: () => import('./TenPrivilegeTypePopUi.ts'),
    ChildChoosePopui: () => import('./ChildChoosePopui.ts'),
    ChildReplacePopui: () => import('./ChildReplacePopui.ts'),
  },
  rules: { checkTenPrivilegeChildPoint },
});
