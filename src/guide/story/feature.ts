import { defineFeature } from '#core/contributions';
import { resources } from '#engine';
import { putBarsAside } from './barsAside.ts';
import { type StoryEntry, StoryInfo } from './StoryInfo.ts';
import { StoryManager } from './StoryManager.ts';

declare module '#core/App' {
  interface Services {
    story: StoryManager;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    story_skip: 0;
  }
}

export default defineFeature({
  services: { story: StoryManager },
  setup() {
    StoryInfo.setup(resources.get<Record<string, StoryEntry>>('story_json') ?? {});
    putBarsAside();
  },
});
