import { Container, type DisplayObject, Events, Label, Point, Rect, type Stage } from '#engine';

/** Words that lie on more than this share of a button hide it. */
const HIDDEN = 0.4;
/** Pixels between the points that are looked at: the smallest buttons are larger. */
const STEP = 22;
/** What is larger than this isn't a button, but the ground that all of them stand on. */
const LARGEST = 200;
/** So often the words give way. Where there is no room at all they stay beside what they tell of. */
const TRIES = 6;

/**
 * How far words on the stage move so that they hide nothing that can be tapped, and none of its words: beside it when there
 * is room, or else above it. `null` where there is no such place.
 */
export function clearPlace(
  stage: Stage,
  words: Rect,
  target: DisplayObject,
  mayHideWords = false,
): Point | null {
  const place = new Rect(words.x, words.y, words.width, words.height);
  const hiddenIn = (area: Rect) => hiddenBy(stage, area, target, mayHideWords);
  for (let tries = 0; tries < TRIES && place.y >= 0; tries++) {
    const hidden = hiddenIn(place);
    if (!hidden) return new Point(place.x - words.x, place.y - words.y);
    const beside = [hidden.right, hidden.x - words.width]
      .filter((x) => x >= 0 && x + words.width <= stage.stageWidth && Math.abs(x - words.x) < words.width)
      .find((x) => !hiddenIn(new Rect(x, place.y, words.width, words.height)));
    if (beside === undefined) place.y = hidden.y - words.height;
    else place.x = beside;
  }
  return null;
}

/** The place of a button that the words would hide. */
function hiddenBy(stage: Stage, words: Rect, target: DisplayObject, mayHideWords: boolean): Rect | undefined {
  const seen = new Set<DisplayObject>();
  for (let y = words.y + 1; y < words.bottom; y += STEP) {
    for (let x = words.x + 1; x < words.right; x += STEP) {
      const button = tappable(stage.hitTest(x, y));
      if (!button || button === target || seen.has(button)) continue;
      seen.add(button);
      const place = button.getBoundsIn(stage);
      if (place.height >= LARGEST) continue;
      const isHidden = areaOf(place.intersection(words)) > HIDDEN * areaOf(place);
      if (isHidden || (!mayHideWords && hidesWords(stage, words, homeOf(button), target))) return place;
    }
  }
  return undefined;
}

const areaOf = ({ width, height }: Rect) => width * height;

/** What a button says may stand beside it, as in the line of the chat. */
const homeOf = (button: DisplayObject) =>
  button.parent && button.parent.height < LARGEST ? button.parent : button;

function hidesWords(stage: Stage, words: Rect, object: DisplayObject, target: DisplayObject): boolean {
  if (!object.visible || object === target) return false;
  if (object instanceof Label)
    return !!object.text && areaOf(object.getBoundsIn(stage).intersection(words)) > 0;
  return (
    object instanceof Container && object.children.some((child) => hidesWords(stage, words, child, target))
  );
}

function tappable(hit: DisplayObject | null): DisplayObject | null {
  let object = hit;
  while (object && !object.hasEventListener(Events.TOUCH_TAP)) object = object.parent;
  return object;
}
