/*
 * Gives the god spirit team page its dungeon, with founding extended: the request goes out first,
 * then the match popup opens.
 */
import { App } from '#core/App';
import { TeamPage } from '#widgets/teams/TeamPage';
import { spiritDungeon } from './dungeons.ts';
import { PrimordialMatchPopUi } from './PrimordialMatchPopUi.ts';

/** Teams for the god spirits. */
export class PrimordialSpiritView extends TeamPage {
  protected readonly dungeon = {
    ...spiritDungeon,
    found: (mapId: number) => {
      spiritDungeon.found(mapId);
      App.ui.popup(null, PrimordialMatchPopUi);
    },
  };
}
