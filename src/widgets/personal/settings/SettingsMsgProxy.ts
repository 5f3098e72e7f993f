import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { MessageProxy } from '#core/net/MessageProxy';
import { Incoming } from '#core/tables/messages';

/** What the server keeps of the settings. Only what was changed is sent. */
export interface Settings {
  disable_effect?: number;
  /** Skills are cast by themselves. */
  ult?: 0 | 1;
  /** Invitations to teams are accepted. */
  auto_agree?: 0 | 1;
  /** The emblems of families on cards: 0 none, 1 large, 2 small. */
  option?: number;
  /** Speakers below VIP 2, and those below level 200, are left out of the chat. */
  fbid?: 0 | 1;
  pb200?: 0 | 1;
}

const STORE = 1;
const CHANGE_SEX = 2;

/** The player's settings, kept by the server. The chat's proxy takes those that concern more than the display. */
export class SettingsMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.ChatMsgProxy.resultinstall, this.__settingsHandler);
  }

  private __settingsHandler({ disable_effect: level }: Settings): void {
    if (!level || level === App.setCache.shield) return;
    App.setCache.shield = level;
    App.setCache.settingChange(level);
  }

  static store(settings: Settings): void {
    CommonMsgProxy.reNameAndSex(STORE, null, settings);
  }

  static rename(name: string): void {
    CommonMsgProxy.reNameAndSex(STORE, name);
  }

  static changeSex(sex: number): void {
    CommonMsgProxy.reNameAndSex(CHANGE_SEX, null, { sex });
  }
}
