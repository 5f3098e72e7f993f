import { defineContent } from '#content/define';
import { fromBosses } from '../../forge/core/sample/outputs.ts';
import {
  treasureAttributes,
  treasureGoods,
  treasurePhrases,
  treasurePictures,
  treasureTemplates,
} from './sample.ts';

export default defineContent({
  templates: { upgradetemp: treasureTemplates, attrtemp: treasureAttributes, itemtemp: treasureGoods },
  json: { output_json: Object.fromEntries(treasureGoods.map(({ tid }) => [tid, fromBosses])) },
  pictures: treasurePictures,
  phrases: { de_de: treasurePhrases },
});
