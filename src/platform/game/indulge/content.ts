import { defineContent } from '#content/define';

export default defineContent({
  texts: {
    en_us: { indulge_verify: 'Only players who have verified their identity can make payments.' },
    de_de: { indulge_verify: 'Bezahlen kann nur, wer sich ausgewiesen hat.' },
  },
});
