/*
 * Holds the English and German words for two festivals, the seals and the gods of the house.
 * Skins, entries and the sample data name these words by key, and a player sees the text of his
 * own language. The keys are also merged into the shared key type, which ties a label elsewhere to
 * a text that exists here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    seals_entry: 'Seals',
    seals_title: 'Seals of the Gods',
    seals_weather: 'Weather',
    seals_order: 'Order',
    seals_fire: 'Fire',
    seals_rules: 'Whoever has called all gods of a seal breaks it and keeps what lies under it.',
    seals_break: 'Break the seal',
    seals_broken: 'The seal is broken',
    callgod_entry: 'Hearth',
    callgod_title: 'Gods of the House',
    callgod_kitchen: 'Kitchen God',
    callgod_door: 'Door God',
    callgod_rain: 'Rain God',
    callgod_rules: 'He comes for small things. Give him what he asks for, and call.',
    callgod_call: 'Call him',
    callgod_here: 'He is at home with you',
    callgod_given: 'Given',
  },
  de_de: {
    seals_entry: 'Siegel',
    seals_title: 'Siegel der Götter',
    seals_weather: 'Wetter',
    seals_order: 'Ordnung',
    seals_fire: 'Feuer',
    seals_rules: 'Wer alle Götter eines Siegels gerufen hat, bricht es und behält, was darunter liegt.',
    seals_break: 'Siegel brechen',
    seals_broken: 'Das Siegel ist gebrochen',
    callgod_entry: 'Herd',
    callgod_title: 'Götter des Hauses',
    callgod_kitchen: 'Küchengott',
    callgod_door: 'Türgott',
    callgod_rain: 'Regengott',
    callgod_rules: 'Er kommt für kleine Dinge. Gib ihm, worum er bittet, und ruf.',
    callgod_call: 'Ihn rufen',
    callgod_here: 'Er ist bei dir zu Hause',
    callgod_given: 'Gegeben',
  },
});

declare module '#core/text/textKeys' {
  // The keys are taken from the table itself, so a renamed text shows up as a type error wherever
  // its old key is still typed as a `TextKey`.
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
