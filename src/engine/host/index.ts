export * from './backButton.ts';
export * from './externalInterface.ts';
export * from './localStore.ts';
export * from './onOnline.ts';
export * from './page.ts';
export * from './readZip.ts';
export * from './wakeLock.ts';
