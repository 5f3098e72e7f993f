/** The events of the frame loop, the stage, the connection and loaders. */
export const KsEvent = {
  /** With event data (may carry an error); raised by a view on itself. */
  COMPLETE: 'complete',
  GAME_RECONNECTION: 'game_reconnection',
  HEARTBEAT: 'heartbeat',
  RESIZE: 'resize',
  /** With map id, map type, unique id of the scene. */
  SCENE_SWITCH: 'scene_switch',
  /** For what falls due by time alone, and may be seen some seconds later. */
  UPDATE_SECOND10: 'update_second10',
  UPDATE_HOUR1: 'update_hour1',
  UPDATE_HOUR12: 'update_hour12',
  UPDATE_HOUR24: 'update_hour24',
} as const;
