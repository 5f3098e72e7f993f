export * from './bags.tsx';
export * from './tracks.tsx';
