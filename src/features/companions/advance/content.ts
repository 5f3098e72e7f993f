import { defineContent } from '#content/define';
import { advanceAttributes, advanceTemplates, wakePhrases, wakePictures } from './sample.ts';

export default defineContent({
  templates: { upgradetemp: advanceTemplates, attrtemp: advanceAttributes },
  pictures: wakePictures,
  phrases: { de_de: wakePhrases },
});
