import { measureText, TextField } from '#engine';

/** @protocol */
export class TextUtil {
  /** The width of a field's text, were it in one line and in the field's own look. */
  static measureText(field?: TextField | null): number {
    if (!field) return 0;
    return measureText(field.text, { ...lookOf(field), size: field.size - TextField.offset_size });
  }
}

const lookOf = ({ fontFamily, bold, italic }: TextField) => ({ fontFamily, bold, italic });
