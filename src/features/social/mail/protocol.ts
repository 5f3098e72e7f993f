/** What a request does with mail, by its first value. */
export const MailOp = {
  /** Claims the goods of one mail. */
  CLAIM: 3,
  /** Claims those of all mail of a kind, as far as the bags have room. */
  CLAIM_ALL: 4,
  /** Throws away the mail of a kind that holds nothing more. */
  CLEAR: 5,
} as const;

/** So many kinds of goods come with a mail. */
export const MAIL_SLOTS = [1, 2, 3, 4] as const;
type Slot = (typeof MAIL_SLOTS)[number];

/** What the server tells of a mail. Its words and goods come when it is looked at. */
export type MailMessage = {
  eid: number;
  /** One of `MailKind`. */
  send_type: number;
  /** The ids of notices, or plain words; `params` stand in the places of a notice. */
  title: string;
  text?: string;
  params?: readonly (string | number)[];
  /** The server's second. */
  time: number;
  /** Its goods wait to be claimed. */
  hasannex: boolean;
} & { [Name in `annex${Slot}` | `count${Slot}`]?: number };
