/*
 * Shows what the floor's boss brings to its owner, with the owner's name below, which can change
 * while the popup is open.
 */
import { BaseFunnyPreBox } from '#activities/BaseFunnyPreBox';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';

const OWNER_PREVIEW = 619;

/** What the owner of the floor's boss wins, and who that is now. */
export class DarkWorldOwnerPopUI extends BaseFunnyPreBox {
  protected override draw(owner = ''): void {
    this.bottomDescLab.text = owner;
  }

  override initView(): void {
    super.initView();
    this.titleLab.text = Language.getString('hj_54');
  }

  override initEvent(): void {
    super.initEvent();
    // An empty name is ignored, so the last one stays.
    this.listen(GEvent.DARK_OWNER_FAMILY, (owner?: string) => {
      if (owner) this.bottomDescLab.text = owner;
    });
  }

  override show(): void {
    const { curSelectedIndex, isReborn } = App.darkWorldManager;
    const key = `${OWNER_PREVIEW}_${curSelectedIndex + 1}`;
    // On the first floor the plain key is 619_1. A reborn player gets 619_1_2 if that preview
    // holds anything, and the plain one otherwise.
    const more = isReborn ? TemplateManager.getPreviewGInfoByKey(`${key}_2`) : [];
    super.show(more.length ? more : TemplateManager.getPreviewGInfoByKey(key));
  }
}
