import { defineFeature } from '#core/contributions';

declare module '#core/text/textKeys' {
  interface TextKeys {
    chat_celebrities: 0;
  }
}

export default defineFeature({});
