import { theme } from '#engine/ui/theme';
import type { SkinTable, ThemeAdapter } from './ThemeAdapter.ts';

/** Fills the game's theme with what the adapter gets. Rejects when there is none or it can't be read. */
export async function loadTheme(adapter: ThemeAdapter, url: string): Promise<void> {
  const content = await new Promise<SkinTable | string>((found, missing) => {
    adapter.getTheme(url, found, () => missing(new Error(`There is no skin theme at ${url}`)));
  });
  theme.add(typeof content === 'string' ? JSON.parse(content) : content);
}
