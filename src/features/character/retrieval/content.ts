/*
 * Gives the backlog its texts in English and German and its two pictures. The numbers in
 * retrieval_kind_1 and retrieval_kind_2 are the values of Missed, and TodayItem builds the key
 * from them, so a new kind needs a text in both languages.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    retrieval_all: 'Every reward is yours',
    retrieval_done: 'Done for today',
    retrieval_kind_1: 'Sweeps',
    retrieval_kind_2: 'Trials',
    retrieval_later: 'What you leave out today waits here tomorrow, sweeps without their gear and materials',
    retrieval_nothing: 'Nothing missed',
    retrieval_open: 'Still open today',
    retrieval_take: 'Take All Back',
    retrieval_waits: 'Yesterday waits',
  },
  de_de: {
    retrieval_all: 'Jede Belohnung ist dein',
    retrieval_done: 'Für heute getan',
    retrieval_kind_1: 'Überspringen',
    retrieval_kind_2: 'Prüfungen',
    retrieval_later: 'Was du heute auslässt, wartet morgen hier, Übersprungenes ohne Ausrüstung und Material',
    retrieval_nothing: 'Nichts verpasst',
    retrieval_open: 'Heute noch offen',
    retrieval_take: 'Alles zurückholen',
    retrieval_waits: 'Gestern wartet noch',
  },
});

/**
 * Adds the keys to TextKeys for the type checker only; nothing of this runs.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  pictures: {
    'icons/findback/1.png': 'icons/findback/broadsword.png',
    'icons/findback/2.png': 'icons/findback/stone-tower.png',
  },
});
