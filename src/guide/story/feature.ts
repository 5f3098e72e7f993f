import { defineFeature } from '#core/contributions';
import { StaticData } from '#core/tables/StaticData';
import { Hush } from './Hush.ts';
import { type StoryEntry, StoryInfo } from './StoryInfo.ts';
import { StoryManager } from './StoryManager.ts';

declare module '#core/App' {
  interface Services {
    story: StoryManager;
  }
}

export default defineFeature({
  services: { story: StoryManager },
  setup() {
    StoryInfo.setup(StaticData.STORIES as Record<string, StoryEntry>);
    new Hush();
  },
});
