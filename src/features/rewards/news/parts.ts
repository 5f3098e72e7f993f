/*
 * Registers the renderers that the skins name in their lists, and adds their types to PartKinds.
 * Importing it is enough, as feature.ts does.
 */
import { registerPart } from '#engine';
import { FeedBackItem } from './FeedBackItem.ts';
import { PreRewardGoodsItem } from './PreRewardGoodsItem.ts';
import { PreviewItemRender } from './PreviewItemRender.ts';

const parts = { FeedBackItem, PreRewardGoodsItem, PreviewItemRender };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
