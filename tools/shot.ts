/*
 * Takes one picture of a screen from the command line. The arguments become a request to the
 * studio, whose sitting is photographed, has its log printed and is then ended before the studio
 * closes. The exit code tells a calling script whether the sitting stayed good.
 */
import { readArguments, STUDIO_OPTIONS, Studio } from './Studio.ts';

const USAGE = `npm run shot [screen] [-- options]   a picture of one screen, tab or popup against the sample world
  [screen]          an id of UIConst, a tab's id, the name of any class with a skin, or a map as map7001;
                    without one the map with its bars
  --data='[1,"a"]'  what the screen is opened with; for a row '[its data]'
  --run=CODE        opens it by code, in which App is the game and await load('Alert') any class
  --entries         some buttons more in the bars at the top
  --tap=claimBtn,…  parts to tap one after the other, by their names
  --out=FILE        .cache/shots/<screen>.png otherwise${STUDIO_OPTIONS}`;

export async function main(...args: string[]): Promise<void> {
  const { options, words } = readArguments(args);
  const [name] = words;
  // Options without a screen are enough to go on: then name is undefined and the picture is called
  // bars.png.
  if (!args.length) {
    console.error(USAGE);
    process.exit(2);
  }
  const studio = await Studio.open(options);
  const sitting = await studio.show({
    name,
    data: options.get('data'),
    entries: options.has('entries'),
    run: options.get('run'),
    taps: options.get('tap')?.split(',').filter(Boolean),
  });
  const file = options.get('out') ?? `.cache/shots/${name ?? 'bars'}.png`;
  await sitting.picture(file);
  for (const line of sitting.log) console.log(`  ${line}`);
  console.log(file);
  await sitting.end();
  await studio.close();
  // The code is 1 even though the picture has been written, when the sitting is not good.
  process.exit(sitting.good ? 0 : 1);
}
