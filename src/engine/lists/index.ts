export * from './ArrayCollection.ts';
export * from './ItemEvent.ts';
export * from './ItemRenderer.ts';
export * from './List.ts';
