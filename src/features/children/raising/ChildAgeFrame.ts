import { App } from '#core/App';
import type { Image } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import { isTabOpen, type Tab, tabsOf } from '#widgets/base/tabs';
import { childTabs } from './childTabs.ts';

/** Where the children are to be found, page by page. */
const LANDS: Record<string, string> = {
  [childTabs.birth.id]: 'lotus-dusk-bridge-willow-cradle',
  [childTabs.look.id]: 'peach-pavilion-swing',
  [childTabs.age.id]: 'bamboo-dawn-stones-ruler',
  [childTabs.growth.id]: 'heaven-aurora-pagoda-kites',
  [childTabs.skills.id]: 'moon-lantern-pavilion-reading',
};

/** The nursery: where children come from, and all that they learn. */
export class ChildAgeFrame extends TabFrame {
  declare landImg: Image;

  /** Opens where something can be done for the children that there are. Whoever has none begins at the lotus. */
  override initData(): void {
    const { birth, age } = childTabs;
    const hasChildren = App.child.childInfo.childList.length > 0;
    const due = tabsOf(this.id).find(
      (tab) => tab.id !== birth.id && tab.dot?.rule() && isTabOpen(this.id, tab),
    );
    this.showTab(due?.index ?? (hasChildren ? age : birth).index);
  }

  protected override tabShown({ id }: Tab): void {
    this.landImg.source = `scene/${LANDS[id]}.jpg`;
  }
}
