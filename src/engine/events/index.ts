export * from './EngineEvent.ts';
export * from './EventDispatcher.ts';
export type * from './EventMap.ts';
export * from './Events.ts';
export * from './engineLog.ts';
export * from './ListenerList.ts';
