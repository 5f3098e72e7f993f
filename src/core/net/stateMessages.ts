import { DispatcherManager } from '../events/DispatcherManager.ts';
import { ObjectUtil } from '../ObjectUtil.ts';
import { applyFields, type FieldRules, type NameIn } from './applyFields.ts';
import { MessageProxy } from './MessageProxy.ts';

/** A message that does nothing but change a record, of which the game then hears. */
export interface StateMessage<State = object> {
  record: () => State;
  /** What the record takes; all fields as they are when absent. */
  fields?: FieldRules<NameIn<State>>;
  /** The record forgets what it held: the message is all there is. For records without a class. */
  replace?: boolean;
  /** Raised afterwards. In a table it is the event of each field that came. */
  event?: string | Record<string, string>;
}

/**
 * The proxy of messages that need no code:
 *
 *     export class BeastsMsgProxy extends stateMessages({
 *       1100: { record: () => App.beasts.info, event: GEvent.BEASTS_UPDATE },
 *     }) {
 *       static sendRaise() { … }
 *     }
 *
 * A proxy that hears more calls `super.addEvent()` in its own.
 */
export function stateMessages<States extends Record<number, object>>(
  rows: {
    [Id in keyof States]: StateMessage<States[Id]>;
  },
): new () => MessageProxy {
  return class extends MessageProxy {
    protected override addEvent(): void {
      for (const [id, row] of Object.entries(rows) as [string, StateMessage][]) {
        this.hear(Number(id), (body: object) => takeState(body, row));
      }
    }
  };
}

function takeState(body: object, { record, fields, replace, event }: StateMessage): void {
  const state = record();
  if (replace) ObjectUtil.clearObjectKey(state);
  if (fields) applyFields(body, state, fields);
  else ObjectUtil.oto(body, state);
  if (typeof event === 'string') DispatcherManager.dispatch(event);
  else for (const name of eventsOf(body, event ?? {})) DispatcherManager.dispatch(name);
}

function eventsOf(body: object, events: Record<string, string>): Set<string> {
  return new Set(
    Object.keys(events)
      .filter((field) => field in body)
      .map((field) => events[field]),
  );
}
