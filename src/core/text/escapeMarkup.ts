const entities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Other people's words as they are, inside a text with markup. */
export function escapeMarkup(text: string | number): string {
  return String(text).replace(/[&<>"']/g, (sign) => entities[sign]);
}

/** A value that brings markup of its own into a text. */
export class Markup {
  constructor(readonly text: string) {}

  toString(): string {
    return this.text;
  }
}

/** Marks a value for a text with markup: it is ours, and its tags count. Never for what players write. */
export function markup(text: string): Markup {
  return new Markup(text);
}

/** Other people's words for a text that will be parsed, whether that has markup of its own or none. */
export function quoted(text: string | number): Markup {
  return markup(escapeMarkup(text));
}
