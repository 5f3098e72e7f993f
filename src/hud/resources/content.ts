import { defineContent } from '#content/define';

export default defineContent({
  texts: {
    en_us: { bar_preview: 'Preview', bar_rank: 'No. {}' },
    de_de: { bar_preview: 'Vorschau', bar_rank: 'Platz {}' },
  },
});
