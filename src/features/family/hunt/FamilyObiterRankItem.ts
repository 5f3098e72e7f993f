/*
 * Draws one place of the hunt's ranking, taken or vacant, and answers taps on the leader's head
 * and on the box. The place is counted from itemIndex and not read from the data, so a vacant row,
 * whose data is an empty object, still has its number and its box.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import { type Button, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { showPart } from '#widgets/dialogs/showPart';
import { showPlace } from '#widgets/goals/showPlace';
import type { HuntPlace } from './FamilyObiterManager.ts';
import { HUNT_BOX } from './scene.ts';

export class FamilyObiterRankItem extends BaseItemRenderer<Partial<HuntPlace>> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare headCell: HeadCell;
  declare familyLab: Label;
  declare bossLab: Label;
  declare scoreLab: Label;
  declare boxBtn: Button;

  override initEvent(): void {
    this.headCell.addEventListener(Events.TOUCH_TAP, this.showLeader, this);
    // The index is read at the tap and not when the listener is added, so the box fits the place
    // the row shows by then.
    this.boxBtn.addEventListener(Events.TOUCH_TAP, () =>
      GObj.create(BoxFrame).show(HUNT_BOX, 0, 1, this.itemIndex + 1),
    );
  }

  protected override draw(data: Partial<HuntPlace>): void {
    const { familyName, familyBossName, familyBossSex: sex, familyBossHead: head, score } = data;
    const place = this.itemIndex + 1;
    showPlace(this, place);
    // A head needs both sex and head to be set and not 0; otherwise showPlayer gets undefined, as
    // it does for a vacant row.
    this.headCell.showPlayer(sex && head ? { sex, head, hfrm: data.familyBossHrmf } : undefined);
    this.scoreLab.text = score ? Language.getString('fm_21', score) : '';
    this.familyLab.text = familyName
      ? Language.getString('famrank5', familyName)
      : Language.getString('rank10');
    this.bossLab.text = familyBossName ? Language.getString('famrank6', familyBossName) : '';
    // The box appears just for places that have a preview of their own: the third row looks for
    // the key HUNT_BOX followed by _3.
    showPart(this.boxBtn, !!TemplateManager.getPreviewByKey(`${HUNT_BOX}_${place}`));
    // The first test keeps a vacant row from being marked as the reader's own when App.family.info
    // has no name either.
    this.skinState = familyName && familyName === App.family.info.name ? 'own' : '';
  }

  private showLeader(): void {
    const { key, familyBossName: name = '', familyBossSex: sex = 1 } = this.data;
    // A vacant row has no key, so a tap on it does nothing. The key is text and the uid a number:
    // '7' becomes 7.
    if (key) App.rank.showPlayerDetailsInfo({ uid: Number.parseInt(key, 10), name, sex });
  }
}
