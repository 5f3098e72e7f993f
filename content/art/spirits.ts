/*
 * Draws four floating spirits: a fish, a moth, a child in a flower and a jellyfish. Each drawer
 * gets its view, middle, drift and bite from `floating`, calls `vanishing` before its first stroke
 * and lays a glow behind the body. The pose's sway then moves fins, wings, petals or tentacles
 * around that middle. The fish queues its parts in the view, which sorts them by nearness when
 * `finish` is called; the other three paint at once, so there the order of the lines decides what
 * covers what.
 */
import { type Draw, softFace } from './beastFace.ts';
import { apart, clear, darker, disc, downwards, lighter, mix, outwards, type Pen } from './canvas.ts';
import { vanishing } from './poses.ts';
import { capsule, ink, melt, paint, type Seen } from './space.ts';
import { floating } from './wisps.ts';

// The spirits that go with players. All of them float, and shine in their own light.

const GOLD = '#f3cf7a';

function shine(pen: Pen, x: number, y: number, reach: number, colour: string): void {
  disc(pen, x, y, reach, outwards(pen, x, y, reach, clear(lighter(colour, 0.45), 0.55), clear(colour, 0)));
}

/** Small lights that drift around something. */
function sparks(pen: Pen, { x, y }: Seen, places: readonly (readonly number[])[], colour: string): void {
  // These offsets are measured on the picture and do not pass through the view, so the lights keep
  // their places when the figure turns.
  for (const [across, up, size] of places) disc(pen, x + across, y - up, size, lighter(colour, 0.65));
}

/** A carp that swims through the air as others do through water. */
export const koi: Draw = (pen, turn, pose, colour) => {
  const { view, middle, drift, bites } = floating(pen, turn, pose, 46);
  const wave = pose.sway * 5;
  // Moves the point to the floating middle but leaves `near` as the view gave it. All layers of
  // the carp are compared by that same measure.
  const see = (side: number, ahead: number, up: number) => {
    const { x, y, near } = view.see([side, ahead, up]);
    return { x: middle.x + x, y: middle.y + y, near };
  };
  const fin = lighter(colour, 0.55);
  // `wide` is a share of the length. From root to a tip 30 straight above, 0.4 puts the control
  // points 12 to either side; the curve itself bulges half as far, about 6.
  const petal = (root: Seen, tip: Seen, wide: number) => {
    const [dx, dy] = [tip.x - root.x, tip.y - root.y];
    pen.beginPath();
    pen.moveTo(root.x, root.y);
    pen.quadraticCurveTo(root.x + dx * 0.6 - dy * wide, root.y + dy * 0.6 + dx * wide, tip.x, tip.y);
    pen.quadraticCurveTo(root.x + dx * 0.6 + dy * wide, root.y + dy * 0.6 - dx * wide, root.x, root.y);
    pen.closePath();
    pen.fillStyle = clear(fin, 0.88);
    pen.fill();
    ink(pen, colour);
  };
  apart(pen, () => {
    vanishing(pen, pose);
    shine(pen, middle.x, middle.y, 50, colour);
    // From head to tail, as side, ahead, up and radius. Only the two rear points sway. Further
    // down 0 is taken as the head, 1 as the depth of the body and 3 as the root of the tail.
    const spine = [
      [0, 15, 0, 17],
      [0, 0, 1, 16],
      [wave * 0.4, -14, 3, 11],
      [wave, -26, 7, 6],
    ].map(([side, ahead, up, size]) => ({ ...see(side, ahead, up), size }));
    const tail = spine[3];
    // The tail is a veil of two lobes that stands up behind the body.
    view.at(tail.near - 5, () => {
      petal(tail, see(wave * 2 + 15, -44, 31 + wave), 0.42);
      petal(tail, see(wave * 2 - 15, -46, 25 - wave), 0.42);
    });
    for (const side of [1, -1]) {
      const root = see(side * 13, 8, -5);
      const tip = see(side * (34 + wave), -7, -13 + wave * side);
      // Seen from the front, a fin's root has a `near` of 8 and would cover the body at 0; taking
      // off 9 puts it at -1, behind. In profile the roots lie at about -13 and 13, so one fin is
      // hidden and the other in front without help.
      view.at(root.near - (view.front > 0.5 ? 9 : 0), () => petal(root, tip, 0.4));
    }
    view.at(spine[1].near, () => {
      // Painted before the body within the same layer, so that the body hides the root of the fin.
      petal(see(0, 4, 13), see(wave * 0.5, -17, 32), 0.4);
      const fill = downwards(
        pen,
        middle.y - 20,
        middle.y + 18,
        colour,
        mix(colour, '#ffffff', 0.25),
        '#fffaf0',
      );
      melt(
        pen,
        fill,
        darker(colour, 0.5),
        spine.slice(1).map((to, index) => () => {
          // The slice starts at the second point, so the same index in the full spine is the point
          // before `to`. Three capsules join the four points.
          const from = spine[index];
          capsule(pen, from, to, from.size, to.size);
        }),
      );
      // Scales, as bright arcs along the back.
      pen.strokeStyle = clear('#ffffff', 0.65);
      pen.lineWidth = 1.2;
      for (const [ahead, up] of [
        [2, 9],
        [-6, 9],
        [-14, 8],
      ])
        for (const side of [6, -6]) {
          const { x, y, near } = see(side, ahead, up);
          // Leaves out the row on the far side. At 90 degrees the point at side 6 lies 6 further
          // away than the back and is skipped; up to about 19 degrees the difference stays under 2
          // and both rows show.
          if (near < see(0, ahead, up).near - 2) continue;
          pen.beginPath();
          pen.arc(x, y, 4, 0.4, Math.PI - 0.4);
          pen.stroke();
        }
    });
    const head = spine[0];
    // In full profile head and body are equally near, and the extra 1 keeps the face on top.
    // Turned away, the head falls to about -14 and the body covers it.
    view.at(head.near + 1, () => {
      disc(pen, see(0, 17, 11).x, see(0, 17, 11).y, 4.5, clear('#ffffff', 0.75));
      softFace(view, head, 17, bites);
      for (const side of [1, -1]) {
        const root = see(side * 7, 29, -6);
        if (view.front < 0.2) continue;
        pen.beginPath();
        pen.moveTo(root.x, root.y);
        pen.quadraticCurveTo(root.x + side * 9, root.y + 2, root.x + side * 12 + drift * 0.3, root.y + 11);
        pen.strokeStyle = GOLD;
        pen.lineWidth = 2;
        pen.lineCap = 'round';
        pen.stroke();
      }
    });
    // Nothing queued with `view.at` is on the picture before this call. It has to stay inside
    // `apart`, after `vanishing`, and before the sparks that lie on top.
    view.finish();
    sparks(
      pen,
      middle,
      [
        [-31, 20, 3],
        [-24, 33, 1.8],
        [33, 12, 2.2],
        [27, -22, 1.7],
      ],
      colour,
    );
  });
};

/** A moth as soft as a cat, with the moon on its wings. */
export const moonmoth: Draw = (pen, turn, pose, colour) => {
  const { view, middle, drift, bites } = floating(pen, turn, pose, 46);
  const { x, y } = middle;
  const beat = 1 + pose.sway * 0.28;
  // Wings narrow as the moth turns but never vanish: 1 from the front or back, 0.35 in profile.
  const broad = 0.35 + 0.65 * Math.abs(view.front);
  const wing = (side: number, upper: boolean) => {
    const [reach, rise, drop] = upper ? [50 * beat, 34, 2] : [33 * beat, 4, -34];
    // Mirrors by side and narrows only the width. In profile the wings also shift by 6 towards the
    // back, which is on the left when the moth looks right.
    const at = (across: number, up: number): [number, number] => [
      x + side * across * broad - view.profile * 6,
      y - up,
    ];
    pen.beginPath();
    pen.moveTo(...at(3, 4));
    pen.bezierCurveTo(...at(reach * 0.3, rise + 10), ...at(reach, rise + 12), ...at(reach, rise - 8));
    pen.bezierCurveTo(...at(reach, drop), ...at(reach * 0.5, drop - 6), ...at(3, upper ? -4 : -8));
    pen.closePath();
    pen.fillStyle = downwards(
      pen,
      y - 40,
      y + 34,
      lighter(colour, 0.15),
      lighter(colour, 0.5),
      mix(colour, '#fff3d0', 0.75),
    );
    pen.fill();
    ink(pen, colour, 1.4);
    const [moonX, moonY] = at(reach * 0.62, upper ? rise - 8 : -17);
    const size = upper ? 7.5 : 5;
    disc(pen, moonX, moonY, size, '#fff6d8');
    // A smaller disc in a wing tone, moved towards the body, covers part of the moon and leaves a
    // crescent that is open inwards.
    disc(pen, moonX - side * size * 0.45, moonY - size * 0.2, size * 0.82, darker(colour, 0.12));
  };
  apart(pen, () => {
    vanishing(pen, pose);
    shine(pen, x, y, 54, colour);
    for (const side of [1, -1]) wing(side, false);
    // A loop of its own, so that both upper wings lie over both lower ones.
    for (const side of [1, -1]) wing(side, true);
    for (const side of [1, -1]) {
      // Feelers like small feathers.
      pen.beginPath();
      pen.moveTo(x + side * 5, y - 20);
      pen.quadraticCurveTo(x + side * 8, y - 38, x + side * 22 + drift, y - 42 + pose.sway * 2);
      pen.strokeStyle = darker(colour, 0.35);
      pen.lineWidth = 4;
      pen.lineCap = 'round';
      pen.stroke();
      pen.strokeStyle = GOLD;
      pen.lineWidth = 1.8;
      pen.stroke();
    }
    const fur = downwards(pen, y - 20, y + 32, '#fffaf0', mix(colour, '#fff6e4', 0.72));
    melt(pen, fur, darker(colour, 0.45), [
      () => capsule(pen, { x, y: y + 6 }, { x: x + drift * 0.5, y: y + 27 }, 13, 6),
      () => disc(pen, x, y - 7, 16),
    ]);
    pen.strokeStyle = clear(colour, 0.7);
    pen.lineWidth = 2;
    for (const down of [14, 20, 26]) {
      pen.beginPath();
      // Stripes shorten as the body tapers: half widths of 8, 5 and 2.
      pen.moveTo(x - (30 - down) * 0.5 + drift * 0.3, y + down);
      pen.quadraticCurveTo(x + drift * 0.4, y + down + 3, x + (30 - down) * 0.5 + drift * 0.3, y + down);
      pen.stroke();
    }
    softFace(view, { ...middle, y: y - 7 }, 17, bites);
  });
};

/** A child of the pond, who wears the flower in which it was born. */
export const lotusling: Draw = (pen, turn, pose, colour) => {
  const { view, middle, drift, bites } = floating(pen, turn, pose, 46);
  const { x, y } = middle;
  /** A petal from the bottom of the cup to its tip. */
  const petal = (across: number, up: number, wide: number, tone: string) => {
    const foot = y + 36;
    // The sign makes left and right tips move against each other. The middle petal has 0 across,
    // so its tip does not rise or fall.
    const [tipX, tipY] = [x + across + drift * 0.3, y - up + pose.sway * Math.sign(across)];
    const middleX = x + across * 0.72;
    pen.beginPath();
    pen.moveTo(x + across * 0.18, foot);
    pen.bezierCurveTo(middleX - wide, foot - 5, tipX - wide, tipY + 15, tipX, tipY);
    pen.bezierCurveTo(tipX + wide, tipY + 15, middleX + wide, foot - 5, x + across * 0.18, foot);
    pen.closePath();
    pen.fillStyle = downwards(pen, tipY, foot, tone, lighter(tone, 0.5));
    pen.fill();
    ink(pen, colour);
  };
  apart(pen, () => {
    vanishing(pen, pose);
    shine(pen, x, y, 52, colour);
    for (const side of [1, -1]) {
      petal(side * 44, -2, 15, colour);
      petal(side * 30, 11, 15, lighter(colour, 0.12));
    }
    const skin = downwards(pen, y - 26, y + 20, '#fffdf4', mix(colour, '#fff4e6', 0.8));
    melt(pen, skin, darker(colour, 0.45), [
      () => capsule(pen, { x, y: y - 9 }, { x, y: y + 14 }, 18, 12),
      ...[1, -1].map(
        (side) => () =>
          capsule(
            pen,
            { x: x + side * 12, y: y + 8 },
            { x: x + side * (22 + pose.sway * 2), y: y - 1 - pose.bob },
            4.5,
            3.6,
          ),
      ),
    ]);
    // These come after the body, while the outer petals came before it: so the child sits inside
    // the cup.
    for (const side of [1, -1]) petal(side * 27, -8, 15, lighter(colour, 0.2));
    petal(0, -10, 16, lighter(colour, 0.35));
    // A leaf for a hat, with a bud on it.
    pen.beginPath();
    pen.ellipse(x + drift * 0.2, y - 24, 22, 8.5, drift * 0.01, 0, Math.PI * 2);
    paint(pen, '#5fb56a');
    pen.strokeStyle = '#b9e3a8';
    pen.lineWidth = 1.3;
    for (const across of [-14, -5, 5, 14]) {
      pen.beginPath();
      pen.moveTo(x + drift * 0.2, y - 27);
      pen.lineTo(x + across + drift * 0.2, y - 19.5);
      pen.stroke();
    }
    pen.beginPath();
    pen.moveTo(x - 6 + drift * 0.2, y - 29);
    // Drift counts 0.2 at the foot, 0.4 halfway and 0.7 at the tip, so the bud bends while its
    // foot stays on the leaf.
    pen.quadraticCurveTo(x - 8 + drift * 0.4, y - 39, x + drift * 0.7, y - 45);
    pen.quadraticCurveTo(x + 8 + drift * 0.4, y - 39, x + 6 + drift * 0.2, y - 29);
    pen.closePath();
    paint(pen, colour);
    softFace(view, { ...middle, y: y - 6 }, 18, bites);
  });
};

/** A jellyfish that has mistaken the clouds for the sea. */
export const cloudjelly: Draw = (pen, turn, pose, colour) => {
  const { view, middle, drift, bites } = floating(pen, turn, pose, 50);
  const { x, y } = middle;
  // Widens and flattens the bell together, as the height is divided by it: at a sway of 1 it is
  // 35.7 to each side, with control points 43.8 up instead of 46.
  const bell = 1 + pose.sway * 0.05;
  apart(pen, () => {
    vanishing(pen, pose);
    shine(pen, x, y, 54, colour);
    for (const [index, root] of [-22, -11, 0, 11, 22].entries()) {
      // Neighbours swing against each other: without drift, a sway of 1 gives -7 and 7 in turn.
      const swing = drift + pose.sway * (index % 2 ? 7 : -7);
      const long = index % 2 ? 40 : 32;
      pen.beginPath();
      pen.moveTo(x + root, y + 8);
      pen.bezierCurveTo(
        x + root + swing,
        y + 18,
        x + root - swing,
        y + 28,
        x + root * 1.1 + swing * 0.6,
        y + long,
      );
      pen.lineCap = 'round';
      for (const [tone, width] of [
        [darker(colour, 0.35), 6.5],
        [lighter(colour, index % 2 ? 0.6 : 0.35), 4.2],
      ] as const) {
        pen.strokeStyle = tone;
        pen.lineWidth = width;
        pen.stroke();
      }
      // Repeats the end point of the curve above; change both together or the bead comes off its
      // thread.
      disc(pen, x + root * 1.1 + swing * 0.6, y + long, 3.4, GOLD);
    }
    const wide = 34 * bell;
    pen.beginPath();
    pen.moveTo(x - wide, y + 8);
    pen.bezierCurveTo(x - wide - 3, y - 46 / bell, x + wide + 3, y - 46 / bell, x + wide, y + 8);
    for (let lobe = 3; lobe >= 0; lobe--) {
      // The hem goes from right to left, because the bell's curve ended on the right. Lobe 3
      // starts at x + wide, lobe 0 ends at x - wide, and each spans half of `wide`, so the path
      // closes without a gap.
      const from = x - wide + ((lobe + 1) * wide) / 2;
      pen.quadraticCurveTo(from - wide / 4, y + 18, from - wide / 2, y + 8);
    }
    pen.closePath();
    pen.fillStyle = downwards(
      pen,
      y - 36,
      y + 14,
      lighter(colour, 0.7),
      lighter(colour, 0.2),
      lighter(colour, 0.5),
    );
    pen.fill();
    ink(pen, colour, 1.4);
    pen.beginPath();
    pen.ellipse(x - 13, y - 17, 8, 4.4, -0.6, 0, Math.PI * 2);
    pen.fillStyle = '#ffffffb0';
    pen.fill();
    for (const [across, up] of [
      [16, 16],
      [22, 8],
      [8, 21],
    ])
      disc(pen, x + across, y - up, 2, '#ffffff90');
    softFace(view, { ...middle, y: y - 2 }, 21, bites);
  });
};
