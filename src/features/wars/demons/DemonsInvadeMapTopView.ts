import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { ArkPanel } from './ArkPanel.ts';
import { commons } from './rules.ts';

/** The wave, and how many demons of it are left. */
export class DemonsInvadeMapTopView extends ArkPanel {
  declare proLab: Label;
  declare numLab: Label;

  constructor() {
    super('DemonsInvadeMapTopView');
    // The ranking of those who fight has the other corner.
    this.right = 8;
    this.top = 8;
  }

  override initEvent(): void {
    this.listen(GEvent.DEMONS_INVADE_PVE_UPDATE, this.initData);
  }

  override initData(): void {
    const { curLevel, aliveNum, maxNum } = App.demonsInvade.pveInfo;
    this.proLab.text = Language.getString('demonsinvade12', curLevel, commons().lastWave);
    this.numLab.text = Language.getString('demonsinvade13', aliveNum, maxNum);
  }
}
