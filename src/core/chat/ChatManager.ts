import { App } from '../App.ts';
import { instanceOf } from '../services.ts';

/** What the chat knows and what the player has chosen there. */
export class ChatManager {
  /** The chat server of the log-in. */
  ip = '';
  port = 0;
  /** Horns that the player owns. */
  horn = 0;
  /** The player's emblem beside lines and names: 0 none, 1 large, 2 small. */
  emblemStatus = 0;
  /** A line has gone to the world in this run. */
  alreadySendOnceChat = false;

  static get instance(): ChatManager {
    return instanceOf(ChatManager);
  }

  /** The player's grade of a head (1) or a head frame (2); 0 for one that isn't owned. */
  getGradeFromType(type: number, subType: number): number {
    const { head, frame } = App.playerVo;
    return (type === 1 ? head : frame)[subType] ?? 0;
  }
}
