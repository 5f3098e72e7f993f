import type { BarView } from './base/BarView.ts';

/** The bars around the map, from back to front. */
export const BARS = [
  'MainToolBar',
  'BottomToolsBar',
  'ResourcesBar',
  'TopToolsBar',
  'LeftToolBar',
  'TaskBar',
  'RightToolsBar',
  'TopRightBar',
  'TurnUpToolsBar',
  'FuncPreviewBar',
] as const;

declare module '#core/contributions' {
  interface Feature {
    /** Bars by their class names. Each is made at the start and shown by the maps. */
    bars?: Partial<Record<(typeof BARS)[number], new () => BarView>>;
  }
}
