export { fonts } from './fonts.ts';
export { measureText, type TextStyle } from './measureText.ts';
export type { TextAlign } from './paintText.ts';
export { parseMarkup } from './parseMarkup.ts';
export { TextField, type TextLook } from './TextField.ts';
export { TextInput } from './TextInput.ts';
export type { TextRun } from './TextRun.ts';

import './TextPipe.ts';
