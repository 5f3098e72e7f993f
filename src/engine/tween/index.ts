export * from './Ease.ts';
export * from './Tween.ts';
