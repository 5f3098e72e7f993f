/** The questions, by the keys of their texts, and the place of the right answer. */
export const QUESTIONS = [
  { key: 'secure_ask_password', right: 2 },
  { key: 'secure_ask_jade', right: 0 },
  { key: 'secure_ask_friend', right: 1 },
] as const;

/** A question and its three answers stand in one text. */
export const SEPARATOR = '|';
