/*
 * Takes two inputs in a row through the turn of a phone, and checks how the page was last fitted.
 * The window's numbers play the turn and the keyboard, and fitPage does nothing while isWriting
 * holds.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { clock } from '../clock/index.ts';
import { type DisplayObject, Point, type Stage } from '../display/index.ts';
import { PageInput } from './PageInput.ts';

afterEach(() => vi.unstubAllGlobals());

it('leaves a phone upright that was turned while somebody wrote, and wrote again before the keyboard had gone', () => {
  clock.manual = true;
  const element = () => ({
    style: {},
    ...Object.fromEntries(
      ['addEventListener', 'removeEventListener', 'remove', 'focus', 'setSelectionRange'].map((name) => [
        name,
        () => {},
      ]),
    ),
  });
  // Without a visualViewport the picture does not rise for a keyboard.
  const window = { innerWidth: 800, innerHeight: 150 };
  vi.stubGlobal('window', window);
  vi.stubGlobal('document', { createElement: element, body: { append() {} } });
  let isOnSide = true;
  let isWriting = false;
  const fitPage = () => {
    if (!isWriting) isOnSide = window.innerWidth > window.innerHeight;
  };
  const page = { fit: fitPage, canvas: element(), toPage: () => new Point() } as unknown as NonNullable<
    Stage['page']
  >;
  const object = { isVisible: true, localToGlobal: () => new Point() } as unknown as DisplayObject;
  const write = () => {
    isWriting = true;
    const options = {
      text: '',
      multiline: false,
      maxChars: 0,
      style: {},
      onInput() {},
      onEnter() {},
      onBlur() {},
    };
    return new PageInput(object, page, options);
  };
  const end = (input: PageInput) => {
    isWriting = false;
    input.remove();
    // Past the 500 of TAP, so that the delayed fit of remove() runs.
    clock.advance(600);
  };

  const first = write();
  Object.assign(window, { innerWidth: 400, innerHeight: 350 });
  // The width went from 800 to 400, so the page is fitted, but 400 is still more than 350: it
  // stays on its side.
  end(first);
  const second = write();
  window.innerHeight = 800;
  fitPage();
  // The width is 400 from start to end this time; the fit comes only because 800 is more than 400.
  end(second);
  expect(isOnSide).toBe(false);
});
