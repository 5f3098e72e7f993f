export * from './bags.tsx';
