/*
 * Shows the outcome of a finished war from App.harry.harryResultsVo. initView sets the result with
 * title, text and way home; initData adds the sects' scores and the player's own line.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { ResultFrame } from '#widgets/results/ResultFrame';
import '../../../campaign/state/results/ResultHarryItem.ts';
import { sectName } from '../sects.ts';

/** How the war has ended for the sects, and for the player. */
export class ResultsHarryFrame extends ResultFrame {
  declare ownLab: Label;
  declare factionList: List;

  override initView(): void {
    const { fid } = App.harry.harryResultsVo ?? {};
    const won = fid === App.playerVo.fid;
    const title = Language.getString(won ? 'harry_won' : 'harry_lost');
    const text = Language.getString('harry_throne', sectName(fid));
    this.result = { title, won, text, next: App.scene.wayHome() };
  }

  override initData(): void {
    super.initData();
    const { list = [], tsc = 0, place = 0 } = App.harry.harryResultsVo ?? {};
    // Keeps the order as sent: the winning sect first, the others by falling score.
    const factions = list.map(({ fid, score }) => ({ faction: sectName(fid), score }));
    this.factionList.dataProvider = new ArrayCollection(factions);
    // A place of 0 means that the player isn't among the ranked fighters, and shows as a dash.
    this.ownLab.text = Language.getString('harry_own', tsc, place || '–');
  }
}
