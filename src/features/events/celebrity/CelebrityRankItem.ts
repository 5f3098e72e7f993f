/*
 * Draws one row of the ranking, with or without a player in it. Rows may be given new data, so
 * `draw` sets or clears each part for both cases. A tap on the head is kept from the row only if
 * there is a player to show.
 */
import { App } from '#core/App';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { Language } from '#core/text/Language';
import { type Button, type EngineEvent, Events, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import type { NumberView } from '#widgets/effects/NumberView';
import { SMALLEST_NAME } from '#widgets/look/index';
import type { FamePlace } from './ranking.ts';

const GAP = -4;
const NAME = 96;

/** A place behind the first three. A tap on the head shows the player's card. */
export class CelebrityRankItem extends BaseItemRenderer<FamePlace | undefined> {
  declare rankView: NumberView;
  declare headCell: HeadCell;
  declare headBtn: Button;
  declare nameLab: Label;

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
  }

  override initEvent(): void {
    this.headBtn.addEventListener(Events.TOUCH_TAP, (tap: EngineEvent) => {
      // In an empty place the tap isn't stopped, so it counts as a tap on the row.
      if (!this.data?.player) return;
      // The rest of the row leads to what its place brings.
      tap.stop();
      App.rank.showPlayerDetailsInfo(this.data.player);
    });
  }

  /**
   * The counterpart of `initView`: what was set up for the name label there is given back here.
   */
  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
  }

  protected override draw({ place, player }: FamePlace): void {
    // Compared as text, so that a uid given as a number still matches the same one given as a
    // string.
    this.skinState = String(player?.uid) === String(App.playerVo.uid) ? 'own' : undefined;
    this.rankView.setNumber(place, BitmapNumberType.MERGE_SKILL_TYPE_2, GAP);
    if (player) this.headCell.setData(Number(player.head) || 0, 0, player.hfrm ?? 0, 0, player.sex);
    else this.headCell.clear();
    this.nameLab.text = player ? Language.getString('public020', player.name) : Language.getString('rank10');
    // Has to follow the new text, whose width decides about the size.
    shrinkToFit(this.nameLab, NAME, SMALLEST_NAME);
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameLab, player?.blueInfo);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CelebrityRankItem: CelebrityRankItem;
  }
}

registerPart('CelebrityRankItem', CelebrityRankItem);
