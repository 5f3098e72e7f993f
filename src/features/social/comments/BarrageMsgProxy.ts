/*
 * Receives the server's comments for maps, drops those that must not be shown and queues the rest
 * in `App.barrage` by kind. Listeners then get the same record through BARRAGE_UPDATE, after it
 * has been queued. Entering a scene picks the kind that is shown, so comments of other kinds wait
 * in their queues.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { isFromPlayer } from './BarrageManager.ts';
import { type BarrageRecord, KINDS, LEAST, ROW_OF_VICTORIES } from './protocol.ts';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.BarrageMsgProxy.barrageUpdate]: BarrageRecord;
  }
}

export class BarrageMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.BarrageMsgProxy.barrageUpdate, this.__barrageHandler);
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.__sceneHandler, this);
  }

  protected override removeEvent(): void {
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.__sceneHandler, this);
  }

  private __barrageHandler(record: BarrageRecord): void {
    const { type, cc = 0, uid = 0 } = record;
    // The thousands are the kind: 5005 gives 5, 2001 gives 2.
    const kind = Math.trunc(type / 1000);
    if (type === 5000 + ROW_OF_VICTORIES && cc < LEAST) return;
    // A kind without a queue is dropped here, as is whatever a blacklisted player types.
    if (!App.barrage.barrgageDict[kind] || Object.hasOwn(App.chat.blacklist, uid)) return;
    // Only the server's words are looked up as notices, so a typed "7" stays a 7. The copy leaves
    // the received record as it was.
    const shown = isFromPlayer(record) ? record : { ...record, ...inWords(record) };
    App.barrage.add(kind, shown);
    DispatcherManager.dispatch(GEvent.BARRAGE_UPDATE, shown);
  }

  private __sceneHandler(): void {
    // Scenes without an entry keep the kind that was set before.
    const kind = KINDS[App.scene.sceneType];
    if (kind) App.barrage.changType(kind);
  }
}

/** The server's own words, which it may send by the ids of notices. */
function inWords({ name, text }: BarrageRecord): Pick<BarrageRecord, 'name' | 'text'> {
  return { name: TemplateManager.getNoticetempStr(name), text: TemplateManager.getNoticetempStr(text) };
}
