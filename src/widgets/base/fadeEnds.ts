import { Events, type Scroller } from '#engine';

/** So much of something may be out of sight before it is as faint as it gets. */
const REACH = 24;
const FAINT = 0.25;

/**
 * Lets a line that goes on beyond its room fade out at both ends, so that nothing ends in the middle. `spare` is what may
 * be out of sight unnoticed, such as the rim around a word.
 */
export function fadeEnds(scroller: Scroller, spare = 0): void {
  const line = scroller.viewport;
  const fade = () => {
    const from = scroller.scrollH;
    const to = from + scroller.width;
    for (const part of line?.children ?? []) {
      const hidden = Math.max(from - part.x, part.x + part.width - to) - spare;
      part.alpha = Math.min(Math.max(1 - hidden / REACH, FAINT), 1);
    }
  };
  scroller.addEventListener(Events.CHANGE, fade);
  line?.addEventListener(Events.LAYOUT_COMPLETE, fade);
}
