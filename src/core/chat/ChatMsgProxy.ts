import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { usable } from '../globals.ts';
import { stateMessages } from '../net/stateMessages.ts';
import { GEvent } from '../tables/GEvent.ts';
import { Incoming } from '../tables/messages.ts';

const { ChatMsgProxy: In } = Incoming;

/** The settings that the server keeps. What it doesn't name stays as it was. */
export interface SettingsMessage {
  /** The emblem in the chat. */
  option?: number | null;
  /** Skills are cast by themselves. */
  ult?: number | null;
  cstatus?: number | null;
  /** Invitations to teams are accepted. */
  auto_agree?: number | null;
}

export class ChatMsgProxy extends stateMessages({}) {
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.resultinstall, this.__resultinstallHandler);
  }

  private __resultinstallHandler({ option, ult, cstatus, auto_agree }: SettingsMessage): void {
    if (usable(option)) App.chat.emblemStatus = option;
    if (usable(ult)) {
      App.player.isAuto = !!ult;
      DispatcherManager.dispatch(GEvent.SKILL_AUTO);
    }
    if (usable(cstatus)) App.player.cstatus = cstatus;
    if (usable(auto_agree)) App.player.isTeam = !!auto_agree;
    DispatcherManager.dispatch(GEvent.CHAT_FILTER_CHANGE);
  }
}
