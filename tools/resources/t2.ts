/*
 * Draws people on a grid, one row for each listed action with its woman flag and rank, and
 * enlarges a corner of it. Each cell takes a pose from ACTIONS, lays a shadow and hands the pose
 * to drawPerson. Both pictures go to .cache.
 */
import { writeFileSync } from 'node:fs';
import { apart, picture, text } from '#content/art/canvas';
import { drawPerson } from '#content/art/human';
import { ACTIONS } from '#content/art/poses';
import { shadow } from '#content/art/space';
export async function main() {
  const rows: [string, boolean, number][] = [
    ['stand', false, 1],
    ['stand', true, 6],
    ['run', false, 3],
    ['run', true, 4],
    ['attack', false, 6],
    ['attack', true, 2],
    ['die', false, 3],
    ['hit', true, 5],
    ['attack3', false, 7],
    ['rotate', true, 7],
  ];
  const cell = 120;
  const turns = [0, 45, 90, 135, 180];
  const c = picture(cell * 13, cell * rows.length, (pen) => {
    pen.fillStyle = '#6f9a63';
    pen.fillRect(0, 0, cell * 13, cell * rows.length);
    rows.forEach(([name, woman, rank], r) => {
      for (let i = 0; i < 13; i++)
        apart(pen, () => {
          pen.translate(cell * (i + 0.5), cell * (r + 0.85));
          const a = ACTIONS[name];
          // Five cells hold frame 0 while the turn changes. The other eight step through the
          // frames and wrap round: with 6 frames, column 11 shows frame 0 again.
          const f = i < 5 ? 0 : (i - 5) % a.frames;
          // Rows 0 and 5 take 45 instead of 0, row 3 takes 135.
          const turn = i < 5 ? turns[i] : turns[r % 5 === 0 ? 1 : r % 5];
          const colours = ['#e9eef2', '#7fc28a', '#6fa8e0', '#b084e0', '#e8a552', '#d9604c', '#f0d089'];
          shadow(pen, 20);
          drawPerson(pen, turn, a.pose(f / a.frames), {
            woman,
            rank,
            robe: colours[rank - 1],
            trim: rank > 4 ? '#c98f2e' : '#2d8f78',
            inner: '#fff',
            hair: '#1d202b',
            skin: '#f6dcc2',
          });
        });
    });
  });
  writeFileSync('.cache/people.png', await c.encode('png'));
  // Five columns by three and a third rows, enlarged 2.5 times.
  const z=picture(1500,1000,(pen)=>{pen.imageSmoothingEnabled=true;pen.drawImage(c,0,0,600,400,0,0,1500,1000);});
  writeFileSync('.cache/zoom.png', await z.encode('png'));
}
