/** What made-up disciples say among themselves. */
export const SECT_TALK = [
  'Whose turn is it to sweep the gate?',
  'The master has smiled today. I saw it.',
  'Somebody of the Sword Sect has laughed at my hat. Who comes along?',
  'Ten thousand strokes before breakfast. Easy.',
  'My salary is gone already. Dumplings.',
  'Well fought, all of you!',
  'The bell rope is new. Please don’t swing on it.',
  'I have read the scroll twice. It says: practise.',
  'Who has moved my training post?',
  'Cold water at dawn makes strong disciples, they say.',
  'The seat of the head looks comfortable today.',
  'Our school has the better songs. That counts, too.',
  'Quiet please, the moss is growing.',
  'My stance was praised today. By a duck.',
];
