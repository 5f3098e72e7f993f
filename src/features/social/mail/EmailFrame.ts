import { MailKind } from '#core/tables/MailKind';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab, TabView } from '#widgets/base/tabs';

const KINDS = [MailKind.SYSTEM, MailKind.MASTER];

/** The player's mail: letters of the house, and those of game masters. */
export class EmailFrame extends TabFrame {
  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    view.preData?.(KINDS[tab.index]);
    return view;
  }
}
