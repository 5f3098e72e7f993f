/** How a carousel is laid out and moves. */
export class BaseSunRotateVo {
  /** The way it turns by itself: clockwise or against it. */
  direction: 'CW' | 'ACW' = 'CW';
  /** The box around the ellipse. */
  width = 400;
  height = 120;
  /** The scale of items at the front and at the back. */
  maxScale = 1.1;
  minScale = 0.8;
  /** "AUTO" turns by itself, "HAND" waits for the player. */
  model: 'AUTO' | 'HAND' = 'HAND';
  /** In 6 degrees a second. */
  rotateSpeed = 5;
}
