/*
 * Draws the rows of two provocation rankings, of players and of sects. RankRow takes place,
 * player, value and box from lookOf; the sect row starts from the player row and puts its own
 * name, value and box in.
 */
import { GObj } from '#core/GObj';
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';
import { PLAYER_BOX, SECT_BOX } from '../state/rules.ts';

export type Place = RankVO & { fid?: number };

const NAME = 150;

/** A place among those who provoke most. */
export class KickRankingItem extends RankRow<Place> {
  declare sectLab: Label;
  protected override readonly nameRoom = NAME;

  protected override lookOf(player: Place): RankPlace {
    const { rank, score } = player;
    const box = () => GObj.create(BoxFrame).show(PLAYER_BOX, 1, 1, rank);
    const name = player.name || Language.getString('rank10');
    return {
      place: rank,
      player: { ...player, name },
      value: score ? Language.getString('511', score) : '',
      box,
    };
  }

  protected override medalOf(place: number): string {
    return `widget_json.widget_icon_rank${place}_png`;
  }

  /**
   * The label is touched only once the row is initialised and has data. A place with neither uid
   * nor fid is left blank; a uid without fid is shown with the name of sect 1.
   */
  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const { uid, fid } = this.data;
    this.sectLab.text = uid || fid ? Language.getString(`martialart_name_${fid || 1}`) : '';
  }
}

/** A place among the sects, with the head of each. */
export class KickFactionRankItem extends KickRankingItem {
  /**
   * Leaves the uid out of what the row gets, and unlike the player row also shows a score of 0.
   */
  protected override lookOf(sect: Place): RankPlace {
    const { uid, ...place } = super.lookOf(sect).player as Place;
    const box = () => GObj.create(BoxFrame).show(SECT_BOX, 1, 1, sect.rank);
    const player = { ...place, name: sect.name || Language.getString('rank10') };
    return { place: sect.rank, player, value: Language.getString('511', sect.score), box };
  }
}
