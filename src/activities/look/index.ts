export * from './bags.tsx';
export * from './land.tsx';
export * from './tracks.tsx';
