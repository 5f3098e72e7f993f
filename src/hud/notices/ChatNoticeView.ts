import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { ChatVO } from '#core/player/ChatVO';
import { LayerManager } from '#core/screens/LayerManager';
import { later } from '#core/time/later';
import { StageManager } from '#core/time/StageManager';
import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

const SHOWN = 60_000;
const TOP = 240;
const HALF = 166;

/** What the server tells this player alone. It stays over everything for a minute, or until there is more to tell. */
export class ChatNoticeView extends BaseUI {
  private static _instance: ChatNoticeView | null = null;
  declare _txt: Label;
  private stopWaiting: (() => void) | undefined;

  /** Takes the line over; it is free again at once. */
  static show(line?: ChatVO): void {
    if (!line) return;
    if (!ChatNoticeView._instance || ChatNoticeView._instance.disposed) {
      ChatNoticeView._instance = GObj.create(ChatNoticeView);
    }
    ChatNoticeView._instance.$show(line);
  }

  constructor() {
    super('ChatNoticeView');
    this.touchEnabled = this.touchChildren = false;
  }

  private $show(line: ChatVO): void {
    this._txt.text = line.text;
    App.chat.addChatVoToPools(line);
    Object.assign(this, { x: StageManager.stageWidthHalf - HALF, y: TOP });
    App.layer.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.NONE_BLOCKGOUND);
    this.stopWaiting?.();
    this.stopWaiting = later(this, SHOWN, () => this.dispose());
  }
}
