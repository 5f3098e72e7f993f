import { defineContent } from '#content/define';

export default defineContent({
  texts: {
    en_us: { track_grade: 'Grade', track_great: 'Next great reward' },
    de_de: { track_grade: 'Rang', track_great: 'Nächste große Belohnung' },
  },
});
