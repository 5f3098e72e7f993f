import { App } from '#core/App';
import { TOKEN } from '../records.ts';

/** What the red bags of friends hold, in tokens. */
export const tokensIn = (): number => (App.share.redExcractVo.money ?? 0) / TOKEN;

/** There is at least one whole token to take out. */
export const isPotFull = (): boolean => tokensIn() >= 1;
