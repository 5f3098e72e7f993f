/**
 * Event names with the class of their event, so that listeners are typed by the name alone. An area adds its rows:
 * `declare module '../events/EventMap.ts' { interface EventMap { touchTap: TouchEvent } }`.
 * Every other name gives a plain EngineEvent.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the areas that define events
export interface EventMap {}
