import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { hasBit } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { marked } from '#core/text/marked';

// Cash envelopes, as client and sample server see them. Amounts are in cents.

/** One for each day of the new player. */
export const DAYS = 7;
/** On these days cash is paid out, from a chapter on for each. Afterwards always. */
const PAYDAYS: readonly number[] = [1, 3, 7];

/** What the server tells of the player's envelopes. */
export class RedEnvelopesInfo {
  /** 1 for whoever takes part. */
  qualification = 0;
  /** All that was in the envelopes. */
  tm = 0;
  /** What can be paid out of it. */
  nesm = 0;
  /** The opened envelopes, a bit for each day. */
  sb = 0;
  /** Set once the envelope of the daily pack can be paid out, and once that is done. */
  xjhbm = 0;
  xjhbc = 0;
  /** How the player came to the game. */
  scene?: number | string;
  /** The amounts by their days: `m_1` and so on. Other features keep their marks here, too. */
  [field: `${'m' | 'el'}_${number}`]: number | undefined;
}

export const isOpened = ({ sb }: Pick<RedEnvelopesInfo, 'sb'>, day: number): boolean => hasBit(sb, day - 1);

export const paydayChapters = (): number[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.QQXYX_RED_PACKET_CHAPTER), 'numbers').slice(
    0,
    PAYDAYS.length,
  );

/** Why nothing is paid out today: the key of a text, and its number. */
export function whyNotToday(
  day: number,
  chapter: number,
): ['qqCou_24' | 'qqCou_25', value: number] | undefined {
  const payday = PAYDAYS.indexOf(day);
  if (payday >= 0) {
    const need = paydayChapters()[payday] ?? 0;
    return chapter < need ? ['qqCou_24', need] : undefined;
  }
  const next = PAYDAYS.find((one) => one > day);
  return next ? ['qqCou_25', next - day] : undefined;
}

/** Cents in currency units, with all their places. */
export const inYuan = (cents = 0): string => marked((cents * 0.01).toFixed(2));
