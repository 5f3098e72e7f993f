import { EngineEvent } from '../events/index.ts';
import type { ItemRenderer } from './ItemRenderer.ts';

declare module '../events/EventMap.ts' {
  interface EventMap {
    itemTap: ItemEvent;
  }
}

/** A player has tapped or chosen a row. `data` is the index, too, as in the events of toggle groups. */
export class ItemEvent extends EngineEvent<number> {
  readonly item: unknown;

  constructor(
    type: string,
    readonly itemRenderer: ItemRenderer,
    cancelable = false,
  ) {
    super(type, itemRenderer.itemIndex, false, cancelable);
    this.item = itemRenderer.data;
  }

  get itemIndex(): number {
    return this.data;
  }
}
