import { loadingText } from '../loadingText.ts';

/** Grades of spirit roots, from worst to best: colour, name, and what people say. */
const GRADES: readonly (readonly [color: string, name: string, comment: string])[] = [
  ['#c0c0c0', '废品灵根', '此生与修仙无缘!'],
  ['#8cb28e', '凡品灵根', '此生与修仙无缘!'],
  ['#70ca6f', '下品灵根', '修仙漫漫而远兮!'],
  ['#11e524', '中品灵根', '乃凡间难得一见!'],
  ['#3875b1', '良品灵根', '无数长老争收弟子!'],
  ['#0e64ec', '上品灵根', '百年不出修仙奇才!'],
  ['#b84dc1', '超品灵根', '千载难遇修仙天才!'],
];

/** The one that the pointer always finds. */
export const BEST = GRADES.length - 1;

const part = (color: string, text: string) => `<font color='${color}'>${text}</font>`;

export const gradeName = (grade: number): string => loadingText(GRADES[grade][1]);
export const gradeComment = (grade: number): string => loadingText(GRADES[grade][2]);

/** The news of somebody's test, as rich text. */
export function testResult(grade: number, name: string): string {
  const plain = (text: string) => part('#fff9f2', text);
  return [
    plain(loadingText('道友')),
    part('#fe9142', name),
    plain(loadingText('测出')),
    part(GRADES[grade][0], gradeName(grade)),
    plain(','),
    plain(gradeComment(grade)),
  ].join('');
}
