import { defineContent } from '#content/define';
import { LINES } from '#core/companions/lines';
import { fromBosses } from '../../forge/core/sample/outputs.ts';
import { followers } from '../core/sample/companions.ts';
import { advanceAttributes, advanceTemplates, wakePhrases, wakePictures } from './sample.ts';

const pills = Object.keys(followers).flatMap((type) => LINES[Number(type)]?.pctPill?.tid() ?? []);

export default defineContent({
  templates: { upgradetemp: advanceTemplates, attrtemp: advanceAttributes },
  json: { output_json: Object.fromEntries(pills.map((tid) => [tid, fromBosses])) },
  pictures: wakePictures,
  phrases: { de_de: wakePhrases },
});
