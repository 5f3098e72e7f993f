import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { plaqueFrames } from './families.ts';

const texts = defineTexts({
  en_us: {
    plaque_days: '{}d {}h',
    plaque_hours: '{}h {}m',
    plaque_minutes: '{}m {}s',
  },
  de_de: {
    plaque_days: '{}T {}h',
    plaque_hours: '{}h {}m',
    plaque_minutes: '{}m {}s',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ frames: plaqueFrames, texts });
