/**
 * The colours of texts, as numbers and, ending in `_S`, as texts for markup. Goods and names take the colour of their
 * quality through `GoodsQuality`.
 */
export const Color = {
  /** Requirement met, grades, active attributes. */
  A: 0xffb347,
  A_S: '#FFB347',
  /** Enough, time left, owned. */
  B: 0x7ddc8c,
  B_S: '#7DDC8C',
  /** Not enough, expired. */
  C: 0xff7a5c,
  C_S: '#FF7A5C',
  /** At its highest, or nothing owned. */
  D: 0xe8c27a,
  D_S: '#E8C27A',
  /** Attributes of the next grade. */
  E: 0x7fd6ff,
  E_S: '#7FD6FF',
  /** Condition met, ranks and names. */
  F: 0x5fd97a,
  F_S: '#5FD97A',
  /** Counts that suffice on draw buttons. */
  G: 0xebe6d5,
  /** The player's own name among others. */
  H: 0xffeeb4,

  /** Quality 1 to 8, and 11, the golden stars. */
  Q1: 0x9aa7b0,
  Q1_S: '#9AA7B0',
  Q2: 0x5fb56a,
  Q2_S: '#5FB56A',
  Q3: 0x6fadeb,
  Q3_S: '#6FADEB',
  Q4: 0xc397f2,
  Q4_S: '#C397F2',
  Q5: 0xe39a3b,
  Q5_S: '#E39A3B',
  Q6: 0xf48374,
  Q6_S: '#F48374',
  Q7: 0xe8c27a,
  Q7_S: '#E8C27A',
  Q8: 0xf07ab0,
  Q8_S: '#F07AB0',
  Q11: 0xc9f06a,
  Q11_S: '#C9F06A',

  /** Darker, from done (1) to not done (5). */
  DQ1: 0x4fb87b,
  DQ1_S: '#4FB87B',
  DQ2: 0x3f7f6b,
  DQ2_S: '#3F7F6B',
  DQ3: 0x5d6f7a,
  DQ3_S: '#5D6F7A',
  DQ4: 0x7a5f58,
  DQ4_S: '#7A5F58',
  DQ5: 0xd96c5a,
  DQ5_S: '#D96C5A',

  /** Around names and floating messages. */
  storke: 0x161f28,

  x2bff21: 0x2bff21,
  s2bff21: '#2BFF21',
  xff0404: 0xff0404,
  sff0404: '#FF0404',
  x332E2E: 0x332e2e,
  x707070: 0x707070,
  xebe6d5: 0xebe6d5,
} as const;
