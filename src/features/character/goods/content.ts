import { defineContent } from '#content/define';
import { boxGoods, boxPreviews } from './sample/boxes.ts';
import { gear, gearAttributes } from './sample/gear.ts';
import { items } from './sample/items.ts';

export default defineContent({
  templates: {
    itemtemp: [...gear, ...items, ...boxGoods],
    attrtemp: gearAttributes,
    previewtemp: boxPreviews,
  },
});
