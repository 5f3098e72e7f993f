/** Who writes a mail: the house, or a game master. */
export const MailKind = { SYSTEM: 1, MASTER: 7 } as const;
