/*
 * Wires the side buttons of a page: one opens what the chosen look gives, one the rules, and one
 * per medicine its own popup. The constructor sets icons and taps once, and update() repaints
 * labels, visibility and dots from the page's current choice. On its events it asks the page to
 * redraw instead of repainting only itself.
 */
import { App } from '#core/App';
import type { Growth } from '#core/growth/Growth';
import { canRaise, costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { TextKeys } from '#core/text/textKeys';
import { type Button, Events, type Image } from '#engine';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import type { GreatPage } from '#widgets/growth/looks/GreatPage';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import type { GreatState } from './greatState.ts';
import { MedicineView } from './MedicineView.ts';
import { NineImmortalsPopUi } from './NineImmortalsPopUi.ts';

/** A button of the kind "entry". */
export type EntryButton = Button & { artImg: Image };

type View = GreatPage & { seeBtn: EntryButton; helpBtn: EntryButton };

const OWNER = UIConst.NINE_IMMORTAL;

/**
 * What pages of great looks have whose owners are worshipped: medicines for the chosen one, each with its button, all
 * that it gives, and the rules. The page calls `update` whenever it draws itself.
 */
export class Fodder {
  constructor(
    private readonly view: View,
    private readonly medicines: readonly (readonly [
      button: EntryButton,
      medicine: Growth<GreatState>,
      name?: keyof TextKeys,
    ])[],
    rules: keyof TextKeys,
  ) {
    const { seeBtn, helpBtn } = view;
    seeBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
    // currTemp is read on the tap, so the popup follows the choice of that moment; without one
    // nothing opens.
    seeBtn.addEventListener(Events.TOUCH_TAP, () => {
      if (view.currTemp) App.ui.popup(OWNER, NineImmortalsPopUi, null, view.currTemp);
    });
    helpBtn.artImg.source = 'icons/sign/open-book.png';
    helpBtn.addEventListener(Events.TOUCH_TAP, () => {
      const [title, text] = [Language.getString('looks_rules'), Language.getString(rules)];
      App.ui.popup(OWNER, CelebrityPopup, title, text);
    });
    for (const [button, medicine] of medicines) {
      // The icon is that of the first goods in the cost of part 0 at grade 0, so a medicine must
      // have a cost there: an empty list would throw on destructuring.
      const [{ tid }] = costOf(medicine as Growth, 0, 0);
      button.artImg.source = IconManager.getGoodsBigIconURL(tid);
      button.addEventListener(Events.TOUCH_TAP, () =>
        App.ui.popup(OWNER, MedicineView, null, medicine, view.subType),
      );
    }
    const { GOODS_UPDATE, NINE_WORSHIP_INFO, TENMOUNT_WORSHIP_INFO, TENMOUNT_DAN_INFO } = GEvent;
    view.listen([GOODS_UPDATE, NINE_WORSHIP_INFO, TENMOUNT_WORSHIP_INFO, TENMOUNT_DAN_INFO], () =>
      view.updateView(),
    );
    // Paints the buttons without waiting for the page's first call, so the view's parts have to
    // exist when this is constructed.
    this.update();
  }

  /** Only what the player has eats. */
  update(): void {
    const { view, medicines } = this;
    showPart(view.seeBtn, !!view.currTemp);
    for (const [button, medicine, name = 'looks_medicines'] of medicines) {
      button.label = Language.getString(name, medicine.grade(medicine.state(), view.subType));
      // At grade 0 the button is hidden, though its label and dot are set all the same.
      showPart(button, view.currGrade > 0);
      showDot(button, canRaise(medicine, view.subType));
    }
  }
}
