/** What made-up players say to a player. Longer lines would be shown cut in private. */
const GREETINGS = [
  'Friends it is!',
  'Well met! Tea later?',
  'Glad to know you.',
  'Happy to walk with you.',
  '##_1_3',
];
const HELLO = ['Hello! How is the road?', 'Hi there!', 'Good to hear from you!'];
const ANSWERS = [
  'Yes. No. Perhaps after tea.',
  'I would ask the elders.',
  'Right after the daily tasks.',
  'Higher chapters drop better gear.',
];
const TALK = [
  'Haha, true!',
  'Same here.',
  'One more boss, then I rest.',
  'Tell me more!',
  'Wise words.',
  'I thought I was the only one.',
  'Ask me again tomorrow.',
  'That made my day.',
  '##_1_5',
];
const RUDE = [
  'Out of my way, snail.',
  'My horse fights better than you.',
  'Still here? Go and plant rice.',
  'Yawn.',
];

export const words = { greeting: GREETINGS, hello: HELLO, answer: ANSWERS, talk: TALK, rude: RUDE } as const;

/** What fits something that was said. */
export function replyTo(said: string): keyof typeof words {
  if (/^(hi|hello|hey|hallo|moin|servus)\b/i.test(said)) return 'hello';
  return said.includes('?') ? 'answer' : 'talk';
}
