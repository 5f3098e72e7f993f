/*
 * Shortens amounts for display and reads single bits out of masks. The short forms hand their
 * value and a list of scales to `scaledNumber`, which takes the first scale whose `from` is
 * reached, so scales stand from the largest threshold down. The methods differ in where shortening
 * starts, how many decimals stay and whether the rest is cut or rounded. No state is kept here;
 * unit names and digit marks come from the language.
 */
import { GMath } from './GMath.ts';
import { grouped } from './marked.ts';
import { cutPart, type Scale, scaledNumber } from './scaledNumber.ts';

const TEN_THOUSAND = 10_000;
const HUNDRED_MILLION = 100_000_000;

const hundredMillions = (decimals: number): Scale => ({
  from: HUNDRED_MILLION,
  unit: HUNDRED_MILLION,
  decimals,
});
const tenThousands = (from: number, decimals: number): Scale => ({ from, unit: TEN_THOUSAND, decimals });

/** Short forms of large numbers, and bits. */
export class NumberUtil {
  static readonly num5 = TEN_THOUSAND;
  static readonly num6 = 100_000;
  static readonly num7 = 1_000_000;
  static readonly num8 = 10_000_000;
  static readonly num9 = HUNDRED_MILLION;

  /** Written out, its thousands apart: 12,400. */
  static grouped(value: number): string {
    return grouped(value);
  }

  static toString(value = 0, decimals = 1): string {
    if (value < NumberUtil.num5) return grouped(GMath.toFixed(value, decimals));
    // 123456 reaches only the second scale: 1234560 / 10000 is cut to 123, which gives 12.3.
    return scaledNumber(value, hundredMillions(decimals), tenThousands(NumberUtil.num5, decimals));
  }

  /** As `toString`, but up to 99999 written out. */
  static toString1(value: number, decimals = 1): string {
    if (value < NumberUtil.num6) return grouped(GMath.toFixed(value, decimals));
    return scaledNumber(value, hundredMillions(decimals), tenThousands(NumberUtil.num6, decimals));
  }

  /** In ten thousands, as a number. */
  static consverWan(value: number, decimals = 1): number {
    return value >= TEN_THOUSAND ? cutPart(value, TEN_THOUSAND, decimals) : value;
  }

  static getDamageString(value = 0): string {
    return scaledNumber(
      value,
      hundredMillions(1),
      tenThousands(NumberUtil.num7, 0),
      tenThousands(NumberUtil.num5, 1),
    );
  }

  static getGoldString(value = 0, decimals = 1): string {
    return scaledNumber(
      value,
      hundredMillions(decimals),
      tenThousands(NumberUtil.num8, 0),
      tenThousands(NumberUtil.num6, decimals),
    );
  }

  static getDiamondString(value = 0, places = 2): string {
    // `places` pads what was cut to two decimals, 125000 to 12.50, but whole multiples of the unit
    // stay bare: 120000 gives 12.
    return scaledNumber(
      value,
      { ...hundredMillions(2), places },
      { ...tenThousands(NumberUtil.num5, 2), places },
    );
  }

  static conversCount2(value = 0, zeroAsText = false): string {
    if (value < 1) return zeroAsText ? '0' : '';
    // A tenth is kept only when the remainder reaches 1000: 10500 gives 1, and 15000 gives 1.5.
    const decimals = value % TEN_THOUSAND >= 1000 ? 1 : 0;
    return scaledNumber(value, { ...tenThousands(NumberUtil.num5, decimals), rounded: decimals > 0 });
  }

  static goodsCount(value: number): string {
    return scaledNumber(value, { ...hundredMillions(1), rounded: true }, tenThousands(NumberUtil.num6, 0));
  }

  /** One bit of a mask: 0 or 1. Masks beyond 32 bits have as many as they have digits. */
  static getBitByNumber(value: number, bit: number): 0 | 1 {
    // `>>>` reads negative words as unsigned but sees 32 bits only, so longer masks are divided
    // instead. The modulo lets `getBitByArr` pass its whole index: 33 is bit 1 of the second word.
    const set = value < 2 ** 32 ? (value >>> (bit % 32)) & 1 : Math.floor(value / 2 ** bit) % 2;
    return set ? 1 : 0;
  }

  /** One bit of a mask that is a list of 32-bit words. */
  static getBitByArr(words: readonly number[], index: number): 0 | 1 {
    return NumberUtil.getBitByNumber(words[Math.floor(index / 32)] ?? 0, index);
  }

  static formatLotteryNum(value: number | string): string {
    return String(value).padStart(6, '0');
  }
}
