/*
 * Draws one row of a family ranking, for the week's and the total one alike. The row takes its
 * place from its index, and the type in its data decides on the wording of the score and on the
 * box. Taps on the head and the box look up the data or the index only when they come, because a
 * list may use a row again for another family.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { showPart } from '#widgets/dialogs/showPart';
import { showPlace } from '#widgets/goals/showPlace';
import type { FamilyRankPlace } from './FamilyRankPage.ts';

/** Prizes by place, which come by mail. */
const PRIZES = 153;
const NOBODY = '--';

export class FamilyRankItem extends BaseItemRenderer<FamilyRankPlace> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare headCell: HeadCell;
  declare familyLab: Label;
  declare bossLab: Label;
  declare scoreLab: Label;
  declare boxBtn: Button;

  override initEvent(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.bossLab);
    this.headCell.addEventListener(Events.TOUCH_TAP, this.__headHandler, this);
    // The index counts from 0 and is read at the tap, so the third row, index 2, opens the prizes
    // of place 3.
    this.boxBtn.addEventListener(
      Events.TOUCH_TAP,
      () => GObj.create(BoxFrame).show(PRIZES, 0, 1, this.itemIndex + 1),
      this,
    );
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.bossLab);
  }

  protected override draw({
    type,
    familyName,
    bossName,
    bossSex: sex,
    bossHead: head,
    bossHF: hfrm,
    score = 0,
    blueInfo,
  }: FamilyRankPlace): void {
    const place = this.itemIndex + 1;
    showPlace(this, place);
    // If head or sex is missing or 0, the cell gets undefined and not half a player.
    this.headCell.showPlayer(head && sex ? { sex, head, hfrm } : undefined);
    this.familyLab.text = Language.getString('famrank5', familyName ?? NOBODY);
    this.bossLab.text = Language.getString('famrank6', bossName ?? NOBODY);
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.bossLab, blueInfo);
    const isTotal = type === RankType.family_total_rank;
    this.scoreLab.text = Language.getString(isTotal ? 'famrank8' : 'famrank7', NumberUtil.goodsCount(score));
    showPart(this.boxBtn, !isTotal);
    // Families are matched by name. The first test keeps a nameless row from passing as the
    // player's own while he has no family name either.
    this.skinState = familyName && familyName === App.family.info.name ? 'own' : '';
  }

  private __headHandler(): void {
    const { bossUserId: uid, bossName: name, bossSex: sex } = this.data;
    App.rank.showPlayerDetailsInfo({ uid, name, sex });
  }
}
