/** What people who are played by nobody write down. */
export const ENTRIES = [
  'Slept under a pine. It snored.',
  'Three wolves, one sandwich. Guess who ate it.',
  'My master says that patience is a sword. I would rather have a sword.',
  'The fox looked at me for an hour. I think I passed.',
  'Rain. Even the slimes stayed at home.',
  'Learnt to fly today. Landing comes tomorrow.',
  'Counted the stars again. One is missing, and I was not it.',
  'The tea at the ferry is better than the ferry.',
  'Lost my way and found a better one.',
  'Somebody has painted a moustache on the stone guardian.',
  'Forgot what I wanted to write. It was wise.',
  'Carried a turtle over the road. It is still angry.',
];
