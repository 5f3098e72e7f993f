import { defineContent } from '#content/define';
import { news, noticeId } from './sample/news.ts';

export default defineContent({
  templates: { noticetemp: news.map(({ text }, index) => ({ tid: noticeId(index), text })) },
  texts: {
    en_us: { chat_sealed: '{} can no longer chat' },
    de_de: { chat_sealed: '{} darf nicht mehr chatten' },
  },
});
