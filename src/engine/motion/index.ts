export * from './motion.ts';
export * from './partingPicture.ts';
