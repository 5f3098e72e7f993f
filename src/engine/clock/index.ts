export { engineLog } from '../events/engineLog.ts';
export * from './Clock.ts';
export * from './Timer.ts';
