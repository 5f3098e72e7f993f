import { DispatcherManager } from '../events/DispatcherManager.ts';
import { instanceOf } from '../services.ts';
import { GConfig } from '../tables/GConfig.ts';
import { GEvent } from '../tables/GEvent.ts';
import { zup } from '../zup.ts';
import { GameCmd } from './GameCmd.ts';

export interface LogEntry {
  /** 2 is a warning. */
  type: number;
  info: [text: string];
}

const PLAIN = 0;
const WARNING = 2;
const MOST_ENTRIES = 1000;

/** What developers reach from the chat and from the settings: console lines, and the log while the game runs. */
export class DebugTool {
  readonly logArr: LogEntry[] = [];
  private collecting = false;
  private telling = false;

  static get instance(): DebugTool {
    return instanceOf(DebugTool);
  }

  /** Whether a line that was typed into a chat is taken as a command. Players' lines never are. */
  useDebugCmd(line: string): boolean {
    return GConfig.$DEBUG && GameCmd.instance.cmd(line);
  }

  /** Collects from now on what the logger writes. */
  initLog(): void {
    if (this.collecting) return;
    this.collecting = true;
    const { warn, debug } = zup;
    zup.warn = (...values) => {
      warn(...values);
      this.add(WARNING, zup.$logList.at(-1) ?? '');
    };
    zup.debug = (...values) => {
      debug(...values);
      this.add(PLAIN, values.join(' '));
    };
  }

  private add(type: number, text: string): void {
    this.logArr.push({ type, info: [text] });
    if (this.logArr.length > MOST_ENTRIES) this.logArr.shift();
    // Who hears of an entry may write one.
    if (this.telling) return;
    this.telling = true;
    DispatcherManager.dispatch(GEvent.LOG_UPDATE);
    this.telling = false;
  }
}
