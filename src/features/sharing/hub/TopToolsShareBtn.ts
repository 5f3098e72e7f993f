import { EntryBtn } from '#hud/base/EntryBtn';
import { ShareMsgProxy } from './ShareMsgProxy.ts';

/** The way to sharing. Two of its lists come only when they are asked for. */
export class TopToolsShareBtn extends EntryBtn {
  override initData(): void {
    super.initData();
    ShareMsgProxy.requestShareTask(1);
    ShareMsgProxy.receiveShareRedbag(1);
  }
}
