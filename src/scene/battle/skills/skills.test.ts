/*
 * Checks the choice of attacks on two levels. The first group fills a bare `SkillAI` by hand and
 * reads off the ids of its attacks. The second drives the one `PlayerSKillAI` as the game does: a
 * test puts made-up managers into `App`, adds templates, dispatches an event and looks at
 * `skillDict`. The order matters there, since the rows read managers and templates while the event
 * is handled. The game is started anew and the dice are seeded before each test, and the managers
 * are taken out after it.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { App, provide } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { now } from '#engine';
import { startGame } from '#test/startGame';
import { BattleAttr } from '../BattleAttr.ts';
import { rolls } from '../rolls.ts';
import { NEVER_CAST, SkillAttackVO, SkillFamily } from '../SkillAttackVO.ts';
import { PlayerSKillAI } from './PlayerSKillAI.ts';
import { SkillAI } from './SkillAI.ts';

/**
 * A ready time so far ahead that no test lives to see it.
 */
const LATER = 1e9;

// The start has to be finished first, because the tests use the template table without asking
// whether it is there. The fixed seed makes the rolls the same in each run.
beforeEach(async () => {
  await startGame();
  rolls.seed = 1;
});

/** Ids 1 to 12 and 701 have looks in the sample world. */
const skill = (fields: Partial<SkillAttackVO>) =>
  Object.assign(new SkillAttackVO(), { cd: 10, atkcd: 10_000 }, fields);

/**
 * Opens the protected dictionaries to the tests, so that skills can be set up without templates or
 * events.
 */
class Fighter extends SkillAI {
  /**
   * Attacks need attributes, for without them `getSkillAttack` gives null. Each fighter has its
   * own, so a test may change the rates freely.
   */
  readonly attr = new BattleAttr();

  /**
   * Keeps the very objects that it is given, so their flags and ready times reach the choice
   * unchanged.
   */
  know(...skills: SkillAttackVO[]): this {
    for (const known of skills) this._skillDict[known.id] = known;
    return this;
  }

  atOnce(id: number): this {
    this._skillGodDict[id] = true;
    return this;
  }

  /** Ids of the next attacks, 0 for common ones. */
  fight(attacks: number): number[] {
    // The attacks follow each other without a pause. A skill that was cast is therefore still
    // cooling down for the rest of the list, unless its cooldown is next to nothing.
    return Array.from({ length: attacks }, () => this.getSkillAttack(this.attr)?.skill?.id ?? 0);
  }
}

describe('a fighter', () => {
  test('casts an ordinary skill after some common attacks, and then lets it cool down', () => {
    // Two common attacks bring the count to the limit, so the third is the skill. The cast sets
    // the count back to 0 and the ready time about ten seconds ahead, which leaves common attacks
    // for the other five.
    expect(new Fighter().know(skill({ id: 3 })).fight(8)).toEqual([0, 0, 3, 0, 0, 0, 0, 0]);
  });

  test('makes common attacks for ever when it shall cast nothing by itself', () => {
    const fighter = new Fighter().know(skill({ id: 3 }));
    // The skill is ready all the time, so this switch alone holds it back.
    fighter.auto = false;
    expect(fighter.fight(8)).toEqual([0, 0, 0, 0, 0, 0, 0, 0]);
  });

  test.each([
    ['disabled', { disabled: true }],
    ['still cooling down', { atkTime: LATER }],
    ['of the map', { isMapSkill: true }],
    ['of a god rank', { isGodSkill: true }],
    ['of a family', { specialSkillType: SkillFamily.MOUNT }],
  ])('never takes a skill that is %s for an ordinary one', (_name, fields) => {
    // Five attacks suffice: an ordinary skill would have come third.
    expect(new Fighter().know(skill({ id: 3, ...fields })).fight(5)).toEqual([0, 0, 0, 0, 0]);
  });

  test('does first what was asked for, then what is cast at once', () => {
    const fighter = new Fighter()
      .know(skill({ id: 3 }), skill({ id: 701, isGodSkill: true }), skill({ id: 5, specialSkillType: 2 }))
      .atOnce(701)
      .atOnce(5);
    fighter.addSkill(3);
    // The wish for 3 comes first, before any common attack. Number-like keys are walked in
    // ascending order, so 5 precedes 701 though it was added later. After that all three cool
    // down, and the count of common attacks starts again from 0.
    expect(fighter.fight(4)).toEqual([3, 5, 701, 0]);
  });

  test('spends a wish for a skill that it hasn’t got on a common attack', () => {
    const fighter = new Fighter().know(skill({ id: 3 }));
    fighter.addSkill(99);
    // The id is taken off the list before it is looked up. So 99 is gone after one attack and
    // can't block the wishes behind it.
    expect([fighter.fight(1), fighter.skillList]).toEqual([[0], []]);
  });

  test('makes the attack whose reach was asked for', () => {
    const fighter = new Fighter();
    const asked = fighter.getPreSkill();
    expect(fighter.getPreSkill()).toBe(asked);
    // Making the attack clears the one that was kept, so the next question has to build another.
    expect(fighter.getSkillAttack(fighter.attr)).toBe(asked);
    expect(fighter.getPreSkill()).not.toBe(asked);
  });

  test('never makes the same common attack twice in a row', () => {
    const fighter = new Fighter();
    const attacks = Array.from({ length: 200 }, () => fighter.getSkillAttack(fighter.attr)!.atkIndex);
    // A roll equal to the last index is moved on by one, and from the last look back to 0. Two
    // hundred attacks give repeats many chances to show up.
    expect(attacks.some((index, i) => i > 0 && index === attacks[i - 1])).toBe(false);
    // The moving on must not shut out a look either: each one has to turn up.
    expect(new Set(attacks).size).toBe(StaticData.SKILL_INFO_COMMON_LENGTH);
  });

  test('has shorter cooldowns by its attributes, and the skills that it is given', () => {
    const fighter = new Fighter().know(skill({ id: 9 }));
    // Skill 9 is ordinary and missing from the grades, so it goes, and 1 is built from its
    // template with grade 4.
    fighter.skillUpdate({ 1: 4 });
    fighter.attr.cdrate = 500;
    // Two common attacks and then the skill, whose cast sets the ready time checked below.
    fighter.fight(3);
    const { cd, grade, atkTime } = fighter.skillDict[1];
    expect([Object.keys(fighter.skillDict), grade]).toEqual([['1'], 4]);
    // A rate of 500 halves the cooldown: `cd` seconds are `cd` times 1000 milliseconds, and half
    // of that is left.
    expect(atkTime - now()).toBeCloseTo(cd * 500, 0);
  });
});

describe('the player', () => {
  // Names to be taken out of `App` again. A name may be in it twice, as deleting it a second time
  // does nothing.
  const services: string[] = [];
  /** Stands for the managers of features. */
  const have = (name: string, members: object) => {
    services.push(name);
    // The getter hands out the same object each time, so a test can change its members later and
    // the next event sees them.
    provide({ [name]: () => members });
  };
  afterEach(() => {
    // `splice(0)` empties the list while giving its names, so the next test starts with none. A
    // manager left behind would give that test skills it doesn't expect.
    for (const name of services.splice(0)) delete (App as unknown as Record<string, unknown>)[name];
  });

  /** Feature skills whose templates the sample world doesn't have. */
  const template = (master: number, sub: number, grade: number, fields: object) =>
    TemplateManager.upgradeTempCate!.setup({
      [master * 1e9 + sub * 1e6 + grade]: { tid: master * 1e9 + sub * 1e6 + grade, ...fields },
    });
  const known = () => Object.values(PlayerSKillAI.instance.skillDict);

  test('casts the learnt skills that lie in the slots', async () => {
    // A second start, in place of the plain one, with a level at which there are skills in the
    // slots.
    const game = await startGame({ startAs: { level: 20 } });
    await game.until(() => known().length, 'the skills');
    const slots = App.skill.skillInalyInfo.filter((slot) => slot > 0);
    const ordinary = known().filter(({ isMapSkill }) => !isMapSkill);
    // Number-like keys come out in ascending order, so the slots have to be sorted to match.
    expect(ordinary.map(({ id }) => id)).toEqual(slots.sort((a, b) => a - b));
    const attr = new BattleAttr();
    const cast = Array.from(
      { length: 12 },
      () => PlayerSKillAI.instance.getSkillAttack(attr)?.skill?.id ?? 0,
    );
    // Each ordinary skill needs two common attacks before it, so twelve attacks hold at most four.
    // At least three are asked for.
    expect(cast.filter((id) => id > 0).length).toBeGreaterThan(2);
    expect(cast.every((id) => id === 0 || slots.includes(id))).toBe(true);
  });

  test('casts the skill of each god rank once it is reached, and keeps it until the slots change', () => {
    const gods = () => known().flatMap(({ id, isGodSkill }) => (isGodSkill ? id : []));
    // The second 1 shows that a repeated event adds nothing twice. With 0 the row names no skill
    // any more, yet 701 is kept, because the row `stays`.
    for (const currPro of [1, 1, 0]) {
      have('godRank', { info: { currPro } });
      DispatcherManager.dispatch(GEvent.GOD_RANK_UPDATE);
      expect(gods()).toEqual([701]);
    }
    // New slots are what ends it: only then is the god skill dropped.
    have('skill', { skillInalyInfo: [1], getActSkillInfoBySonType: () => ({ grade: 1 }) });
    DispatcherManager.dispatch(GEvent.SKILL_INLAY_UPDATE);
    expect(gods()).toEqual([]);
  });

  test('has a formation of swords in place of a single one', () => {
    // `p4` becomes the cooldown of 30 seconds.
    for (const id of [301, 302, 303]) template(MasterType.FEATURE_BATTLE_SKILL, id, 1, { p4: 30 });
    // Nine fillers put the id into the tenth field, where a skin's skill is looked for.
    const skin = (id: number) => ({ p5: `a|b|c|d|e|f|g|h|i|${id}` });
    const lines: Record<number, object> = { 124: { use: 1, stempDict: { 1: skin(301), 2: skin(302) } } };
    const imm = {
      getImmInfoByType: (line: number) => lines[line],
      // Three of each line that is there, so adding a line below also makes its count positive.
      getCurHaveNum: (line: number) => (lines[line] ? 3 : 0),
      _jianDict: { 4: { 1: 1, 2: 2 } },
    };
    have('imm', imm);
    const families = () => known().map(({ id, specialSkillType }) => [id, specialSkillType]);
    // 43 isn't among the lines that the rows listen to, so the sword isn't noticed yet.
    DispatcherManager.dispatch(GEvent.IMM_INFO_UPDATE, 43);
    expect(families()).toEqual([]);
    DispatcherManager.dispatch(GEvent.IMM_INFO_UPDATE, 124);
    expect(families()).toEqual([[301, SkillFamily.SWORD]]);
    expect(App.player.playerAttrsInfo.swordCount).toBe(3);
    // Formation 5 has grade 0 and isn't owned; 4 is, and its skin names 303. The row of the single
    // sword then answers with an empty list, which removes 301.
    lines[193] = { sgradeDict: { 4: 1, 5: 0 }, stempDict: { 4: skin(303) } };
    DispatcherManager.dispatch(GEvent.IMM_INFO_UPDATE, 193);
    expect(families()).toEqual([[303, SkillFamily.SWORD_GROUP]]);
  });

  test('fights with the newest sword, too, unless the server counts them', () => {
    let swords = 1;
    have('imm', {
      getImmInfoByType: (line: number) =>
        line === MasterType.ZEDLING
          ? { use: 1, stempDict: { 1: { p5: 'a|b|c|d|e|f|g|h|i|301' } } }
          : undefined,
      getCurHaveNum: (line: number) => (line === MasterType.ZEDLING ? swords : 0),
    });
    const attributes = App.player.playerAttrsInfo;
    const counted = () => {
      DispatcherManager.dispatch(GEvent.IMM_INFO_UPDATE, MasterType.ZEDLING);
      return attributes.swordCount;
    };
    // The entries are evaluated from left to right, so the count is raised between the two events.
    expect([counted(), ++swords, counted()]).toEqual([1, 2, 2]);
    // A number set from elsewhere has to survive the next event, instead of falling back to 2.
    attributes.swordCount = 9;
    expect(counted()).toBe(9);
  });

  test('strikes sooner as soon as what shortens the cooldown has grown', () => {
    template(MasterType.FEATURE_BATTLE_SKILL, 304, 1, { p4: 10 });
    template(MasterType.TEN_MOUNT_SKILL, 1, 1, { p2: 304 });
    have('imm', { tenmountSkillGrade: 1 });
    DispatcherManager.dispatch(GEvent.TENMOUNT_SKILL_INFO);
    const [mount] = known();
    // Copied now, since the next event changes the same object.
    const { atkcd, atkTime } = mount;
    App.player.playerAttrsInfo.rideatkcd = 500;
    DispatcherManager.dispatch(GEvent.TENMOUNT_SKILL_INFO);
    // The cooldown falls from 10,000 to 5000, but the ready time stays: what is already running
    // isn't cut short.
    expect([atkcd, mount.atkcd, mount.atkTime]).toEqual([10_000, 5000, atkTime]);
  });

  test('loses the skill of two with the marriage', () => {
    const married = [true, false, true].map((isActive) => {
      have('cp', { checkCpTokenIsActive: () => isActive });
      DispatcherManager.dispatch(GEvent.CP_PARTNER_UPINFO);
      return known().map(({ id }) => id);
    });
    // The false in the middle must remove the skill, and the last true must bring it back.
    expect(married).toEqual([[451], [], [451]]);
  });

  test('calls the gods by a button, or lets the fight call them', () => {
    template(MasterType.FEATURE_BATTLE_SKILL, 8, 1, { p4: 60 });
    template(MasterType.FEATURE_BATTLE_SKILL, 9, 1, { p4: 60 });
    template(MasterType.GOD_WILL_SKILL, 1, 1, { p2: 8 });
    template(MasterType.GOD_WILL_SKILL, 1, 2, { p2: 9 });
    // Kept in a variable, because its grade is raised further down.
    const godwill = { skillgrade: 1, getBattleCount: () => 1 };
    have('godwill', godwill);
    DispatcherManager.dispatch(GEvent.GOD_WILL_SKILL_INFO);
    const ai = PlayerSKillAI.instance;
    // It doesn't become ready by waiting; the fight has to call it.
    expect(ai.skillDict[8].atkTime).toBe(NEVER_CAST);
    const attack = () => ai.getSkillAttack(new BattleAttr())?.skill?.id ?? 0;
    App.player.isAuto = false;
    expect(attack()).toBe(0);
    App.player.isAuto = true;
    // The first attack calls 8 at once, without common attacks before it. The cast starts its
    // cooldown, so the second is a common one.
    expect([attack(), attack()]).toEqual([8, 0]);
    expect(ai.gtime).toBe(App.clock.serverTime);

    // Raised, it is another skill and goes on cooling down.
    const ready = ai.skillDict[8].atkTime;
    godwill.skillgrade = 2;
    DispatcherManager.dispatch(GEvent.GOD_WILL_SKILL_INFO);
    // Grade 2 names skill 9, so 8 has to go, and 9 takes over its ready time. Otherwise raising
    // the grade would spare the player the wait.
    expect([ai.skillDict[8], ai.skillDict[9].atkTime]).toEqual([undefined, ready]);
  });

  test('lets skills of features cool down while others are learnt, put away and taken again', () => {
    template(MasterType.FEATURE_BATTLE_SKILL, 304, 1, { p4: 10 });
    template(MasterType.TEN_MOUNT_SKILL, 1, 1, { p2: 304 });
    have('imm', { tenmountSkillGrade: 1 });
    const places = [{ isNull: false }];
    have('ma', { getAllGoStatus: () => places });
    DispatcherManager.dispatch(GEvent.TENMOUNT_SKILL_INFO);
    DispatcherManager.dispatch(GEvent.MYTHICAL_UPG);
    const { skillDict } = PlayerSKillAI.instance;
    const { 304: mount, [SkillFamily.MYTHICAL]: animals } = skillDict;
    // Both are made to cool down for long, so a skill built afresh would give itself away by
    // another time.
    mount.atkTime = animals.atkTime = LATER;

    have('skill', { skillInalyInfo: [1], getActSkillInfoBySonType: () => ({ grade: 1 }) });
    // The slots change the ordinary skills; those of features must come through with their times.
    DispatcherManager.dispatch(GEvent.SKILL_INLAY_UPDATE);
    expect([skillDict[304], skillDict[SkillFamily.MYTHICAL]]).toEqual([mount, animals]);
    expect([mount.atkTime, animals.atkTime]).toEqual([LATER, LATER]);

    // Empties the array in place, so the manager, which returns this very array, reports no
    // animals.
    const [place] = places.splice(0);
    DispatcherManager.dispatch(GEvent.MYTHICAL_UPG);
    expect(skillDict[SkillFamily.MYTHICAL]).toBeUndefined();
    places.push(place);
    DispatcherManager.dispatch(GEvent.MYTHICAL_UPG);
    // The ready time outlives the skill's absence, so putting the animals away and taking them
    // back doesn't shorten the wait.
    expect(skillDict[SkillFamily.MYTHICAL].atkTime).toBe(LATER);
  });

  test('strikes in another way in another form', () => {
    // A single look, so the roll can't change the result.
    StaticData.SKILL_INFO_FLASH = [{ action: 'attack3' }];
    template(MasterType.FEATURE_BATTLE_SKILL, 951, 1, {});
    template(MasterType.FEATURE_BATTLE_SKILL, 997, 1, { p1: 3000 });
    have('flash', { using: true });
    DispatcherManager.dispatch(GEvent.FLASH_MAIN_SKILL);
    const { skill: form, skillaction } = PlayerSKillAI.instance.getPreSkill();
    // The flash row names 951, but while the form is in use the attack carries 997 with its own
    // `p1`, and its look comes from the list set above.
    expect([form?.id, form?.p1, skillaction?.action]).toEqual([997, 3000, 'attack3']);
  });
});
