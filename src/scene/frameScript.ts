/** What happens on the frames from the first to the last one, ends included. */
export type ScriptRow<View> = readonly [first: number, last: number, change: (view: View) => void];

/**
 * A short presentation, told frame by frame:
 *
 *     const pop = frameScript<Pop>([[1, 5, (pop) => { pop.alpha += 0.2; }], [6, 30, (pop) => { pop.y -= 2; }]]);
 *
 * `pop(view, frame)` plays one frame and answers whether there are more.
 */
export function frameScript<View>(rows: readonly ScriptRow<View>[]): (view: View, frame: number) => boolean {
  const end = Math.max(0, ...rows.map(([, last]) => last));
  // Dozens of presentations run at once, so each frame has its changes at hand.
  const changes = Array.from({ length: end + 1 }, (_, frame) =>
    rows.filter(([first, last]) => frame >= first && frame <= last).map(([, , change]) => change),
  );
  return (view, frame) => {
    for (const change of changes[frame] ?? []) change(view);
    return frame < end;
  };
}
