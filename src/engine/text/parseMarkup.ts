/*
 * Turns text with a few HTML-like tags into runs that carry their own look. A single pass over the
 * tags writes the decoded text between them with the look on top of a stack. An opening tag pushes
 * the look around it with its own changes on top, and a closing tag cuts the stack back.
 */
import type { TextRun } from './TextRun.ts';

type Look = Omit<TextRun, 'text'>;
type Attributes = Record<string, string>;

/**
 * Each entry returns only what its tag sets, so the rest is inherited. Every name that tagPattern
 * accepts, after its alias, needs an entry here, except br, which is handled before the lookup.
 */
const styles: Record<string, (attributes: Attributes) => Look> = {
  font: ({ color, size }) => {
    const look: Look = {};
    const rgb = parseColor(color);
    if (rgb !== undefined) look.color = rgb;
    // A missing or unreadable size becomes NaN, which fails this comparison, so the size from
    // outside stays in force.
    if (Number(size) > 0) look.size = Number(size);
    return look;
  },
  b: () => ({ bold: true }),
  i: () => ({ italic: true }),
  u: () => ({ underline: true }),
  a: ({ href = '' }) => ({ link: href.replace(/^event:/, '') }),
};
const aliases: Record<string, string> = { strong: 'b', em: 'i' };

const value = `"[^"]*"|'[^']*'|[^\\s"'<>]+`;
/**
 * The groups are the closing slash, the name, and all attributes as one text, which
 * attributePattern takes apart later.
 */
const tagPattern = new RegExp(
  `<(/?)(font|strong|em|br|[abiu])((?:\\s+[a-z]+\\s*=\\s*(?:${value}))*)\\s*/?>`,
  'gi',
);
const attributePattern = new RegExp(`([a-z]+)\\s*=\\s*(${value})`, 'gi');
const entities: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: '\u00a0' };

/**
 * Turns markup into runs. It is also fed what players write: whatever is no tag of ours stays visible as text,
 * a tag that is never closed holds to the end, and a closing tag without an opening one does nothing.
 */
export function parseMarkup(text: string): TextRun[] {
  const source = String(text ?? '');
  const runs: TextRun[] = [];
  // The bottom entry is the plain look and is never closed, so the stack always has a top.
  const open: { name: string; look: Look }[] = [{ name: '', look: {} }];
  let written: Look | undefined;

  function write(piece: string) {
    if (!piece) return;
    const { look } = open.at(-1)!;
    // Looks are compared by identity: 'a<b></b>b' gives the single run 'ab', because the same
    // plain look is on top again and nothing was written in between.
    if (look === written) runs.at(-1)!.text += piece;
    else runs.push({ text: piece, ...look });
    written = look;
  }

  let end = 0;
  for (const tag of source.matchAll(tagPattern)) {
    // Entities are decoded only after the tags were found, so '&lt;b&gt;' shows as '<b>' and
    // cannot become a tag.
    write(decodeEntities(source.slice(end, tag.index)));
    end = tag.index + tag[0].length;
    const lower = tag[2].toLowerCase();
    const name = aliases[lower] ?? lower;
    if (name === 'br') write('\n');
    else if (tag[1]) {
      const index = open.findLastIndex((entry) => entry.name === name);
      // Tags left open inside the closed one end with it: in '<b><i>x</b>y' the y is plain.
      if (index > 0) open.length = index;
    } else {
      open.push({ name, look: { ...open.at(-1)!.look, ...styles[name](parseAttributes(tag[3])) } });
    }
  }
  write(decodeEntities(source.slice(end)));
  return runs;
}

function parseAttributes(text: string): Attributes {
  const attributes: Attributes = {};
  for (const [, name, quoted] of text.matchAll(attributePattern)) {
    attributes[name.toLowerCase()] = decodeEntities(quoted.replace(/^(["'])(.*)\1$/s, '$2'));
  }
  return attributes;
}

/** '#d50000', '0xd50000', 'd50000' or '#d00'. */
function parseColor(text = ''): number | undefined {
  const digits = /^(?:#|0x)?([0-9a-f]{6}|[0-9a-f]{3})$/i.exec(text.trim())?.[1];
  if (!digits) return undefined;
  // Three digits are doubled one by one, so 'd00' is read as 'dd0000'.
  return Number.parseInt(digits.length === 3 ? digits.replace(/./g, '$&$&') : digits, 16);
}

function decodeEntities(text: string): string {
  if (!text.includes('&')) return text;
  return text.replace(/&(?:#(\d{1,7})|#x([0-9a-f]{1,6})|([a-z]+));/gi, (entity, decimal, hex, name) => {
    if (name) return entities[name.toLowerCase()] ?? entity;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    // String.fromCodePoint throws above 0x10ffff, which the digits allowed by the pattern can
    // exceed, so such codes stay as written, and so does 0.
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : entity;
  });
}
