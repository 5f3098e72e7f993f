import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { SceneType } from '#scene/SceneType';
import { isFromPlayer } from './BarrageManager.ts';
import type { BarrageRecord } from './protocol.ts';

/** A victory in a row makes news from the second one on. */
const ROW_OF_VICTORIES = 5005;
const LEAST = 2;

/** The comments of a map, by its kind. */
const KINDS: Record<number, number | undefined> = {
  18: 1,
  19: 1,
  20: 1,
  37: 2,
  [SceneType.SECT_BATTLE]: 3,
  [SceneType.FAIRYLAND]: 5,
};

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
    const kind = Math.trunc(type / 1000);
    if (type === ROW_OF_VICTORIES && cc < LEAST) return;
    if (!App.barrage.barrgageDict[kind] || Object.hasOwn(App.chat.blacklist, uid)) return;
    const shown = isFromPlayer(record) ? record : { ...record, ...inWords(record) };
    App.barrage.add(kind, shown);
    DispatcherManager.dispatch(GEvent.BARRAGE_UPDATE, shown);
  }

  private __sceneHandler(): void {
    const kind = KINDS[App.scene.sceneType];
    if (kind) App.barrage.changType(kind);
  }
}

/** The server's own words, which it may send by the ids of notices. */
function inWords({ name, text }: BarrageRecord): Pick<BarrageRecord, 'name' | 'text'> {
  return { name: TemplateManager.getNoticetempStr(name), text: TemplateManager.getNoticetempStr(text) };
}
