import { defineContent } from '#content/define';

export default defineContent({
  texts: {
    en_us: { chat_celebrities: 'Only celebrities have these' },
    de_de: { chat_celebrities: 'Die haben nur Berühmtheiten' },
  },
});
