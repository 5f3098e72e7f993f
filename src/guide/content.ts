/*
 * Holds the guide's texts in both languages and makes their keys known to the type of all text
 * keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * The `{}` have no names, so a translation has to keep their order: in `new_plot_text` the place
 * comes first, then the request.
 */
const texts = defineTexts({
  en_us: {
    guide_taps_itself: 'Goes on by itself in {}',
    new_plot_go_on: 'Go on',
    new_plot_text: 'In {} people talk of what you have done, and they have a request: {}.',
    new_plot_title: 'Your story goes on',
  },
  de_de: {
    guide_taps_itself: 'Geht in {} von selbst weiter',
    new_plot_go_on: 'Weiter',
    new_plot_text: 'In {} spricht man von deinen Taten, und die Leute dort haben eine Bitte: {}.',
    new_plot_title: 'Deine Geschichte geht weiter',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
