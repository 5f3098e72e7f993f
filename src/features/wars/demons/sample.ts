/*
 * Supplies the sample content for the ark: its demons, the rewards for waves, worship and war
 * matches, and the letters about supports. Reward keys are built from the constants in `rules.ts`,
 * so both stay in step.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { Kind } from '../fairyland/rules.ts';
import { WAVE_PREVIEW, WAVE_STEPS, WORSHIP_PREVIEW } from './rules.ts';

const { TID_JADE_ID: JADE, TID_GOLD_ID: COINS, ENCHANT_STONE, EUQIP_EVO, FENG_HUANG_HUO } = StaticData;

/** Ice and fire in turn, and what each tenth wave is. */
export const demons = [
  { name: 'Frost Imp', german: 'Frostkobold', res: 'demon_4' },
  { name: 'Ember Imp', german: 'Glutkobold', res: 'demon_2' },
  { name: 'Herald of Ice', german: 'Herold des Eises', res: 'boss_ghost_3' },
  { name: 'Herald of Fire', german: 'Herold des Feuers', res: 'boss_phoenix_2' },
] as const;

export const previews: Record<string, string> = {
  ...Object.fromEntries(
    WAVE_STEPS.map((_, index) => {
      // Grades count from 1. Wave 35 has index 3, so it brings 8 ENCHANT_STONE, 4 EUQIP_EVO,
      // 16,000 coins and, as the first step to do so, one FENG_HUANG_HUO.
      const grade = index + 1;
      const great = index > 2 ? `|${FENG_HUANG_HUO},${index - 2}` : '';
      return [
        `${WAVE_PREVIEW}_${grade}`,
        `${ENCHANT_STONE},${2 * grade}|${EUQIP_EVO},${grade}|${COINS},${4000 * grade}${great}`,
      ];
    }),
  ),
  [WORSHIP_PREVIEW]: `${JADE},10|${COINS},5000`,
  [`592_${Kind.INVASION}`]: `${EUQIP_EVO},4|${ENCHANT_STONE},10|${COINS},16000`,
};

/**
 * The letters take consecutive ids from here, so their order matters to `won` and `lost`.
 */
const first = reserveIds('noticetemp', 'demons_invade');
export const letters: Row[] = [
  'The camp war',
  'The camp that you have backed holds the ark. This is your payout.',
  'The camp that you have backed has lost the ark. Next week the odds are new.',
].map((text, index) => ({ tid: first + index, text }));
export const won = { title: first, text: first + 1 };
export const lost = { title: first, text: first + 2 };
