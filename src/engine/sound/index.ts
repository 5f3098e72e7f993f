export * from './Sound.ts';
export * from './SoundChannel.ts';
