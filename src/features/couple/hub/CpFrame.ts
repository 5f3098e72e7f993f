/*
 * Adds the way to the children to the couple's tabbed frame, as a button with a red dot of its
 * own. The pages behind the tabs are not named here, since features contribute them under
 * UIConst.CPFRAME.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { Doors } from '#hud/base/doors';
import { TabFrame } from '#widgets/base/TabFrame';

/** All that two have together: their marriage, tokens, deeds and fights, and the way to their children. */
export class CpFrame extends TabFrame {
  declare childBtn: Button;

  override initEvent(): void {
    super.initEvent();
    new Doors(this, {
      childBtn: {
        // Tied to the registration of the child screen, so the button doesn't lead to a screen
        // that nobody has registered.
        show: () => App.uiset.isRegistered(UIConst.CHILD_AGE),
        open: () => SwitchHelps.openChild(),
        dot: 'checkChildRedPoint',
        events: [
          GEvent.CHILD_INFO_UPDATE,
          GEvent.CHILD_MASTER_INFO_UPDATE,
          GEvent.CHILD_SWALLOW_UPDATE,
          GEvent.CHILD_SKILL_UPGRADE,
          GEvent.CHILD_SKIN_UPGRADE,
          GEvent.CHILD_UPGRADE,
          GEvent.CHILD_GROW_UPDATE,
        ],
      },
    });
  }
}
