/*
 * Opens three kinds of tip popups in a started game and reads their labels and groups as a player
 * would see them. Before each test a new game starts and made-up attribute rows go into its
 * tables, so the expected texts follow from numbers given here. The part popup gets its level from
 * a small subclass, and its materials from a message like the server's.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Color } from '#core/tables/Color';
import { StaticData } from '#core/tables/StaticData';
import { startGame, type TestGame } from '#test/startGame';
import { MessageTipManager } from '../dialogs/MessageTipManager.ts';
import { BaseAttrPopui } from './BaseAttrPopui.ts';
import { BasePartItemPopui } from './BasePartItemPopui.ts';
import { WildTipsPopUI } from './WildTipsPopUI.ts';

const { TID_GOODS_2: WHETSTONE, WILD_TENDONS_MAX_GRADE: TOP } = StaticData;
const ATTRIBUTE = 9100;

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
  const { attrtemp = {} } = TemplateManager.allTemplateData ?? {};
  attrtemp[ATTRIBUTE] = { tid: ATTRIBUTE, hp: 10 };
  // Stage n gets row 9101 + n, so the rows run from 9101 to 9112 and each text tells which row was
  // read.
  for (let stage = 0; stage < 12; stage++) {
    const tid = ATTRIBUTE + 1 + stage;
    attrtemp[tid] = { tid, desc: `Stage ${stage}` };
  }
});

// Grades 0 and 1 both count as not activated. Only grade 13 has a next stage to show; at the top
// grade, just below it and at 500 there is none.
it.each([
  [0, 0, 'Not activated', 'Stage 0', false],
  [1, 0, 'Not activated', 'Stage 0', false],
  [13, 1, 'Current Bonus', 'Stage 1', true],
  [TOP - 1, 3, 'Current Bonus', 'Stage 3', false],
  [TOP, 3, 'Current Bonus', 'Stage 3', false],
  [500, 9, 'Current Bonus', 'Stage 9', false],
])('explains the wild tendons at grade %i', (grade, stage, caption, effect, hasNext) => {
  // `p2` is the row of stage 0, so stage 1 is read from 9102.
  const template = { tid: 1, name: 'River', p2: ATTRIBUTE + 1 };
  const tip = App.ui.popup(null, WildTipsPopUI, null, App.tip.createWildSkillVo(1200, grade, template));
  const { skillName, capLabel, currLab, currAttrLab, nextGroup, bottomGroup } = tip;
  expect([skillName.text, capLabel.text]).toEqual([`River Stage ${stage}`, 'Power 1,200']);
  expect([currLab.text, currAttrLab.text, nextGroup.visible]).toEqual([caption, effect, hasNext]);
  // A group that is only invisible would still keep its space, so the layout flag is checked as
  // well.
  expect([nextGroup.includeInLayout, bottomGroup.includeInLayout]).toEqual([hasNext, false]);
});

it('lists the attributes at a grade, and logs when something is missing', () => {
  const attrFun = (value: number, grade: number) => value * grade;
  const popup = App.ui.popup(null, BaseAttrPopui, null, { attrId: ATTRIBUTE, attrFun, grade: 3 });
  expect(popup.attrDesc.text).toBe('HP +30');
  // Without a grade the popup still opens, but with an empty text and a warning.
  const empty = App.ui.popup(null, BaseAttrPopui, null, { attrId: ATTRIBUTE, attrFun });
  expect([empty.attrDesc.text, game.warnings.at(-1)]).toEqual(['', '数据传递不完整']);
});

it('shows a part between its first and its last level, and what the next one costs', () => {
  // The leading digits, 242 and 001, agree with the `masType` and `subType` passed below.
  const tid = 242_001_000_001;
  const part = { tid, name: 'Claw', attrid: ATTRIBUTE, cost: `${WHETSTONE}`, maxgrade: 9 };
  TemplateManager.upgradeTempCate.setup({ [tid]: part });
  game.receive(31009, [{ id: 1, tid: WHETSTONE, count: 3, btype: 1 }]);
  const at = (level: number) => {
    class Claw extends BasePartItemPopui {
      /**
       * Sets the level directly, so no learned part is needed in the player's data.
       */
      override updateLv(): void {
        this._curLv = level;
      }
    }
    const formulas = { attrFunc: (value: number, lv: number) => value * lv, costFunc: (lv: number) => lv };
    return App.ui.popup(null, Claw, null, { masType: 242, subType: 1, ...formulas });
  };
  // At level 0 the first column shows what level 1 would give, 10 * 1, and the price is that of
  // level 1: one of the three whetstones.
  const first = at(0);
  expect([first.currDescLab.text, first.upgradeBtn.label]).toEqual(['Activation Bonus', 'Activate']);
  expect([first.currAttrLab.text, first.nextGroup.visible]).toEqual(['HP +10', false]);
  expect([first.needLab.text, first.needLab.textColor, first.__upgradeHandler()]).toEqual([
    '3/1',
    Color.x2bff21,
    true,
  ]);

  // Level 4 gives 10 * 4 = 40 and level 5 gives 50. The price is that of level 5, so three
  // whetstones are too few and the handler refuses with a message.
  const middle = at(4);
  expect([middle.currAttrLab.text, middle.nextAttrLab.text]).toEqual(['HP +40', 'HP +50']);
  expect([middle.needLab.text, middle.needLab.textColor]).toEqual(['3/5', Color.C]);
  expect(middle.__upgradeHandler()).toBe(false);
  expect(MessageTipManager.instance.msgTxt.text).toBe('Not enough materials');

  // Level 9 equals `maxgrade`, so there is nothing left to buy or compare.
  const last = at(9);
  expect([last.maxGradeLab.visible, last.upgradeGroup.visible, last.nextGroup.visible]).toEqual([
    true,
    false,
    false,
  ]);
});
