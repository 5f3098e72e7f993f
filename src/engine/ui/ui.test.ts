/*
 * Checks skins, buttons, toggle groups, layouts, panels, progress bars and label styles on a real
 * Stage, mostly through what a player or a screen would notice. Each test gets a new stage, puts
 * its objects there with `show`, drives them by touches or property writes, and reads back
 * positions, states or a log of events. Importing values from index.ts matters beyond the names,
 * because loading it registers the parts that the skins are built from. The theme, the log's sink
 * and the registered parts are shared by all tests, while the stage is not.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { engineLog } from '../clock/index.ts';
import { type DisplayObject, Shape, Stage } from '../display/index.ts';
import { Events } from '../events/index.ts';
import { Button as ButtonPart, Label as LabelPart } from '../skin/parts.ts';
import { Button } from './Button.ts';
import { Component } from './Component.ts';
import { button, screen } from './fixtures.tsx';
import { Group } from './Group.ts';
import {
  columns,
  type Label,
  Panel,
  ProgressBar,
  ring,
  rows,
  type TileLayout,
  ToggleButton,
  theme,
  tiles,
} from './index.ts';
import { ToggleButtonGroup } from './ToggleButtonGroup.ts';

let stage: Stage;
// The theme outlives a test, but adding a skin under a name it already has just replaces it, so
// repeating this is harmless. Both controls use the same fixture.
beforeEach(() => {
  stage = new Stage();
  theme.add({ 'ui/Button.plain.exml': button, 'ui/ToggleButton.plain.exml': button });
});
afterEach(() => stage.dispose());

/**
 * Records the order in which parts arrive. `seen` is initialised only after the base constructor
 * has returned, so the skin has to be given after construction.
 */
class Screen extends Component {
  yesBtn!: Button;
  buttons!: Group;
  waitingLab!: Label;
  overLab!: Label;
  readonly seen: string[] = [];

  override partAdded(name: string, part: DisplayObject): void {
    this.seen.push(name);
    // The field must already hold the part when the hook runs, so that an override can use it.
    expect(part).toBe((this as unknown as Record<string, unknown>)[name]);
  }
}

/**
 * Layout is run at once, so that a test can read sizes and positions without waiting for a frame.
 */
function show<T extends DisplayObject>(object: T): T {
  stage.addChild(object);
  stage.layoutNow();
  return object;
}

/**
 * Draws a unit square and then stretches it, so the size comes from scaling.
 */
function sized(width: number, height: number): Shape {
  const shape = new Shape().fillRect(0, 0, 1, 1, 0);
  shape.width = width;
  shape.height = height;
  return shape;
}

describe('components', () => {
  test('get their parts as fields, once, from a skin that went through JSON', () => {
    const made = new Screen();
    const complete = vi.fn();
    made.addEventListener(Events.SKIN_COMPLETE, complete);
    // The round trip through JSON proves that a skin is plain data, with no functions or class
    // instances in it.
    made.skinName = JSON.parse(JSON.stringify(screen));
    // Completed by hand before it is shown; going on the stage must not complete it a second time.
    made.completeSkin();
    show(made);
    expect(complete).toHaveBeenCalledTimes(1);
    // A part is named after its children are built, hence the two buttons come before the group
    // that holds them.
    expect(made.seen).toEqual(['yesBtn', 'noBtn', 'buttons', 'waitingLab', 'overLab']);
    expect(made.yesBtn.labelDisplay?.text).toBe('Yes');
    expect([made.width, made.height]).toEqual([400, 300]);
    // Two buttons of the minimum width 80 and a gap of 10 make 170. Centred in 400 that leaves 115
    // on the left; 300 less the bottom 20 and the height 40 gives 240.
    expect([made.buttons.x, made.buttons.y, made.buttons.width]).toEqual([115, 240, 170]);
  });

  test('show parts only in the states that they are for', () => {
    const made = new Screen();
    made.skinName = screen;
    show(made);
    const shown = () => [made.waitingLab.visible, made.overLab.visible];
    expect(shown()).toEqual([false, false]);
    made.skinState = 'waiting';
    expect(shown()).toEqual([true, false]);
    // "closed" is the second state in the label's `showIn` list, so this covers the array form.
    made.skinState = 'closed';
    expect(shown()).toEqual([false, true]);
  });

  test('open without a skin, and say which one is missing', () => {
    const warn = vi.fn();
    engineLog.set(warn);
    const made = new Component();
    // The theme logs a missing path just once, so this path must not be asked for by an earlier
    // test in the same run.
    made.skinName = 'ui/Nowhere.exml';
    show(made);
    expect(warn.mock.calls.flat().join()).toContain('ui/Nowhere.exml');
    engineLog.set(console.warn);
  });

  test('keep their own members when a part is called the same', () => {
    const warn = vi.fn();
    engineLog.set(warn);
    const made = new Component();
    made.skinName = {
      kind: 'Skin',
      children: [
        { kind: 'Group', id: 'children' },
        { kind: 'Group', id: 'item' },
      ],
    };
    show(made);
    // "children" is already a member of the component, so that part gets no field and causes the
    // one warning; "item" is free and becomes a field.
    expect(made.children).toHaveLength(2);
    expect(made).toHaveProperty('item', made.children[1]);
    expect(warn).toHaveBeenCalledTimes(1);
    engineLog.set(console.warn);
  });

  test('replace the parts with those of another skin, below what code has added', () => {
    const made = new Screen();
    made.skinName = screen;
    const own = made.addChild(new Shape());
    show(made);
    const old = made.yesBtn;
    made.skinName = button;
    expect(old.disposed).toBe(true);
    expect(made.yesBtn).toBeUndefined();
    // Last in the list means in front: the new skin's parts go in below the shape that code added.
    expect(made.children.at(-1)).toBe(own);
  });
});

test('labels and buttons show the texts that a skin names by their keys', () => {
  vi.spyOn(theme, 'textOf').mockImplementation((key) => `<${key}>`);
  const row = {
    kind: 'Skin',
    children: [
      LabelPart({ id: 'waitingLab', textKey: '104' }),
      ButtonPart({ id: 'yesBtn', labelKey: '103' }),
    ],
  };
  // The screen is on the stage before it gets its skin, so the texts must be in place without
  // another layout pass.
  const made = show(new Screen());
  made.skinName = row;
  expect([made.waitingLab.text, made.yesBtn.label]).toEqual(['<104>', '<103>']);
});

describe('buttons', () => {
  test('are pale while pressed, also when the finger leaves, and keep what code changed meanwhile', () => {
    const made = show(new Button());
    made.label = 'Go';
    const { x, y } = made.localToGlobal(20, 20);
    stage.touch('begin', x, y);
    expect(made.labelDisplay?.alpha).toBe(0.5);
    // The finger is lifted far outside the button. Leaving the pressed state must still restore
    // the alpha of 1 that was saved on entering it.
    stage.touch('end', 490, 870);
    expect(made.labelDisplay?.alpha).toBe(1);
    stage.touch('begin', x, y);
    // The state wrote 0.5. As the value is now 0.2, SkinStates no longer recognises its own and
    // leaves it alone when the state ends.
    made.labelDisplay!.alpha = 0.2;
    stage.touch('end', x, y);
    expect(made.labelDisplay?.alpha).toBe(0.2);
  });

  test('are never too small for a finger', () => {
    const made = show(new Button());
    Object.assign(made, { x: 100, y: 100, width: 20, height: 20 });
    const tapped = vi.fn();
    made.addEventListener(Events.TOUCH_TAP, tapped);
    // The button spans 100 to 120. A touch 8 to the left still counts, one 12 to the left doesn't.
    for (const x of [92, 88]) {
      stage.touch('begin', x, 110);
      stage.touch('end', x, 110);
    }
    expect(tapped).toHaveBeenCalledTimes(1);
  });

  test.each(['enabled', 'touchEnabled'] as const)('are locked whole by %s', (lock) => {
    const made = show(new Button());
    made.label = 'Pay';
    const tapped = vi.fn();
    made.addEventListener(Events.TOUCH_TAP, tapped);
    // A tap before locking shows that the listener works, so a final count of 1 means that the
    // second tap was swallowed.
    stage.tap(made);
    made[lock] = false;
    stage.tap(made);
    expect(tapped).toHaveBeenCalledTimes(1);
  });

  test('toggle on the tap event, unless a listener of higher priority stops it', () => {
    const made = show(new ToggleButton());
    const changed = vi.fn();
    made.addEventListener(Events.CHANGE, changed);
    stage.tap(made);
    expect(made.selected).toBe(true);
    // Added later than the button's own listener, but priority 2 lets it run first and stop the
    // event before the toggle.
    made.addEventListener(Events.TOUCH_TAP, (event) => event.stop(), null, false, 2);
    stage.tap(made);
    expect(made.selected).toBe(true);
    expect(changed).toHaveBeenCalledTimes(1);
  });
});

describe('toggle groups', () => {
  function group() {
    const made = new ToggleButtonGroup();
    const log: string[] = [];
    const buttons = [0, 1, 2].map((index) => {
      const each = show(new ToggleButton());
      // Spread out by 100, as the buttons are 80 wide and would otherwise cover each other and
      // take the wrong taps.
      each.x = index * 100;
      each.addEventListener('propertyChange', () => log.push(`${index}:${each.selected}`));
      made.addToggleButton(each);
      return each;
    });
    made.addEventListener(Events.CHANGE, () => log.push(`change ${made.selectedIndex}`));
    return { made, buttons, log };
  }

  test('a refused choice never flickers', () => {
    const { made, buttons, log } = group();
    made.selectedIndex = 0;
    // Drops the entries made by the selection above, leaving only what the taps cause.
    log.length = 0;
    made.addEventListener(Events.CHANGING, (event) => {
      log.push(`asked ${event.data}`);
      if (event.data === 1) event.preventDefault();
    });
    stage.tap(buttons[1]);
    expect(log).toEqual(['asked 1']);
    stage.tap(buttons[2]);
    // The group asks first, then updates the buttons in index order. Button 1 stays unselected and
    // so reports nothing, and CHANGE comes when all buttons agree.
    expect(log).toEqual(['asked 1', 'asked 2', '0:false', '2:true', 'change 2']);
  });

  test('raise a change by code when the index differs, and for the same button only by wish', () => {
    const { made, buttons, log } = group();
    made.selectedIndex = 1;
    made.selectedIndex = 1;
    stage.tap(buttons[1]);
    expect(log).toEqual(['1:true', 'change 1']);
    made.forceCallBack = true;
    stage.tap(buttons[1]);
    expect(log).toEqual(['1:true', 'change 1', 'change 1']);
    made.selectedIndex = -1;
    expect(made.currSelectedButton).toBeUndefined();
  });
});

describe('groups', () => {
  const boxes = [sized(20, 10), sized(30, 20), sized(40, 30)];
  // Places are x and y in turn. In rows, the widest box is 40, so the one of 20 starts at 10; the
  // second stands at y = 10 + 5. Columns align to the height of 30, so the box of 10 starts at 20.
  // Tile cells are 40 by 30: the first box is centred at 1 + (40 − 20) / 2 = 11, the second at 1 +
  // 44 + 5 = 50, and the width is 2 × 44 − 4 + 2 = 86.
  const cases = [
    {
      name: 'rows',
      layout: rows({ gap: 5, align: 'center' }),
      places: [10, 0, 5, 15, 0, 40],
      size: [40, 70],
    },
    {
      name: 'columns',
      layout: columns({ gap: 5, align: 'bottom' }),
      places: [0, 20, 25, 10, 60, 0],
      size: [100, 30],
    },
    {
      name: 'tiles',
      layout: tiles({ columns: 2, gap: 4, padding: 1 }),
      places: [11, 11, 50, 6, 1, 35],
      size: [86, 66],
    },
  ];

  test.each(cases)('place children by $name', ({ layout, places, size }) => {
    const made = new Group();
    made.layout = layout;
    for (const box of boxes) made.addChild(box);
    show(made);
    expect(boxes.flatMap(({ x, y }) => [x, y])).toEqual(places);
    expect([made.width, made.height]).toEqual(size);
  });

  test.each([1, 2, 3, 7, 10])('spread around a ring, %i of them, none above or below its middle', (count) => {
    const made = Object.assign(new Group(), { layout: ring(), width: 444, height: 324 });
    const cells = Array.from({ length: count }, () => made.addChild(sized(68, 68)));
    show(made);
    // Middles relative to the centre of the ring, with y pointing down. In that system a positive
    // cross product of neighbours means clockwise; two cells stand opposite each other, which
    // gives 0, so the check needs at least three.
    const middles = cells.map(({ x, y }) => [x + 34 - 222, y + 34 - 162]);
    for (const [i, [x, y]] of middles.entries()) {
      expect(Math.abs(x)).toBeGreaterThan(34);
      // The last cell is compared with the first, which closes the ring.
      const [nextX, nextY] = middles[(i + 1) % count];
      if (count > 1) expect(Math.hypot(nextX - x, nextY - y)).toBeGreaterThan(68);
      // Clockwise.
      if (count > 2) expect(x * nextY - y * nextX).toBeGreaterThan(0);
    }
  });

  test('an odd number on a crowned ring has one above the middle, and both sides alike', () => {
    const made = Object.assign(new Group(), { layout: ring({ crowned: true }), width: 424, height: 320 });
    const cells = Array.from({ length: 5 }, () => made.addChild(sized(68, 68)));
    show(made);
    const [top, right, , , left] = cells;
    // Index 0 gets angle 0, so x is half of 424 − 68 and y is 0. Cells 1 and 4 stand at 72° to
    // either side, so their x values add up to twice that of the top.
    expect([top.x, top.y]).toEqual([178, 0]);
    expect(left.x + right.x).toBeCloseTo(2 * top.x);
    expect(left.y).toBeCloseTo(right.y);
  });

  test('an invisible child keeps its place, one of no width closes up, one outside the layout is not counted', () => {
    const made = new Group();
    made.layout = columns({ gap: 10 });
    const [first, , last] = [sized(50, 10), sized(50, 10), sized(50, 10)].map((box) => made.addChild(box));
    const middle = made.children[1];
    middle.visible = false;
    show(made);
    // The hidden child still takes its 50 and both gaps: 50 + 10 + 50 + 10. At width 0 it drops
    // out with one gap, leaving 60.
    expect(last.x).toBe(120);
    middle.width = 0;
    made.layoutNow();
    expect(last.x).toBe(60);
    first.includeInLayout = false;
    first.right = 5;
    made.layoutNow();
    // Its own constraints hold all the same.
    expect([last.x, first.x]).toEqual([0, made.width - 55]);
  });

  test('shares of the room shrink together when the rest is too wide', () => {
    const made = new Group();
    made.layout = columns();
    made.width = 100;
    const [half, all] = [sized(1, 1), sized(1, 1)].map((box) => made.addChild(box));
    made.addChild(sized(25, 1));
    half.percentWidth = 50;
    all.percentWidth = 100;
    show(made);
    // The fixed child leaves 75, while the shares ask for 50 + 100 = 150. Both are therefore
    // halved.
    expect([half.width, all.width]).toEqual([25, 50]);
  });

  test('lay out anew when a field of their layout is written', () => {
    const layout = tiles({ columns: 3 });
    const made = new Group();
    made.layout = layout;
    for (const box of boxes) made.addChild(box);
    show(made);
    expect(made.width).toBe(120);
    (made.layout as TileLayout).columns = 1;
    made.layoutNow();
    expect(made.width).toBe(40);
    // The write went to the group's own layout, so an object passed to several groups isn't
    // changed through one of them.
    expect(layout.columns).toBe(3);
  });

  test('move and cut their content', () => {
    const made = new Group();
    Object.assign(made, { clip: true, width: 50, height: 50 });
    const low = made.addChild(sized(50, 50));
    low.y = 100;
    show(made);
    // The shape reaches from 100 to 150, which counts as content but doesn't stretch the group.
    expect([made.height, made.contentHeight]).toEqual([50, 150]);
    expect(made.hitTestPoint(10, 10)).toBe(false);
    made.scrollV = 100;
    expect(made.hitTestPoint(10, 10)).toBe(true);
    expect(made.hitTestPoint(10, 60)).toBe(false);
  });
});

test('a panel keeps early children for its content, in their order', () => {
  const panel = new Panel();
  const [first, second, third] = [sized(1, 1), sized(1, 1), sized(1, 1)];
  panel.elementsContent = [first, second];
  const content = new Group();
  panel.content = content;
  panel.content = new Group();
  panel.addChild(third);
  // The children given before there was a content went to the first one, and the later assignment
  // of another moved nothing.
  expect(content.children).toEqual([first, second, third]);
  panel.removeChild(second);
  expect(content.children).toEqual([first, third]);
});

test('a progress bar fills its share of the room and stops at its ends', () => {
  const bar = new ProgressBar();
  bar.skinName = {
    kind: 'Skin',
    props: { width: 200, height: 10 },
    children: [{ kind: 'Rectangle', id: 'thumb', props: { height: 10, color: 1 } }],
  };
  bar.value = 25;
  show(bar);
  expect(bar.thumb?.width).toBe(50);
  bar.maximum = 20;
  stage.layoutNow();
  // 25 is beyond the new maximum of 20; unlimited, the thumb would be 250 wide.
  expect(bar.thumb?.width).toBe(200);
});

test('a label takes its style, whatever is set beside it holds', () => {
  theme.add({ 'Label.title': { kind: 'Skin', props: { size: 26, textColor: 0xe8c27a } } });
  const made = new Component();
  // The style is named after the size, yet its 26 must not overwrite the 40; only the colour,
  // which isn't set here, comes from it.
  made.skinName = { kind: 'Skin', children: [LabelPart({ id: 'titleLab', size: 40, style: 'title' })] };
  show(made);
  expect(made).toMatchObject({ titleLab: { size: 40, textColor: 0xe8c27a } });
});
