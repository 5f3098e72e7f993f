/** What made-up disciples say among themselves. */
export const SECT_TALK = [
  'Whose turn is it to sweep the gate?',
  'The master has smiled today. I saw it.',
  'Somebody of the Sword Sect has laughed at my hat. Who comes along?',
  'Ten thousand strokes before breakfast. Easy.',
  'My salary is gone already. Dumplings.',
  'Well fought, all of you!',
];
