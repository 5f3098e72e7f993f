/*
 * Draws one family's row in the ranking, with its place, its leader, its score and a prize box.
 * The place comes from the position of the row in the list, not from the record, so the list has
 * to be handed over in ranking order. A tap on the head shows the leader, and a tap on the box
 * shows the prize of that place.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { type Button, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { showPart } from '#widgets/dialogs/showPart';
import { showPlace } from '#widgets/goals/showPlace';

/** A family in the ranking of the fights; head and id are its leader's. */
export interface ShipPlace extends RankVO {
  boss?: string;
  /** 2 once the prize is taken. */
  p1?: number;
}

const PRIZES = 570;
/**
 * Places from here on share one prize entry.
 */
const LAST_PRIZE = 11;
const TAKEN = 2;

export class BattleshipRankItem extends BaseItemRenderer<ShipPlace> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare bossLab: Label;
  declare scoreLab: Label;
  declare boxBtn: Button;

  override initEvent(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
    // Reads this.data at the moment of the tap, so a row that has been given another family shows
    // the right leader. The leader's name replaces the family's where there is one.
    this.headCell.addEventListener(Events.TOUCH_TAP, () =>
      App.rank.showPlayerDetailsInfo({ ...this.data, name: this.data.boss || this.data.name }),
    );
    this.boxBtn.addEventListener(Events.TOUCH_TAP, this.__boxHandler, this);
  }

  /**
   * The counterpart of initBlueGroup in initEvent.
   */
  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
  }

  protected override draw({ name, boss, score = 0, sex, head, hfrm, p1, blueInfo }: ShipPlace): void {
    const rank = this.itemIndex + 1;
    showPlace(this, rank);
    // A head that is 0, missing or not a number gives undefined instead of a player.
    this.headCell.showPlayer(Number(head) > 0 ? { sex, head, hfrm } : undefined);
    this.nameLab.text = name || Language.getString('rank10');
    this.bossLab.text = boss ? Language.getString('famSel2', boss) : '--';
    this.scoreLab.text = Language.getString('421', score);
    showPart(this.boxBtn, p1 !== TAKEN);
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameLab, blueInfo);
    // The first test keeps a nameless place from counting as the own family when that has no name
    // either.
    this.skinState = name && name === App.family.info.name ? 'own' : '';
  }

  private __boxHandler(): void {
    const rank = this.itemIndex + 1;
    // Place 7 asks for entry 7, while place 15 asks for entry 11; the true place is passed beside
    // it.
    GObj.create(BoxFrame).show(PRIZES, 1, rank, Math.min(rank, LAST_PRIZE), this.data);
  }
}
