/*
 * Checks text fields mostly by their sizes, which are laid out when they are read and need no
 * drawing. Expected sizes are taken from other texts or fields and not written as pixels, so the
 * tests hold for different fonts. Two tests go further: one hands the node a fake paper, the other
 * sends touches through a stage.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { Container, Stage } from '../display/index.ts';
import { Texture } from '../display/pixi.ts';
import type { Papers } from './Papers.ts';
import { parseMarkup } from './parseMarkup.ts';
import { TextField } from './TextField.ts';

describe('TextField', () => {
  afterEach(() => {
    // The offset is static and would make the letters of later tests smaller too.
    TextField.offset_size = 0;
  });

  it('has its size as soon as the text is set', () => {
    const field = new TextField();
    field.size = 20;
    field.text = 'one';
    const { width, height } = field;
    field.text = 'one and two';
    expect(field.width).toBeGreaterThan(2 * width);
    field.text = 'one\ntwo\nthree';
    // A line may be a fraction of a pixel higher.
    expect(Math.abs(field.height - 3 * height)).toBeLessThan(2);
    field.width = 40;
    field.text = 'one and two';
    expect(field.width).toBe(40);
    expect(field.height).toBe(field.numLines * height);
    expect(field.numLines).toBeGreaterThan(1);
  });

  it('writes smaller what has no room, and as large as before once it has', () => {
    const title = 'Divine Heavenwalk';
    const field = Object.assign(new TextField(), { size: 24, maxLines: 1, shrinks: true, text: title });
    const { textWidth: full, textHeight: high } = field;
    // Letters shrink in steps of 0.05 down to about 0.7, so 85% of the width can be reached
    // without an ellipsis.
    const room = Math.ceil(full * 0.85);
    field.maxWidth = room;
    expect([field.textWidth <= room, field.textHeight < high]).toEqual([true, true]);
    // Not cut: it is as wide as smaller letters make it.
    expect(field.textWidth).toBeGreaterThan(full * 0.75);
    field.text = 'Divine';
    // Each layout starts again from scale 1, so nothing of the earlier shrinking stays.
    expect(field.textHeight).toBe(high);
    // A second line is for a second word, not for the end of a long one.
    Object.assign(field, { maxLines: 2, text: title.replace(' ', '') });
    // Two lines would be allowed, but a layout that cuts a word counts as too large, so the
    // letters shrink until the word fits on one.
    expect(field.numLines).toBe(1);
  });

  it('draws even the longest text whole, on a picture that every graphics card takes', () => {
    const field = new TextField();
    field.text = 'line\n'.repeat(1000);
    let rows = 0;
    const paper = {
      texture: Texture.EMPTY,
      suits: () => false,
      draw: (_width: number, height: number) => {
        rows = height;
      },
      giveBack() {},
    };
    field.node.prepare({ take: () => paper } as unknown as Papers, 2);
    expect(rows).toBeGreaterThan(0);
    expect(rows).toBeLessThanOrEqual(4096);
    // The drawing stops at 4096 rows, yet the quad must still cover the full height of the field.
    expect(field.node.quad.maxY).toBeGreaterThanOrEqual(field.height);
  });

  it('grows its parent, also after texts that changed nothing', () => {
    const parent = new Container();
    const field = parent.addChild(new TextField());
    field.text = '10:00';
    const { width } = parent;
    // The size stays the same, so refresh() returns early and keeps what it reported. If that were
    // cleared here, the longer text below would not reach the parent.
    field.text = '09:59';
    expect(parent.width).toBe(width);
    field.text = '09:59 left';
    expect(parent.width).toBe(field.width);
    expect(parent.width).toBeGreaterThan(width);
  });

  it('wraps at its largest width', () => {
    const field = new TextField();
    field.text = 'Defeat the mountain spirits';
    const { height } = field;
    // Counts only while no width is set; a given width goes before it.
    field.maxWidth = 100;
    expect(field.width).toBeLessThanOrEqual(100);
    expect(field.height).toBeGreaterThan(height);
  });

  it('draws every size smaller by the offset and reads it as set', () => {
    const [plain, reduced] = [new TextField(), new TextField()];
    plain.size = 20;
    plain.text = 'Jade Ravine';
    const { textWidth } = plain;
    TextField.offset_size = 2;
    reduced.size = 30;
    // The run's own size goes before the field's 30: 22 less the offset of 2 is the 20 of the
    // plain field.
    reduced.textFlow = [{ text: 'Jade Ravine', size: 22 }];
    expect(reduced.size).toBe(30);
    expect(reduced.textWidth).toBe(textWidth);
    // 2 less 2 leaves letters of size 0, and so no width.
    reduced.size = 2;
    reduced.text = 'Jade Ravine';
    expect(reduced.textWidth).toBe(0);
  });

  it('takes plain text as it is, in place of all runs', () => {
    const field = new TextField();
    field.textFlow = parseMarkup('<b>bold</b> text');
    expect(field.text).toBe('bold text');
    // The same words as before, but they came as runs: the setter may skip equal text only when
    // the old one was plain too.
    field.text = 'bold text';
    expect(field.textFlow).toEqual([{ text: 'bold text' }]);
    field.text = '<b>x</b>';
    expect(field.text).toBe('<b>x</b>');
    field.text = undefined as unknown as string;
    expect(field.text).toBe('');
  });

  it('raises the link that is tapped', () => {
    const stage = new Stage();
    const field = stage.addChild(new TextField());
    const links: unknown[] = [];
    field.addEventListener('link', (event) => links.push(event.data));
    Object.assign(field, { x: 50, y: 100, width: 400, size: 20, textAlign: 'right' });
    field.textFlow = parseMarkup(
      "<a href='event:0'>Accept</a> this offer or<br/><a href='event:1'><u>refuse it</u></a>",
    );
    const tap = (x: number, y: number) => {
      stage.touch('begin', x, y);
      stage.touch('end', x, y);
    };
    // The lines end at 50 + 400 = 450, so the wider one, which is the first, begins here.
    const left = 450 - field.textWidth;
    tap(left + 10, 110);
    tap(440, 110 + 24);
    // On words of the first line that have no link, and more than the slack of 10 away from either
    // link.
    tap(430, 108);
    // Inside the field, but far left of the letters.
    tap(100, 110);
    expect(links).toEqual(['0', '1']);
  });
});
