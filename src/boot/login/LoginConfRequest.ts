import { LoadingAlert } from '../base/LoadingAlert.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingErrorType } from './LoadingErrorType.ts';
import { LoadingManager } from './LoadingManager.ts';
import { askOnce } from './replies.ts';
import { getConfigUrl } from './urls.ts';

interface ConfigReply {
  c?: number;
  /** The show of the spirit root is on. */
  spiritRoot?: number;
  /** A notice pops up. */
  toast?: number;
  userCount?: number;
}

/** Asks for the settings of the chosen server. Without an answer the usual ones hold. */
export class LoginConfRequest {
  private callback: (() => void) | undefined;
  private receiver: unknown;

  setCallBack(callback: () => void, receiver?: unknown): void {
    this.callback = callback;
    this.receiver = receiver;
  }

  async send(): Promise<void> {
    const { serverData, openId } = LoadingManager.instance;
    if (!serverData) return;
    const reply = (await askOnce<ConfigReply>(getConfigUrl(serverData.id, openId))) ?? {
      c: LoadingErrorType.TYPE_1,
    };
    // The player may have chosen another server meanwhile, whose settings are on their way, or have gone on.
    if (!this.callback || serverData !== LoadingManager.instance.serverData) return;
    const { c = 0, spiritRoot = 0, toast, userCount } = reply;
    if (userCount) LoadingConst.ISGUNFU = userCount > 0;
    if (c !== LoadingErrorType.TYPE_1) {
      const prompt = LoadingManager.instance.getMsgPrompt(c);
      LoadingAlert.show(prompt, '', 0, this.send, this, undefined, this.finish);
      return;
    }
    LoadingConst.ISSHOWLINGGEN = spiritRoot > 0;
    serverData.toast = toast;
    this.finish();
  }

  dispose(): void {
    this.callback = this.receiver = undefined;
  }

  /** Also for whoever doesn't try a refused request again: the usual settings hold. */
  private finish(): void {
    const { callback, receiver } = this;
    this.dispose();
    callback?.call(receiver);
  }
}
