/** What the login server answers, and from 1000 on what the screens themselves say. Each code has a text. */
export const LoadingErrorType = {
  /** Success. */
  TYPE_1: 1,
  /** The name is taken. To the question for the language: there is none yet. */
  TYPE_2: 2,
  /** A forbidden word in the name. */
  TYPE_3: 3,
  /** The platform refuses the name. */
  TYPE_4: 4,
  /** The length of the name. */
  TYPE_5: 5,
  /** The letters of the name. */
  TYPE_6: 6,
  /** No role on this server; to a renaming: not now. */
  TYPE_7: 7,
  /** Maintenance. */
  TYPE_8: 8,
  /** The log-in has run out. */
  TYPE_9: 9,
  TYPE_10: 10,
  /** The server is full. */
  TYPE_11: 11,
  /** No new roles. */
  TYPE_12: 12,
  /** What a name may be. */
  TYPE_1000: 1000,
  /** No name. */
  TYPE_1001: 1001,
  /** A letter that names don't have. */
  TYPE_1002: 1002,
  /** Too short. */
  TYPE_1003: 1003,
  /** Too long. */
  TYPE_1004: 1004,
  TYPE_1005: 1005,
  /** No list of servers. */
  TYPE_1006: 1006,
} as const;
