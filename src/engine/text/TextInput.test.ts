/*
 * Puts a text field on a fresh stage for each test and drives it by typing, taps, touches and
 * locking. A shared log notes each event with the text at that moment, so one comparison checks
 * both order and content.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Stage } from '../display/index.ts';
import { TextInput } from './TextInput.ts';

describe('TextInput', () => {
  let stage: Stage;
  let input: TextInput;
  let heard: string[];

  beforeEach(() => {
    stage = new Stage();
    input = stage.addChild(new TextInput());
    input.width = 200;
    input.height = 30;
    heard = [];
    for (const type of ['focusIn', 'focusOut', 'change'])
      input.addEventListener(type, () => heard.push(`${type} ${input.text}`));
  });

  it('hears what the player types, up to its limit', () => {
    input.text = 'a';
    input.maxChars = 3;
    // Stops before d, since 3 + 1 exceeds the limit of 3; b and c each raise their own change.
    input.type('bcd');
    expect(input.text).toBe('abc');
    expect(heard).toEqual(['focusIn a', 'change ab', 'change abc']);
  });

  it('is focused by a tap, empty as it is, and left by a touch elsewhere', () => {
    stage.tap(input);
    expect(input.focused).toBe(true);
    stage.touch('begin', 300, 300);
    expect(input.focused).toBe(false);
    expect(heard).toEqual(['focusIn ', 'focusOut ']);
  });

  it('cannot be written in while it is locked, or gone', () => {
    input.type('x');
    // Locking blurs the field at once; typing y then fails because focus() refuses a locked field.
    input.editable = false;
    input.type('y');
    input.editable = true;
    input.focus();
    input.removeFromParent();
    input.type('z');
    expect(heard).toEqual(['focusIn ', 'change x', 'focusOut x', 'focusIn x', 'focusOut x']);
  });

  it('shows the prompt only while there is no text', () => {
    // Lifts the fixed 200, so that the width tells which text is shown.
    input.explicitWidth = undefined;
    input.prompt = 'Say something';
    const { width } = input;
    input.text = 'Hi';
    expect(input.width).toBeLessThan(width);
    expect(input.text).toBe('Hi');
    input.text = '';
    expect(input.width).toBe(width);
  });
});
