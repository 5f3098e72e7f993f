/*
 * Draws one row of a ranking of those who fought at the ark: place, name and what was done, with
 * the player's own row in a skin state of its own. The two subclasses add nothing to it.
 */
import { App } from '#core/App';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPlace } from '#widgets/goals/showPlace';

interface Fought {
  rank: number;
  name: string;
  damage?: number;
  score?: number;
}

/** Somebody who has fought at the ark, and what he has done there. */
export class DefenderItem extends BaseItemRenderer<Fought | undefined> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare nameLab: Label;
  declare damageLab: Label;

  protected override draw({ rank, name, damage, score = 0 }: Fought): void {
    showPlace(this, rank);
    this.nameLab.text = name;
    // A damage of 0 is shown as 0; the score steps in only where damage is missing.
    this.damageLab.text = NumberUtil.toString(damage ?? score, 2);
    // The own row is found by name, not by an id.
    this.skinState = name === App.playerVo.name ? 'own' : '';
  }
}

export class DemonsInvadeOverItem extends DefenderItem {}
export class DemonsInvadeArkRankItem extends DefenderItem {}
