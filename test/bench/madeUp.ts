/*
 * Builds a larger game for measuring: it copies the sources into a folder and writes generated
 * features beside them. `copyWithFeatures` runs the whole course, asking `featureFiles` for a map
 * from file names to source texts for each number, and `featureFiles` has `viewFile` write the two
 * tabs. What stands in `${}` is filled in here, while the rest of those texts first runs in the
 * copy. Name, message numbers and task numbers all derive from the one running number, which keeps
 * the features apart.
 */
import { cpSync, mkdirSync, symlinkSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';

/**
 * Found from where this module lies and not from the working folder, so that a copy takes itself
 * for the root.
 */
const root = resolve(import.meta.dirname, '../..');
/**
 * A new file at the top that the build or the tools need has to be named here, or the copy lacks
 * it. `node_modules` isn't among them because it is linked.
 */
const COPIED = [
  'content',
  'server',
  'src',
  'test',
  'tools',
  'public',
  'index.html',
  'package.json',
  'package-lock.json',
  'tsconfig.json',
  'vite.config.ts',
];
/**
 * Each feature takes two numbers from here on: the first has 900002 and 900003, the 300th has
 * 900600 and 900601.
 */
const FIRST_MESSAGE = 900_000;
/**
 * Features lie 100 apart, which leaves room for the 60 tasks of each: the first begins at 9000100,
 * the second at 9000200.
 */
const FIRST_TASK = 9_000_000;
const FAMILIES = ['forge', 'companions', 'realm', 'battle', 'clan', 'shop', 'festival'];

/** A copy of this game in which more features live, each about as large as `goals/achievement`. */
export function copyWithFeatures(folder: string, count: number): void {
  // Directories come first in the list, and copying them creates `folder` too. The files keep
  // their times of change, so they look no newer than the originals.
  for (const name of COPIED)
    cpSync(join(root, name), join(folder, name), { recursive: true, preserveTimestamps: true });
  // Needs `folder` to exist, and to have no such link yet. The packages are shared, so whatever
  // writes to them in the copy changes the real ones. The kind of link matters on Windows only.
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'), 'junction');
  // Counts from 1 up to and including `count`, so `MadeUp300` exists for 300; `grown.bench.ts`
  // opens the frame of that last one.
  for (let number = 1; number <= count; number++) {
    const name = `MadeUp${number}`;
    const home = join(folder, 'src/features/made', name.toLowerCase());
    mkdirSync(home, { recursive: true });
    // All of a feature's files lie side by side, as their imports from `./` expect.
    for (const [file, text] of Object.entries(featureFiles(name, number)))
      writeFileSync(join(home, file), text);
  }
}

/** A screen with two tabs, a manager, a proxy, texts, templates, a dot in a bar, and a server that answers. */
function featureFiles(name: string, number: number): Record<string, string> {
  // Names the service, the scene and the event, and begins the keys of texts, templates and
  // config. The underscore after it keeps `madeup1_0` apart from `madeup10`.
  const key = name.toLowerCase();
  // The server tells the state with the even number, and the client claims a step with the odd
  // one. Feature 3 has 900006 and 900007, and steps of two keep neighbours from sharing any.
  const [told, asked] = [FIRST_MESSAGE + 2 * number, FIRST_MESSAGE + 2 * number + 1];
  // Proxy, dot and views must agree on this word: a view draws its list anew when it hears it.
  const event = `${key}_update`;
  // Goes round the seven families: feature 7 gets `forge`, feature 8 `companions`.
  const family = FAMILIES[number % FAMILIES.length];
  // Quotes and `+` join strings inside these texts, since a backtick would end the template here.
  // `number % 10 === 0` is written out as `true` or `false`, so that 30 of 300 features get a
  // button.
  return {
    [`${name}Vo.ts`]: `
import { TemplateManager } from '#core/data/TemplateManager';
import { rewardSteps } from '#core/growth/rewardSteps';

export class ${name}Vo {
  grade = 0;
  points = 0;
  mask = 0;
}

const NEEDS = Array.from({ length: 50 }, (_, index) => 10 * index);

export const stepsOf = ({ points, mask }: ${name}Vo) => rewardSteps(NEEDS, points, mask);
export const goodsOf = (step: number) => TemplateManager.getPreviewByKey('${key}_' + step) ?? '';
`,
    [`${name}Manager.ts`]: `
import { ${name}Vo, stepsOf } from './${name}Vo.ts';

export class ${name}Manager {
  readonly info = new ${name}Vo();

  get waiting(): readonly number[] {
    return stepsOf(this.info).claimable;
  }
}
`,
    [`${name}MsgProxy.ts`]: `
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';

export class ${name}MsgProxy extends stateMessages({
  ${told}: { record: () => App.${key}.info, event: '${event}' },
}) {
  static readonly claim = request<[step: number]>(${asked});
}
`,
    [`${name}Frame.ts`]: `
import { TabFrame } from '#widgets/base/TabFrame';

export class ${name}Frame extends TabFrame {}
`,
    ...Object.fromEntries(
      ['Rewards', 'Grades'].map((view) => [`${name}${view}.ts`, viewFile(name + view, name, event)]),
    ),
    [`${name}Frame.skin.tsx`]: `
import { Label, List, rows, Scroller, Skin } from '#engine/skin/parts';
import { Card, Frame } from '#widgets/look/index';

const view = (
  <Skin>
    <Card left={0} right={0} top={0} height={90}>
      <Label id="titleLab" textKey="${key}_0" style="heading" />
    </Card>
    <Scroller left={0} right={0} top={100} bottom={0} horizontal="off">
      <List id="stepList" itemRenderer="ClaimRow" layout={rows({ virtual: true })} />
    </Scroller>
  </Skin>
);

export const skins = {
  ${name}Frame: <Frame family="${family}" scene={{ view: '${key}', relic: 'scroll' }} titleKey="${key}_1" tabs />,
  ${name}Rewards: view,
  ${name}Grades: view,
};
`,
    'feature.ts': `
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { ${name}Manager } from './${name}Manager.ts';
import { ${name}MsgProxy } from './${name}MsgProxy.ts';

const dot = { rule: () => App.${key}.waiting.length > 0, events: ['${event}'] };

export default defineFeature({
  services: { ${key}: ${name}Manager },
  proxies: [${name}MsgProxy],
  frames: { ${name}Frame: () => import('./${name}Frame.ts') },
  tabs: {
    ${name}Frame: [
      { id: '${name}Rewards', label: '${key}_2', view: () => import('./${name}Rewards.ts'), dot },
      { id: '${name}Grades', label: '${key}_3', view: () => import('./${name}Grades.ts') },
    ],
  },
  rules: { check${name}: dot.rule },
  // The bars hold a few dozen buttons, however many features there are.
  entries: ${number % 10 === 0} ? [{ bar: 'top', type: '${key}', open: '${name}Frame', dot: 'check${name}', events: dot.events }] : [],
});
`,
    'content.ts': `
import { defineContent, defineTexts, sequence } from '#content/define';

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);
const texts = (words: string) => Object.fromEntries(numbers(40).map((n) => ['${key}_' + n, words + ' ' + n]));

export default defineContent({
  texts: defineTexts({ en_us: texts('Made up'), de_de: texts('Ausgedacht') }),
  config: { ${key}_stages: [10, 20, 30] },
  templates: {
    tasktemp: sequence(${FIRST_TASK + 100 * number}, 60, (index) => ({
      title: 'Raise it ' + index + ' times', taskType: 0, type: 900, maxValue: 10 * index, st: index, p2: 5, gold: 1000,
    })),
    previewtemp: Object.fromEntries(numbers(200).map((n) => ['${key}_' + n, '100101401,' + (n + 1) + '|100101402,1'])),
  },
});
`,
    'world.ts': `
import { rewardBook } from '#server/core/rewardBook';
import { defineWorld, mirror } from '#server/defineWorld';
import { withBits } from '#core/hasBit';
import { ${name}Vo, goodsOf, stepsOf } from './${name}Vo.ts';

const own = mirror('${key}', ${told}, () => new ${name}Vo());
const book = rewardBook<number>({
  claimable: (player) => stepsOf(own(player)).claimable,
  goods: (_player, step) => goodsOf(step),
  claimed: (player, taken) => own.change(player, { mask: withBits(own(player).mask, taken) }),
  refusal: 'achievement7',
});

export default defineWorld({
  requests: { ${asked}: (player, step) => book.claim(player, (one) => one === step) },
  login: { tasks: own.tell },
});
`,
  };
}

/**
 * Both tabs differ in their class name only, which is `view`. Imports and keys go by `name`,
 * because the two share one Vo and one proxy.
 */
function viewFile(view: string, name: string, event: string): string {
  // Has to give the same key as in `featureFiles`, or the view asks for a service and texts that
  // nobody has defined.
  const key = name.toLowerCase();
  // There are 50 steps but only 40 texts, hence the remainder: step 45 shows text 5. Goods are
  // defined for 200 steps, so they need none.
  return `
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { sendOnce } from '#core/net/sendOnce';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { Goal } from '#widgets/goals/ClaimRow';
import { ${name}MsgProxy } from './${name}MsgProxy.ts';
import { goodsOf, stepsOf } from './${name}Vo.ts';

export class ${view} extends BaseUI {
  declare stepList: List;

  override initEvent(): void {
    this.listen('${event}', this.initData);
  }

  override initData(): void {
    const { steps, value } = stepsOf(App.${key}.info);
    const goals = steps.map(({ index, need, state }): Goal => ({
      title: Language.getString('${key}_' + (index % 40)),
      progress: value,
      target: need,
      claimed: state === 'claimed',
      goods: goodsList(goodsOf(index)),
      claim: (row) => void sendOnce(row, () => ${name}MsgProxy.claim(index), '${event}'),
    }));
    this.stepList.dataProvider = new ArrayCollection(goals);
  }
}
`;
}
