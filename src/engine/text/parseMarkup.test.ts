/*
 * Checks that parseMarkup turns tags into styled runs, keeps unrecognised markup readable and
 * stays quick on long repetitive input. The first table compares whole runs, the second only the
 * text that is left to see.
 */
import { describe, expect, it } from 'vitest';
import { parseMarkup } from './parseMarkup.ts';

describe('parseMarkup', () => {
  it.each([
    ['plain text', [{ text: 'plain text' }]],
    [
      `Need <font color='#d50000' size="20">20</font> <font color=0x5fb56a>jade</font>`,
      [
        { text: 'Need ' },
        { text: '20', color: 0xd50000, size: 20 },
        { text: ' ' },
        { text: 'jade', color: 0x5fb56a },
      ],
    ],
    [
      `<font color='#fff'><b>one</b> <i>two</i></font><br/>three\nfour`,
      [
        { text: 'one', color: 0xffffff, bold: true },
        { text: ' ', color: 0xffffff },
        { text: 'two', color: 0xffffff, italic: true },
        { text: '\nthree\nfour' },
      ],
    ],
    [`<a href="event:gate 1"><u>Go</u></a>`, [{ text: 'Go', link: 'gate 1', underline: true }]],
    ['&lt;b&gt; Tom &amp; Jerry &#39;&#x4e2d; &nope; R&D', [{ text: "<b> Tom & Jerry '中 &nope; R&D" }]],
  ])('reads %s', (markup, runs) => {
    expect(parseMarkup(markup)).toEqual(runs);
  });

  // A tag counts only when it is complete: an unclosed quote leaves it standing as text. A
  // complete tag with useless values, such as a size of -4, still disappears but changes nothing.
  it.each([
    ['I <3 you, a<b && b>c', 'I <3 you, a<b && b>c'],
    ['</font></b>x</u>', 'x'],
    ["<font color='#zz' size='-4'>x", 'x'],
    ["<font color='red>never closed", "<font color='red>never closed"],
    ['<script>alert(1)</script>', '<script>alert(1)</script>'],
    ['&#0;&#99999999;&#x110000;', '&#0;&#99999999;&#x110000;'],
    [undefined as unknown as string, ''],
  ])('keeps what a player wrote: %s', (markup, shown) => {
    const runs = parseMarkup(markup);
    expect(runs.map(({ text }) => text).join('')).toBe(shown);
  });

  it('takes no time for a text made to be slow', () => {
    // On a busy machine the time on the wall says little.
    const start = process.cpuUsage();
    // None of these parts holds a closing bracket or a semicolon, so the patterns start over and
    // over without ever finding a whole tag or entity.
    for (const part of ['<font ', '<b      ', '<font color="', "<a href='", '<b', '&#', '<font a='])
      parseMarkup(part.repeat(5000));
    const { user, system } = process.cpuUsage(start);
    // cpuUsage counts microseconds, so the limit is one second of processor time for all the texts
    // together.
    expect((user + system) / 1000).toBeLessThan(1000);
  });
});
