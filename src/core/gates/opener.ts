import { UIManager } from '../screens/UIManager.ts';
import type { ScreenId } from '../tables/UIConst.ts';
import { isFrameOpen } from './frameCheck.ts';
import { areOpen, type Gate, passes } from './passes.ts';

interface Options {
  /** The tab that opens when none is asked for. Without one, the screen opens without a tab. */
  tab?: number;
  /**
   * What happens when the screen is open already: it closes, as everywhere, it takes the tab, or it opens anew.
   */
  again?: 'close' | 'take' | 'reopen';
  /** Runs right before the screen opens. */
  before?: () => void;
}

type Gates = (tab: number) => readonly (Gate | false)[];

/**
 * The way to a screen: gates in their order, some of them for one tab only, then the screen itself. Tabs and red dots ask
 * the same gates: `openPetFrame.gates(3)`, `openPetFrame.isOpen(3)`.
 */
export function opener(screen: ScreenId, gates: Gates = () => [], options: Options = {}) {
  const open = (tab = options.tab, ...more: unknown[]): void => {
    if (!passes(...gates(tab ?? 0))) return;
    const ui = UIManager.instance;
    const open = ui.getUIById(screen);
    const params = tab === undefined ? [] : [tab, ...more];
    if (open && options.again === 'reopen') ui.close(screen);
    options.before?.();
    if (options.again === 'take') ui.lead(screen, ...params);
    else ui.open(screen, ...params);
  };
  const isOpen = (tab = options.tab ?? 0): boolean => isFrameOpen(screen) && areOpen(...gates(tab));
  return Object.assign(open, { gates, isOpen });
}
