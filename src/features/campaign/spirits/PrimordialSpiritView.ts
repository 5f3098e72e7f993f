import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { TeamPage } from '#widgets/teams/TeamPage';
import { membersOf } from '#widgets/teams/teams';
import { spiritDungeon } from './dungeons.ts';
import { PrimordialMatchPopUi } from './PrimordialMatchPopUi.ts';

/** Teams for the god spirits. */
export class PrimordialSpiritView extends TeamPage {
  protected readonly dungeon = {
    ...spiritDungeon,
    found: (mapId: number) => {
      // One for the dark cave counts, too.
      const isFree = () => !membersOf(App.campaign.psInfo.myTeamInfo).length;
      if (!passes(gate(isFree, 'campaign23'))) return;
      spiritDungeon.found(mapId);
      App.ui.popup(null, PrimordialMatchPopUi);
    },
  };
}
