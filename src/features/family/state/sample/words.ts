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
  'Who wants the window seat? I don’t.',
  'The roof leaks over the altar again.',
  'I have hung up your laundry. All of it.',
  'Our banner looks best from the left.',
  'Somebody has taught the parrot bad words.',
  'There is cake. There was cake.',
  'I dreamt that we were the first of the realm.',
  'Whoever is last tonight puts out the lanterns.',
];

/** Said in the world when a family looks for people. */
export const RECRUITING = 'The family {} has room at its table. Come and join us!';
