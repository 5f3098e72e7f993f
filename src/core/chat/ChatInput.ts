import { App } from '../App.ts';
import { DebugTool } from '../debug/DebugTool.ts';
import { GApp } from '../GApp.ts';
import { standing } from '../gates/standing.ts';
import { isopen } from '../gates/switches.ts';
import { msgTip } from '../globals.ts';
import { whenConnected } from '../net/whenConnected.ts';
import { StaticData } from '../tables/StaticData.ts';
import { Language } from '../text/Language.ts';

const TYPING = 1095;
const HOUR = 3_600_000;

/** The input line of a chat panel: what it lets pass, and how often. */
export class ChatInput {
  /** `GApp.timer` before which nothing more goes out. */
  private nextTime = 0;
  private lastText: string | undefined;

  /** Words must differ from the last ones; pictures may come again. */
  constructor(private readonly mayRepeat = false) {}

  /**
   * Sends what was typed, or tells the player why it doesn't go. Answers whether the line is done with, so that the
   * field is to be emptied.
   */
  submit(text: string, send: (text: string) => void): boolean {
    if (DebugTool.instance.useDebugCmd(text)) return true;
    const { CHAT_CH, CHAT_GRADE, CHAT_VIP, CHAT_INTERVAL } = StaticData;
    if (!isopen(TYPING)) return refuse(Language.getString('public113'));
    if (App.playerVo.isforb) return refuse(Language.getString('chat_silenced'));
    if (standing.chapter() < CHAT_CH) return refuse(Language.getString('public044', CHAT_CH));
    if (standing.level() < CHAT_GRADE || standing.vip() < CHAT_VIP) {
      return refuse(Language.getString('public142', CHAT_GRADE, CHAT_VIP));
    }
    const now = GApp.timer;
    if (now < this.nextTime) return refuse(Language.getString('chat5', CHAT_INTERVAL));
    if (!this.mayRepeat && text === this.lastText && now - this.nextTime <= HOUR) {
      return refuse(Language.getString('chat16'));
    }
    this.lastText = text;
    this.nextTime = now + 1000 * CHAT_INTERVAL;
    // The field is empty by then: what the connection loses nobody could say again.
    whenConnected(() => send(text));
    return true;
  }
}

function refuse(why: string): false {
  msgTip(why);
  return false;
}
