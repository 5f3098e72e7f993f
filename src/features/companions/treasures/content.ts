/*
 * Hands the sample's templates, attributes, goods, pictures and German phrases to the content
 * system as one definition.
 */
import { defineContent } from '#content/define';
import {
  treasureAttributes,
  treasureGoods,
  treasurePhrases,
  treasurePictures,
  treasureTemplates,
} from './sample.ts';

export default defineContent({
  templates: { upgradetemp: treasureTemplates, attrtemp: treasureAttributes, itemtemp: treasureGoods },
  pictures: treasurePictures,
  phrases: { de_de: treasurePhrases },
});
