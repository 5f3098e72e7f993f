/*
 * Paints two walking figures out of fixed outlines, written as SVG path data in a space 100 units
 * high. Each figure first moves and scales the pen, then lays its shapes from back to front, so
 * the order of the calls decides what covers what. Two small helpers turn an outline into a fill
 * or a stroke. Gradients are made once per figure and shared by several shapes, which keeps their
 * shading in step.
 */
import { Path2D } from '@napi-rs/canvas';
import { apart, clear, disc, downwards, outwards, type Pen } from './canvas.ts';

/**
 * The outline is a Path2D of its own, so the pen's current path is neither needed nor changed. The
 * fill may be a plain colour or a gradient.
 */
function fillPath(pen: Pen, path: string, fill: Pen['fillStyle']): void {
  pen.fillStyle = fill;
  pen.fill(new Path2D(path));
}

/**
 * Colour, width and round ends stay set on the pen afterwards; both figures call this inside
 * apart. The width counts in the figure's units: 0.8 at size 200 comes out 1.6 wide.
 */
function strokePath(pen: Pen, path: string, colour: string, width: number): void {
  pen.strokeStyle = colour;
  pen.lineWidth = width;
  pen.lineCap = 'round';
  pen.stroke(new Path2D(path));
}

const INK = '#14202a';

/**
 * Somebody on the way, seen from behind, with the wind from the left. 100 units high, feet on the point.
 */
export function drawWanderer(pen: Pen, x: number, y: number, size: number): void {
  apart(pen, () => {
    // The move must come before the scaling, or x and y would be scaled too. The feet are then at
    // 0 and the head near -100: with y 300 and size 50, the hair ends around 250.
    pen.translate(x, y);
    pen.scale(size / 100, size / 100);
    // These gradients span the figure's height and not that of one shape, so coat and sleeve have
    // the same tone wherever they meet at the same height.
    const cloth = downwards(pen, -84, 0, '#fdfaf2', '#dfe9ea', '#9fb9c2');
    const shade = downwards(pen, -84, 0, '#c3d3d8', '#8ea9b4', '#5f7f8c');
    const teal = downwards(pen, -62, -20, '#3fa890', '#1d6b5b');
    // Ribbons of the sash.
    fillPath(
      pen,
      'M3,-59 C14,-62 22,-54 32,-58 C38,-60 42,-57 47,-60 C42,-53 36,-54 31,-52 C22,-49 14,-56 3,-56 Z',
      teal,
    );
    // Both ribbons start at x 3, where the coat and the belt, painted later, hide their
    // beginnings.
    fillPath(
      pen,
      'M3,-57 C12,-56 18,-46 27,-47 C33,-47 37,-43 42,-44 C36,-39 31,-42 26,-41 C17,-40 12,-52 3,-54 Z',
      teal,
    );
    // The coat in the wind, its dark lining first.
    fillPath(
      pen,
      'M5,-60 C9,-40 16,-26 28,-17 C34,-13 38,-14 43,-17 C38,-8 30,-5 24,-6 C14,-6 8,0 -2,0 L-4,-58 Z',
      shade,
    );
    fillPath(
      pen,
      'M-6,-81 C-8,-70 -6,-64 -5,-59 C-7,-40 -10,-18 -11,-1 C-6,1 0,0 5,-1 C12,-3 16,-8 24,-9 C30,-10 33,-8 38,-12 C28,-18 18,-28 12,-42 C9,-50 7,-56 6,-60 C8,-68 9,-75 7,-81 C3,-84 -3,-84 -6,-81 Z',
      cloth,
    );
    // Each fold is a closed sliver at about a quarter opacity (3f of ff), so the coat's own
    // gradient shows through.
    for (const fold of [
      'M-4,-56 C-5,-36 -7,-16 -8,-1 C-6,0 -5,0 -4,0 C-3,-18 -3,-38 -3,-56 Z',
      'M1,-56 C2,-38 4,-20 8,-3 C10,-4 11,-5 12,-5 C7,-20 3,-38 2,-56 Z',
      'M4,-56 C8,-40 15,-26 25,-10 C27,-10 28,-10 29,-10 C18,-24 10,-38 5,-56 Z',
    ])
      fillPath(pen, fold, '#7f9ba63f');
    fillPath(pen, 'M-6,-62 C-2,-60 3,-60 7,-62 L6.5,-56 C2,-54.5 -2,-54.5 -5.5,-56 Z', teal);
    // The sword on the back.
    apart(pen, () => {
      // The sword is laid out upright along its own axis, grip at -22 and far end at 29.4, then
      // turned about 36 degrees to the left around a point between the shoulders. The grip ends up
      // near -12, -88 and the other end near 18, -46. The sleeve comes later and may cover part of
      // it.
      pen.translate(1, -70);
      pen.rotate(-0.62);
      pen.fillStyle = downwards(pen, -24, 30, '#2a3b48', '#101a22');
      pen.fillRect(-1.1, -13, 2.2, 42);
      pen.fillStyle = '#d9a441';
      pen.fillRect(-2.6, -14.4, 5.2, 1.5);
      pen.fillRect(-1.3, 27, 2.6, 2.4);
      pen.fillStyle = '#7a2f24';
      pen.fillRect(-0.9, -22, 1.8, 7.6);
    });
    // The sleeve.
    fillPath(
      pen,
      'M5,-80 C10,-79 12,-74 13,-68 C15,-60 20,-54 27,-49 C24,-42 18,-40 14,-42 C10,-48 7,-58 5,-66 Z',
      cloth,
    );
    // The cuff starts along the very curve that closes the sleeve, from 27,-49 to 14,-42. Change
    // one and the other must follow, or a gap opens.
    fillPath(pen, 'M27,-49 C24,-42 18,-40 14,-42 C15,-40 16,-39 17,-39 C22,-38 26,-42 28.5,-48 Z', teal);
    fillPath(pen, 'M7,-72 C10,-62 14,-52 20,-43 C18,-41 16,-41 14,-42 C10,-50 7,-60 6,-68 Z', '#7f9ba640');
    // Hair and head.
    fillPath(
      pen,
      'M-3,-98 C3,-100 6,-95 6,-90 C7,-82 13,-78 18,-72 C22,-68 27,-68 31,-70 C28,-64 22,-63 18,-65 C20,-61 23,-59 26,-58 C19,-57 12,-62 8,-68 C5,-73 2,-77 -1,-80 C-5,-84 -6,-96 -3,-98 Z',
      INK,
    );
    fillPath(
      pen,
      'M-5.4,-93 C-6.4,-91.6 -7.2,-90 -6.2,-89.6 C-6.2,-88 -6,-85.6 -4,-85.2 L-1,-84.6 L-1,-93 Z',
      '#f0cfae',
    );
    // The hair covers most of the face painted before it, and leaves a narrow strip of skin at the
    // left edge.
    fillPath(
      pen,
      'M-5.8,-93 C-5.6,-98 -1,-100 2.4,-98.4 C6.4,-96.6 6.6,-90 4.6,-86 C2,-83 -1.4,-84 -2,-87 C-2.2,-90 -3.4,-92 -5.8,-93 Z',
      INK,
    );
    fillPath(pen, 'M-0.6,-99 C-2.4,-103 1,-106 3.6,-104.4 C6,-103 5,-99.6 3,-98.4 Z', INK);
    fillPath(pen, 'M-1.2,-99.6 C1,-101 3,-100.8 4.6,-99.2 L4,-97.8 C2.4,-99 0.8,-99 -0.6,-98.2 Z', '#e8c27a');
    // This ribbon lies wholly above -62, where the teal gradient starts, so it gets the gradient's
    // first colour throughout.
    fillPath(pen, 'M4,-99 C10,-101 14,-95 20,-98 C17,-93 12,-94 9,-96 C7,-97 5.4,-97.6 4,-98 Z', teal);
    // Morning light along the edge.
    strokePath(
      pen,
      'M-6.2,-80 C-8,-70 -6.4,-64 -5.4,-60 M-5.6,-55 C-7.4,-38 -10,-18 -11,-2',
      clear('#ffe9bd', 0.9),
      0.8,
    );
    // The features sit on the strip of face that the hair leaves free, so they have to follow
    // both.
    strokePath(pen, 'M-5.9,-91.3 L-4.6,-91.6', INK, 0.45);
    strokePath(pen, 'M-6,-92.9 L-4.4,-93.1', INK, 0.35);
    strokePath(pen, 'M-6,-87.6 L-5.2,-87.5', '#b5614e', 0.4);
  });
}

/** Her sister on the way: with a lotus in her hands and long scarves in the same wind. */
export function drawSister(pen: Pen, x: number, y: number, size: number): void {
  // The same space as for the wanderer: feet at the point, 100 units to the given size. Equal
  // sizes therefore give figures that match.
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(size / 100, size / 100);
    const silk = downwards(pen, -82, -40, '#fff6f2', '#f7cfd0');
    const skirt = downwards(pen, -70, 0, '#f3a9ae', '#e07f92', '#a9527a');
    const lining = downwards(pen, -70, 0, '#b55f80', '#70335c');
    const scarf = clear('#f9dfa6', 0.85);
    // Scarves behind her.
    fillPath(
      pen,
      'M6,-78 C20,-92 32,-78 44,-88 C52,-94 58,-90 64,-94 C58,-83 50,-84 44,-80 C32,-72 22,-82 8,-72 Z',
      scarf,
    );
    fillPath(
      pen,
      'M8,-52 C22,-50 28,-36 42,-40 C50,-42 56,-36 62,-38 C54,-29 46,-33 41,-32 C28,-29 20,-42 7,-46 Z',
      scarf,
    );
    // Skirt and train.
    fillPath(
      pen,
      'M4,-68 C8,-44 18,-24 32,-12 C38,-7 44,-8 49,-11 C44,-2 34,0 26,-1 C16,-2 8,0 0,0 L-4,-66 Z',
      lining,
    );
    fillPath(
      pen,
      'M-5,-71 C-6,-50 -11,-22 -14,-1 C-8,1.4 0,1 7,-1 C15,-3.4 20,-5 28,-5 C35,-5 39,-4 44,-7 C31,-15 19,-30 12,-48 C9,-57 7,-64 6,-71 Z',
      skirt,
    );
    // As the slivers are translucent, about 23 percent, they darken the skirt without hiding its
    // gradient. They must come before the belt, which covers their upper ends.
    for (const fold of [
      'M-3,-69 C-4,-44 -8,-20 -10,-0.6 L-6,0 C-4,-20 -2,-44 -2,-69 Z',
      'M1,-69 C2,-46 4,-22 8,-1.4 L12,-2.4 C7,-22 3,-46 2,-69 Z',
      'M4,-69 C8,-48 17,-24 30,-5 L35,-5 C21,-22 10,-46 5,-69 Z',
    ])
      fillPath(pen, fold, '#8f3f6a3a');
    // Hair that falls down her back.
    fillPath(
      pen,
      'M-2,-97 C5,-98 7,-92 7,-86 C8,-74 12,-64 18,-54 C21,-49 25,-47 29,-47 C23,-42 16,-44 12,-50 C11,-46 13,-42 15,-40 C8,-42 4,-52 3,-62 C2,-72 2,-80 1,-86 Z',
      INK,
    );
    // Bodice, belt and its ribbon.
    fillPath(
      pen,
      'M-4.6,-82 C-6.4,-78 -6.4,-74 -5.4,-70 L6.4,-70 C7.4,-75 7,-80 5,-82.6 C2,-84 -2,-84 -4.6,-82 Z',
      silk,
    );
    // The belt reaches from about -72.6 to -67.2 and so hides the seam, where the skirt starts at
    // -71 and the bodice ends at -70.
    fillPath(
      pen,
      'M-5.6,-72.6 C-2,-71.4 3,-71.4 6.6,-72.6 L6.8,-68.6 C3,-67.2 -2,-67.2 -5.8,-68.6 Z',
      '#c9476b',
    );
    fillPath(pen, 'M-2.6,-68.4 C-4,-58 -7,-50 -6,-40 L-3.8,-42 C-4.4,-50 -1.8,-58 -1,-68 Z', '#c9476b');
    // Face, neck and hair around them.
    fillPath(
      pen,
      'M-5.3,-93.4 C-6,-91.8 -7,-90.3 -6.1,-89.8 C-6.2,-88 -6,-86 -4.2,-85.4 L-2.4,-85 L-2.2,-82 L1.6,-82 L1,-93 Z',
      '#fbe0cd',
    );
    fillPath(
      pen,
      'M-5.7,-93 C-5.6,-98 -1,-100 2.6,-98.2 C7,-96 7,-89 4.4,-84.6 C2,-82.4 0.4,-83.6 -0.2,-86.4 C-0.6,-90 -2.6,-92 -5.7,-93 Z',
      INK,
    );
    // One outline holds two loops of hair, as the second M starts a new line without joining it to
    // the first.
    strokePath(
      pen,
      'M0,-99 C-4,-108 6,-110 6.4,-102 M3,-99 C4,-108 14,-106 10,-99 C8.6,-96.6 6.4,-96.6 5,-97.6',
      INK,
      2.5,
    );
    disc(pen, 1.6, -99.4, 1.5, '#f7d98c');
    disc(pen, 5.4, -98.2, 1, '#e86f86');
    // A pin with two hanging threads. The threads end at -91.6 and -90.4, just where the two small
    // beads below are placed.
    strokePath(pen, 'M7,-97 L12,-95.4 M9.4,-96.2 L9.2,-91.6 M11.4,-95.6 L11.4,-90.4', '#f0c86a', 0.5);
    disc(pen, 9.2, -91, 0.7, '#f7d98c');
    disc(pen, 11.4, -89.8, 0.7, '#f7d98c');
    strokePath(pen, 'M-5.9,-91.5 C-5.4,-92 -4.8,-92 -4.2,-91.6', INK, 0.5);
    strokePath(pen, 'M-5.9,-93 C-5.2,-93.5 -4.6,-93.4 -4,-93.1', INK, 0.3);
    strokePath(pen, 'M-6,-87.8 L-5.1,-87.6', '#d0445c', 0.55);
    strokePath(pen, 'M-5.2,-70 C-6.4,-50 -11,-22 -14,-2', clear('#ffe9bd', 0.9), 0.8);
    // Her sleeves, and the lotus.
    fillPath(
      pen,
      'M4,-81 C7,-79 6,-74 2,-70 C-4,-66 -10,-65 -16,-66.6 C-16,-58 -11,-46 -4,-42 C2,-44 6,-54 7.6,-64 C9,-72 8.4,-79 4,-81 Z',
      silk,
    );
    // This edge repeats the sleeve's curve from -16,-66.6 to -4,-42, so both outlines have to
    // change together.
    fillPath(pen, 'M-16,-66.6 C-16,-58 -11,-46 -4,-42 L-2,-43 C-9,-47 -13.6,-58 -13.8,-66.3 Z', '#e07f92');
    fillPath(pen, 'M3,-74 C0,-66 -6,-58 -6,-46 L-3.4,-42.6 C-2,-54 3,-64 5,-74 Z', '#c87f9038');
    fillPath(
      pen,
      'M-15.6,-66.6 C-18,-68.4 -20.6,-68 -21,-66.6 C-20,-65 -17.6,-64.8 -15.8,-65.2 Z',
      '#fbe0cd',
    );
    // Petals go in pairs from the outside in, and the upright one comes last, over the others. 0.9
    // is about 52 degrees to either side, 0.45 about 26. The const assertion keeps each pair a
    // number and a colour for the type checker.
    for (const [turn, colour] of [
      [-0.9, '#f7b7c6'],
      [0.9, '#f7b7c6'],
      [-0.45, '#fbd3dc'],
      [0.45, '#fbd3dc'],
      [0, '#fff0f3'],
    ] as const)
      apart(pen, () => {
        // Petals are drawn from their foot at 0, 0, so the turn swings them around the point just
        // above the hand. Each has its own apart, or the turns would add up.
        pen.translate(-20, -67.6);
        pen.rotate(turn);
        fillPath(pen, 'M0,0 C-2.4,-2.6 -1.8,-6 0,-8 C1.8,-6 2.4,-2.6 0,0 Z', colour);
      });
    // The glow lies over the petals and fades to the same colour at zero opacity, so its rim does
    // not show.
    disc(pen, -20, -72, 9, outwards(pen, -20, -72, 9, '#fff3c4aa', '#fff3c400'));
  });
}
