import { words } from '#activities/words';
import { App } from '#core/App';

/** What the snow man is built of, in words. */
export const snowUnit = (): string => words(App.funny.snowmanVo?.p4);
