import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { buyTry } from '#widgets/fights/Tries';
import { TeamPage } from '#widgets/teams/TeamPage';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import { TeamOp } from '../state/records/teams.ts';
import { TeamKind } from '../state/TeamCopies.ts';
import { caveDungeon } from './dungeons.ts';
import { PrimordialMatchPopUi } from './PrimordialMatchPopUi.ts';

const ANSWERS = [GEvent.GOD_SPIRIT_SELF_TEAM, GEvent.GOD_SPIRIT_CLEAR_ONE_INVITE];

/** Teams for the dark cave: founded by the player, or full at once. */
export class DarkCaveCopyView extends TeamPage {
  protected readonly dungeon = caveDungeon;

  protected override __creatHandler(): void {
    if (this.gather(TeamOp.FOUND)) App.ui.popup(null, PrimordialMatchPopUi);
  }

  protected override __startHandler(): void {
    this.gather(TeamOp.QUICK);
  }

  /** Whoever has nothing left to win buys a challenge first. Answers whether the request is out. */
  private gather(op: typeof TeamOp.FOUND | typeof TeamOp.QUICK): boolean {
    const { boss } = this;
    if (!boss || !this.isCanOperationTeam(true)) return false;
    const send = () => {
      App.campaign.psInfo.isQuick = op === TeamOp.QUICK;
      CampaignMsgProxy.teamOperation(op, boss.mapId, TeamKind.DARK_CAVE);
    };
    const ask = () => sendOnce(this.startBtn, send, ANSWERS);
    if (this.triesLeft > 0) return ask();
    buyTry(this, this.dungeon.tries, { next: ask });
    return false;
  }
}
