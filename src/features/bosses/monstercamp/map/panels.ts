/*
 * Gives the maps of the camps their variants of the side panel. Each variant changes what
 * CampPanel asks for: the lines of text, the events that refresh them, the last button, and the
 * field that holds the time of the last call.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { PalaceBossTeamFrame } from '../../../campaign/palace/PalaceBossTeamFrame.ts';
import { MonsterDevilRewardPopui } from '../devil/MonsterDevilRewardPopui.ts';
import { teamStrength } from '../team.ts';
import { CampPanel } from './CampPanel.ts';

/** Where all fight together: what the player's team adds to his blows, and the way to one. */
export class MonsterCampPveUiView extends CampPanel {
  /**
   * This replaces the list of the base class, so the member count must be named again.
   */
  protected override readonly events = [GEvent.MONSTER_MEMBER_COUNT, GEvent.MY_TEAM_UPDATE];

  protected override lines(): string[] {
    return [...super.lines(), Language.getString('pboss19', teamStrength())];
  }

  protected override more() {
    return { label: Language.getString('pboss17'), popup: PalaceBossTeamFrame };
  }
}

export class MonsterCampPvpUiView extends CampPanel {}

/** Before a devil: how long the hunt still goes on. */
export class MonsterDevilRightView extends CampPanel {
  /**
   * Calls to a devil have a time of their own, so a call from the mountains does not hold them up.
   */
  protected override readonly lastCall = 'lastDevilInviteTime';
  protected override readonly events = [GEvent.MONSTER_DEVIL_MAPINFO];

  protected override lines(): string[] {
    const { monsterCamp: camp, clock } = App;
    const { count, fcount } = camp.devilMapInfo;
    // The heartbeat redraws the lines, so this counts down: at second 48,599 of a hunt that ends
    // at 48,600 it is 1. It stops at 0.
    const left = Math.max(0, camp.getDevilEndTime() - clock.serverSecond);
    // Between hunts getDevilEndTime gives the start of the next one, so the line is left out then.
    return [
      ...(camp.isDevilOpen() ? [Language.getString('moncamp60', DateUtil.format1(left))] : []),
      Language.getString('moncamp45', count),
      Language.getString('moncamp46', fcount),
    ];
  }

  protected override more() {
    const { monsterCamp: camp, scene } = App;
    const devil = camp.getDevilList().find(({ templateInfo }) => templateInfo.mapid === scene.mapId);
    const label = Language.getString('moncamp61');
    return { label, popup: MonsterDevilRewardPopui, value: devil?.layerCount };
  }
}
