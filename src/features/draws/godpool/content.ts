import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    festival_group_9: 'Pool of the Gods',
    pool: 'Pool',
    pool_bath: 'Hot Spring',
    pool_bath_rules: 'Throw in a pearl, and see what floats up.',
    pool_bosses: 'Defeat bosses',
    pool_tasks: 'Pearl Divers',
    pool_wares: 'Bathhouse',
  },
  de_de: {
    festival_group_9: 'Teich der Götter',
    pool: 'Teich',
    pool_bath: 'Heiße Quelle',
    pool_bath_rules: 'Wirf eine Perle hinein und sieh, was auftaucht.',
    pool_bosses: 'Besiege Bosse',
    pool_tasks: 'Perlentaucher',
    pool_wares: 'Badehaus',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  phrases: {
    de_de: {
      'Spring Pearl': 'Quellperle',
      'Thrown into the pool, it comes back as something else.':
        'In den Teich geworfen, kommt sie als etwas anderes zurück.',
    },
  },
});
