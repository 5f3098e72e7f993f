/** What made-up relatives say among themselves. */
export const FAMILY_TALK = [
  'Who has eaten the last dumpling?',
  'The altar glows tonight. Well done, all of you!',
  'I have put something into the treasury. Your turn!',
  'Grandmother asks whether you wear your scarf.',
  'Whoever is free: we could use a hand.',
  'My skills are full. When does the family rise?',
  'The soup is on the stove.',
  'Good to see you all here.',
];

/** Said in the world when a family looks for people. */
export const RECRUITING = 'The family {} has room at its table. Come and join us!';
