import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { zup } from '#core/zup';
import type { PlatformResult } from '#platform/game/TavrelSDKManager';
import { Alert } from '../dialogs/Alert.ts';

interface Share {
  /** The kind of share, and what it is for. They come with the event `SHARED_SUCCESS`. */
  type?: number;
  parm?: unknown;
  /** What the log calls it. */
  name?: string;
}

/** Shares the game by the platform, which raises `SHARED_SUCCESS` once it has gone out. A failure is told. */
export function shareGame({ type, parm, name }: Share = {}): void {
  const answered = (result?: PlatformResult) => {
    const platform = `${App.tavrelSDK.channel}平台--${name}`;
    if (name) zup.debug(`${platform}：`, JSON.stringify(result));
    if (result?.retCode !== 0) Alert.show(Language.getString('share22'), null, Alert.YES);
    else if (name) zup.debug(`${platform}成功！`);
  };
  App.tavrelSDK.shareMessage(answered, null, type, parm);
}
