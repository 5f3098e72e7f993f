/*
 * Brings in the texts of the video event in both languages, the rows for its tasks and rewards,
 * and the pictures for the prize labels. The keys under `phrases` are English task titles and must
 * match those in the sample letter for letter.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { videoRewards, videoTasks } from './sample.ts';

const texts = defineTexts({
  en_us: {
    video_entry: 'Videos',
    video_title: 'On Camera',
    video_scene: 'Film your feats',
    video_tasks: 'Tasks',
    video_gifts: 'Gifts',
    video_prizes: 'To be won',
  },
  de_de: {
    video_entry: 'Videos',
    video_title: 'Vor der Kamera',
    video_scene: 'Filme deine Taten',
    video_tasks: 'Aufgaben',
    video_gifts: 'Geschenke',
    video_prizes: 'Das gibt es zu gewinnen',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * With `SHARE_VIDEO_GO` set, the entry no longer depends on `isTxVideo`. The two frames belong to
 * the labels 2 and 3.
 */
export default defineContent({
  templates: { tasktemp: videoTasks, previewtemp: videoRewards },
  constants: { StaticData: { SHARE_VIDEO_GO: true } },
  frames: ['core_json.item_lab1_png', 'core_json.item_lab2_png'],
  phrases: {
    de_de: {
      'Share the game 5 times': 'Teile das Spiel 5-mal',
      'Cast 20 great arts': 'Wirke 20 große Künste',
    },
  },
  texts,
});
