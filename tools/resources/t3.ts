/*
 * Draws two grids for judging art by eye: each of the BEASTS in its own row, then people wearing
 * gear, one row for each rank from 1 to 7. In both, five cells turn a standing figure from 0 to
 * 180 and five more show it moving.
 */
import { writeFileSync } from 'node:fs';
import { picture, apart } from '#content/art/canvas';
import { drawPerson } from '#content/art/human';
import { drawWeapon, drawWings, drawCloak, drawSoul } from '#content/art/gear';
import { BEASTS } from '#content/art/beasts';
import { ACTIONS } from '#content/art/poses';
import { shadow } from '#content/art/space';
export async function main() {
  const cell = 150;
  const turns=[0,45,90,135,180];
  const names = Object.keys(BEASTS);
  const c = picture(cell*10, cell*names.length, (pen) => {
    pen.fillStyle='#6f9a63'; pen.fillRect(0,0,cell*13,cell*names.length);
    names.forEach((name, r) => {
      for (let i=0;i<10;i++) apart(pen, () => {
        pen.translate(cell*(i+.5), cell*(r+.8));
        // Columns 5 to 7 show run frames 0, 2 and 4, column 8 attack frame 3, column 9 die frame
        // 6. Even rows move at 90, odd ones at 45.
        const a = ACTIONS[i<5?'stand':i<8?'run':i<9?'attack':'die']; const f=i<5?0:i===8?3:i===9?6:(i-5)*2; const turn = i<5?turns[i]:turns[2-(r%2)];
        shadow(pen,26);
        BEASTS[name](pen, turn, a.pose(f/a.frames));
      });
    });
  });
  writeFileSync('.cache/beasts.png', await c.encode('png'));
  const colours=['#9aa7b0','#5fb56a','#4c93d9','#a66be0','#e39a3b','#d9503f','#e8c27a'];
  const g = picture(cell*10, cell*7, (pen) => {
    pen.fillStyle='#6f9a63'; pen.fillRect(0,0,cell*13,cell*7);
    for (let r=0;r<7;r++) for (let i=0;i<10;i++) apart(pen, () => {
        pen.translate(cell*(i+.5), cell*(r+.8));
        // Run frames 0 and 3, then attack frames 2, 3 and 4.
        const a = ACTIONS[i<5?'stand':i<7?'run':'attack']; const f=i<5?0:i<7?(i-5)*3:i-5; const turn = i<5?turns[i]:turns[(r+1)%4];
        const pose = a.pose(f/a.frames); const gear={colour:colours[r],shape:r,rank:r+1};
        shadow(pen,20);
        // What is drawn later covers what came before. So wings or cloak go under the person up to
        // 90 and over it beyond, while the weapon goes under it only at 180.
        if (turn<=90) { if (r%2) drawWings(pen,turn,pose,gear); else if(r===2) drawCloak(pen,turn,pose,gear);}
        if (turn===180) drawWeapon(pen,turn,pose,gear);
        drawPerson(pen, turn, pose, {woman:r%2===0, rank:r+1, robe: ['#e9eef2','#7fc28a','#6fa8e0','#b084e0','#e8a552','#d9604c','#f0d089'][r], trim: r>3?'#c98f2e':'#2d8f78', inner:'#fff', hair:'#1d202b', skin:'#f6dcc2'});
        if (turn>90) { if (r%2) drawWings(pen,turn,pose,gear); else if(r===2) drawCloak(pen,turn,pose,gear);}
        if (turn<180) drawWeapon(pen,turn,pose,gear);
        if (r>4) drawSoul(pen,turn,pose,gear);
    });
  });
  writeFileSync('.cache/gear.png', await g.encode('png'));
}
