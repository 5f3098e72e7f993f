import { parseMarkup, type TextField, type TextRun } from '#engine';

/** Texts with markup, as the language table has them. */
export class HtmlUtil {
  /** For the `textFlow` of a text field. */
  static getHtmlFlow(text: string): TextRun[] {
    return parseMarkup(text);
  }

  static html2flow(field: TextField, text: string): void {
    field.textFlow = parseMarkup(text);
  }
}
