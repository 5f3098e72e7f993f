import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { MailKind } from '#core/tables/MailKind';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab, TabView } from '#widgets/base/tabs';

const KINDS = [MailKind.SYSTEM, MailKind.MASTER];

/** With room for so much mail it is as high as it gets. With less it ends after it, but for the word that there is none. */
const HEIGHT = 744;
const MAIL = 111;
const MOST = 4;
const LEAST = 2;

/** The player's mail: letters of the house, and those of game masters. */
export class EmailFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    this.listen([GEvent.EMAIL_LIST_UPDATE, GEvent.DELETE_EMAIL], this.fit);
    this.fit();
  }

  private fit(): void {
    const longest = Math.max(...KINDS.map((kind) => App.email.emailArray(kind).length));
    this.height = HEIGHT - MAIL * (MOST - Math.min(Math.max(longest, LEAST), MOST));
  }

  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    view.preData?.(KINDS[tab.index]);
    return view;
  }
}
