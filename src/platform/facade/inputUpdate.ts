import { ChannelType } from '#boot/ChannelType';
import { getUrlParameter, isMobile } from '#boot/tavrel';
import { clock, TextInput } from '#engine';

/** Room for the keyboard of a phone. */
const LIFT = '-200px';
const WAIT = 100;

/** On one channel the keyboard covers what is typed: there the whole game moves up as long as a field has the focus. */
export function inputUpdate(): void {
  if (getUrlParameter('zoneKey') !== ChannelType.KELB_XQ || !isMobile()) return;
  const { focus, blur } = TextInput.prototype;
  const after = (input: TextInput, way: string) => {
    const canvas = input.stage?.page?.canvas;
    if (canvas) clock.setTimeout(() => (canvas.style.marginTop = way), WAIT);
  };
  // The field goes first: a phone shows its keyboard only while it still handles the tap.
  TextInput.prototype.focus = function (this: TextInput) {
    focus.call(this);
    after(this, LIFT);
  };
  TextInput.prototype.blur = function (this: TextInput) {
    after(this, '0px');
    blur.call(this);
  };
}
