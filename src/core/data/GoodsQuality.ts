/** Name colours from quality 1 on: lighter than the borders, or small names could not be read on dark ground. */
const COLORS = [
  0x9aa7b0, 0x5fb56a, 0x6fadeb, 0xc397f2, 0xe39a3b, 0xf48374, 0xe8c27a, 0xf07ab0, 0x58d6d0, 0xff8a5c,
  0xc9f06a, 0x8fa6ff, 0xffd24a, 0xf4f0ff,
];

const within = (quality: number) => Math.min(Math.max(Math.trunc(quality) || 1, 1), COLORS.length);

/** The qualities of goods, with their colours and pictures. */
export class GoodsQuality {
  static readonly QUALITY_1 = 1;
  static readonly QUALITY_2 = 2;
  static readonly QUALITY_3 = 3;
  static readonly QUALITY_4 = 4;
  static readonly QUALITY_5 = 5;
  static readonly QUALITY_6 = 6;
  static readonly QUALITY_7 = 7;
  static readonly QUALITY_8 = 8;
  static readonly QUALITY_9 = 9;
  static readonly QUALITY_10 = 10;
  static readonly QUALITY_11 = 11;
  static readonly QUALITY_12 = 12;
  static readonly QUALITY_13 = 13;
  static readonly QUALITY_14 = 14;

  static getColorByQuality(quality: number): number {
    return COLORS[within(quality) - 1];
  }

  /** For markup. */
  static getColorStringByQuality(quality: number): string {
    return `#${GoodsQuality.getColorByQuality(quality).toString(16).padStart(6, '0')}`;
  }

  /** The name of a goddess by her stars, for markup. */
  static getColorByGoddessStar(star: number): string {
    return GoodsQuality.getColorStringByQuality(star + 1);
  }

  /** The name of goods on the ground, by quality - 1. */
  static getColorDropByQuality(index: number): number {
    return GoodsQuality.getColorByQuality(index + 1);
  }

  /** The border of a goods cell. */
  static getQualityTexture(quality: number): string {
    return `goods_json.quality_${within(quality)}_png`;
  }

  /** The mark, the name banner and the small badge of a star quality. */
  static getQuaIconByStar(star: number): string {
    return `goods_json.quality_icon_${within(star)}_png`;
  }

  static getQuaBannerByStar(star: number): string {
    return `goods_json.quality_banner_${within(star)}_png`;
  }

  static getQuaSmallIconByStar(star: number): string {
    return `goods_json.quality_small_${within(star)}_png`;
  }
}
