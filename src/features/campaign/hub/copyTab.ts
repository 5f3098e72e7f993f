import { campaignGates } from '#core/gates/campaignGates';
import { type Gate, gate } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import type { TabRow } from '#widgets/base/tabs';

/** The tabs of the trials, by the numbers that everybody calls them by. */
export const CopyTab = {
  DEMON_TOWER: 0,
  FAIRY_SUIT: 1,
  MATERIAL: 2,
  TEAM_COPY: 3,
  SWORD: 4,
  BEASTS: 5,
  GOD_SPIRIT: 6,
  DARK_CAVE: 7,
} as const;
export type CopyTab = (typeof CopyTab)[keyof typeof CopyTab];

/** The buttons that lessons and the server's switches know. */
const BUTTONS: Record<CopyTab, string> = {
  0: 'muitPlayerBtn',
  1: 'fairySuitBtn',
  2: 'campBtn',
  3: 'taleBtn',
  4: 'swordBtn',
  5: 'animalBtn',
  6: 'psBtn',
  7: 'darkCaveBtn',
};
const SWITCHES: Partial<Record<CopyTab, number>> = { 0: 6021, 1: 6020, 4: 6022, 5: 6018, 7: 1170 };

interface CopyRow extends Omit<TabRow, 'index' | 'button' | 'gates'> {
  /** Beside its switch, which hides it, and the gates that say why. */
  gates?: () => (Gate | false)[];
}

/** A tab of the trials: `tabs: { [UIConst.CAMPAIGN]: [copyTab(CopyTab.MATERIAL, { id: 'MaterialFrame', … })] }`. */
export function copyTab(index: CopyTab, { gates, ...row }: CopyRow): TabRow {
  const id = SWITCHES[index];
  return {
    index,
    button: BUTTONS[index],
    ...row,
    gates: () => [id !== undefined && gate(() => isopen(id)), ...(gates?.() ?? []), ...campaignGates(index)],
  };
}
