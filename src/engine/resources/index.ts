export * from './ResourceManager.ts';
export * from './Sheet.ts';
export * from './typeOfUrl.ts';
export * from './types.ts';
