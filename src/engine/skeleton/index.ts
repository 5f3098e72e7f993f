export type { AtlasData, SkeletonData } from './SkeletonData.ts';
export * from './SkeletonDisplay.ts';
export * from './SkeletonFactory.ts';
