/*
 * Supplies the general match popup with what a fight for the head seat needs: the request for an
 * opponent, the message that brings one, the looks to show and the robot fight to start.
 */
import { App } from '#core/App';
import { RobotVO } from '#scene/fighters/RobotVO';
import { MatchPopup } from '#widgets/fights/MatchPopup';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import { HEAD_FOUND, type SectNews } from '../state/protocol.ts';

type Copy = NonNullable<SectNews['copy']>;

/** Looks for somebody of the sect to fight for the head seat. */
export class LeaderMatchFrame extends MatchPopup<Copy> {
  constructor() {
    super({
      search: MartialArtMsgProxy.match,
      found: HEAD_FOUND,
      look: ({ name, sex, head }) => ({ name, sex, head }),
      go: (copy) => App.campaign.addRobot(copy, RobotVO.martialart_head),
    });
  }
}
