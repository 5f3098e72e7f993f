/*
 * Checks how layoutText breaks styled runs into lines, and how measureText treats the digits of
 * titles. Most cases use two helpers: one makes a run in the body font from a plain string, the
 * other lays runs out and reduces each line to its joined text and its width. The limits in the
 * cases are pixels for these fonts at size 16, so other fonts may need other numbers.
 */
import { describe, expect, it } from 'vitest';
import { fonts } from './fonts.ts';
import { layoutText, type RunStyle, type StyledText } from './layoutText.ts';
import { measureText } from './measureText.ts';

/**
 * Each call makes a new style object. layoutText merges neighbouring pieces only when they share
 * the same object, so two runs made here stay separate even if they look alike.
 */
function styled(text: string, size = 16): StyledText {
  const style: RunStyle = {
    font: fonts.css(fonts.body, size),
    size,
    baseline: 0.92,
    color: 0,
    underline: false,
    link: undefined,
  };
  return { text, style };
}

/**
 * Without a width only line breaks in the text end a line, and a maxLines of 0 sets no limit.
 */
function linesOf(runs: StyledText[], width?: number, maxLines = 0) {
  const layout = layoutText(runs, { width, maxLines, lineSpacing: 0 });
  return layout.lines.map((line) => ({
    text: line.fragments.map(({ text }) => text).join(''),
    width: line.width,
  }));
}

describe('layoutText', () => {
  it.each([
    ['words', 'Defeat the mountain spirits of Jade Ravine before the sun is down.'],
    ['a word without end', 'see https://example.org/aVeryLongAddressWithoutAnyPlaceToBreakItAtAll ok'],
  ])('wraps %s within the width and loses nothing', (_, text) => {
    const lines = linesOf([styled(text)], 120);
    expect(lines.length).toBeGreaterThan(1);
    // The half pixel is the tolerance that layoutText adds to the width before it wraps.
    expect(Math.max(...lines.map((line) => line.width))).toBeLessThanOrEqual(120.5);
    // Wrapping trims the spaces at the end of a line, so both sides are compared without spaces.
    expect(
      lines
        .map((line) => line.text)
        .join('')
        .replaceAll(' ', ''),
    ).toBe(text.replaceAll(' ', ''));
    for (const line of lines) expect(line.text).not.toMatch(/^ | $/);
  });

  it('keeps a word whole that changes its colour on the way', () => {
    // One word is spread over three runs. The paragraph is cut into words as one joined text, so
    // the borders between runs are no places to wrap.
    const runs = [styled('You are the wan'), styled('der'), styled('er of clouds')];
    expect(linesOf(runs, 90).map((line) => line.text)).toEqual(['You are the', 'wanderer of', 'clouds']);
  });

  it('leaves what is gained beside its name while there is room for both', () => {
    const gains = [styled('Attack +12  Dodge +14')];
    // A word that begins with a plus and a digit is tied to the word before it while both fit in a
    // line. At 125 that keeps each pair whole; at 50 no pair fits, so every word stands alone.
    expect(linesOf(gains, 125).map((line) => line.text)).toEqual(['Attack +12', 'Dodge +14']);
    expect(linesOf(gains, 50).map((line) => line.text)).toEqual(['Attack', '+12', 'Dodge', '+14']);
  });

  it('does not wrap a text in a field of its own width', () => {
    for (let size = 10; size < 30; size++) {
      const text = styled('Wandering Cloud, 12:04:31', size);
      const [line] = linesOf([text]);
      expect(linesOf([text], line.width)).toHaveLength(1);
    }
  });

  it('ends in an ellipsis where the lines run out', () => {
    const lines = linesOf([styled('Defeat the mountain spirits '), styled('of Jade Ravine')], 130, 2);
    expect(lines).toHaveLength(2);
    expect(lines[1].text).toMatch(/\w…$/);
    expect(lines[1].width).toBeLessThanOrEqual(130.5);
    // No width is given here, so the ellipsis comes from the dropped second line alone and no
    // letter has to go.
    expect(linesOf([styled('one\ntwo')], undefined, 1)[0].text).toBe('one…');
  });

  it('has room for the largest run of a line', () => {
    const { height, lines } = layoutText([styled('small '), styled('LARGE', 40), styled('\nsmall')], {
      lineSpacing: 5,
      maxLines: 0,
    });
    // The run of size 40 sets the height of the first line: 40 * 1.2 = 48, plus 5 of spacing puts
    // the second line at 53. The spacing is not added after the last line, so the total is 53 +
    // 19.2 = 72.2.
    expect(lines[1].y).toBe(40 * 1.2 + 5);
    expect(height).toBeCloseTo(40 * 1.2 + 5 + 16 * 1.2);
  });

  it('leaves the digits of a title to the body, whose 1 is no stroke and 0 no ring', () => {
    const widthIn = (family: string, text: string) => measureText(text, { fontFamily: family, size: 40 });
    const { title, body } = fonts;
    expect(widthIn(title, '1')).toBe(widthIn(title, '0'));
    // Digits are measured in the body font and scaled, while the letters around them keep the
    // width of the title font.
    expect(widthIn(title, 'VIP 10')).toBeCloseTo(widthIn(title, 'VIP ') + 1.06 * widthIn(body, '10'));
    expect(widthIn(title, 'VIP')).not.toBeCloseTo(widthIn(body, 'VIP'));
  });
});
