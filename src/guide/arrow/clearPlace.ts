import { type DisplayObject, Events, Point, Rect, type Stage } from '#engine';

/** Words that lie on more than this share of a button hide it. */
const HIDDEN = 0.4;
/** Pixels between the points that are looked at: the smallest buttons are larger. */
const STEP = 22;
/** What is larger than this isn't a button, but the ground that all of them stand on. */
const LARGEST = 200;
/** So often the words give way. Where there is no room at all they stay beside what they tell of. */
const TRIES = 6;

/**
 * How far words on the stage move so that they hide nothing that can be tapped: beside it when there is room, or else
 * above it.
 */
export function clearPlace(stage: Stage, words: Rect, target: DisplayObject): Point {
  const place = new Rect(words.x, words.y, words.width, words.height);
  for (let tries = 0; tries < TRIES; tries++) {
    const hidden = hiddenBy(stage, place, target);
    if (!hidden) return new Point(place.x - words.x, place.y - words.y);
    const beside = [hidden.right, hidden.x - words.width]
      .filter((x) => x >= 0 && x + words.width <= stage.stageWidth && Math.abs(x - words.x) < words.width)
      .find((x) => !hiddenBy(stage, new Rect(x, place.y, words.width, words.height), target));
    if (beside === undefined) place.y = hidden.y - words.height;
    else place.x = beside;
    if (place.y < 0) break;
  }
  return new Point();
}

/** The place of a button that the words would hide. */
function hiddenBy(stage: Stage, words: Rect, target: DisplayObject): Rect | undefined {
  const seen = new Set<DisplayObject>();
  for (let y = words.y + 1; y < words.bottom; y += STEP) {
    for (let x = words.x + 1; x < words.right; x += STEP) {
      const button = tappable(stage.hitTest(x, y));
      if (!button || button === target || seen.has(button)) continue;
      seen.add(button);
      const place = button.getBoundsIn(stage);
      const { width, height } = place.intersection(words);
      if (place.height < LARGEST && width * height > HIDDEN * place.width * place.height) return place;
    }
  }
  return undefined;
}

function tappable(hit: DisplayObject | null): DisplayObject | null {
  let object = hit;
  while (object && !object.hasEventListener(Events.TOUCH_TAP)) object = object.parent;
  return object;
}
