import type { SwitchTemp } from '../tables/templates.ts';

/** The server's second. */
export interface TimeMessage {
  t: number;
}

/** What changed: the record of a function that is on, or null for one that is off. */
export type SwitchMessage = Record<string, Omit<SwitchTemp, 'tid'> | null>;

/** A text key, and the values for its placeholders. */
export type ServerAlert = [key: string, ...values: (string | number)[]];

/** A dialog in the server's own words, or by the ids of notices. */
export interface AlertForm {
  title?: string;
  text: string;
}

/** The kind of an operation, and how it ended. */
export interface OperateResult {
  c: number;
  r: number;
}

/** How a request ended; 1 is success. */
export interface ResultMessage {
  res: number;
}

/** Why the server refuses the game; the codes are those of the log-in. */
export interface FaultMessage {
  c?: number;
}
