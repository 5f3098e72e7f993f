/** What the templates of spirits, their evolutions and what they wear say in German. */
export const germanPhrases = {
  'Evening Sun': 'Abendsonne',
  'Full Moon': 'Vollmond',
  'Open Flower': 'Offene Blüte',
  'High Tide': 'Hochflut',
  Moonstone: 'Mondstein',
  'Spirits look into it, and see what they could be.':
    'Geister blicken hinein und sehen, was sie sein könnten.',

  '{} of Embers': '{} der Glut',
  '{} of Moonlight': '{} des Mondlichts',
  '{} of Lotus': '{} des Lotus',
  '{} of Clouds': '{} der Wolken',
  Necklace: 'Halskette',
  Ribbon: 'Band',
  Orb: 'Kugel',
  Feather: 'Feder',
  'Light as a thought, and made for a spirit.': 'Leicht wie ein Gedanke und für einen Geist gemacht.',

  'Ember Suit': 'Glut-Set',
  'Moon Suit': 'Mond-Set',
  'Lotus Suit': 'Lotus-Set',
  'Cloud Suit': 'Wolken-Set',
  'A critical blow of your spirit does {}% of its damage, and you hear the fire in it.':
    'Ein kritischer Schlag deines Geistes macht {}% seines Schadens, und du hörst das Feuer darin.',
  "With a critical blow your spirit's light strikes again, at {}% of its strength.":
    'Bei einem kritischen Schlag trifft das Licht deines Geistes noch einmal, mit {}% seiner Stärke.',
  'A critical blow of your spirit does {}% of its damage, one petal after the other.':
    'Ein kritischer Schlag deines Geistes macht {}% seines Schadens, Blütenblatt für Blütenblatt.',
  'In duels a critical blow of your spirit also takes {}% of the life that is left.':
    'In Duellen nimmt ein kritischer Schlag deines Geistes auch {}% des Lebens, das noch da ist.',
};
