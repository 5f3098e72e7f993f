/*
 * Gathers the three rankings as pages of one centred popup, with the chosen page's button giving
 * the title. PageArea does the changing of pages; show puts the popup on the top layer.
 */
import { LayerManager } from '#core/screens/LayerManager';
import type { Label } from '#engine';
import { PageArea } from '#widgets/base/PageArea';
import { CpArenaRankChampionView } from './CpArenaRankChampionView.ts';
import { CpArenaCpRankView, CpArenaRankView } from './CpArenaRankView.ts';

/** The rankings of the arena: the couples, last week's champions, and each player by himself. */
export class CpArenaRankPopUi extends PageArea {
  declare titleLab: Label;
  protected override readonly pages = [
    { view: CpArenaCpRankView },
    { view: CpArenaRankChampionView },
    { view: CpArenaRankView },
  ];

  constructor() {
    super('CpArenaRankPopUi');
    this.horizontalCenter = this.verticalCenter = 0;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
  }

  protected override showPage(): void {
    // The title is read after the page has been shown, and is empty when there is no button for
    // it.
    super.showPage();
    this.titleLab.text = this.pageBtn?.label ?? '';
  }
}
