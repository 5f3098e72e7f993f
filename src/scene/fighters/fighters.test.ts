/*
 * Plays fights in a started game and checks what they do to life, places and the damage numbers on
 * the map. Time moves only when a test advances the engine's clock, and the seed is the same
 * before each test, so a blow and its delayed number can be checked apart. DamageAction.do is
 * replaced by a recorder that fills the shared list of numbers; some tests empty that list midway
 * to look at one hit alone. Small builders make fighters and attacks with plain values, and each
 * test overrides just the fields it is about.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { App, provide } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { RoleVO } from '#core/player/RoleVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { type Container, clock } from '#engine';
import { startGame } from '#test/startGame';
import { AttackVO } from '../battle/AttackVO.ts';
import { AvatarType } from '../battle/AvatarType.ts';
import { BattleAttr } from '../battle/BattleAttr.ts';
import { DamageFlag, OF_OTHERS } from '../battle/DamageFlag.ts';
import { DamageVO } from '../battle/DamageVO.ts';
import { MonsterVO } from '../battle/MonsterVO.ts';
import type { RoleRecord } from '../battle/records.ts';
import { rolls } from '../battle/rolls.ts';
import { SkillAttackVO } from '../battle/SkillAttackVO.ts';
import { PlayerSKillAI } from '../battle/skills/PlayerSKillAI.ts';
import { DamageAction } from '../presentation/DamageAction.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import { BattleRobotHandler } from './BattleRobotHandler.ts';
import { MonsterHandler } from './MonsterHandler.ts';
import { MonsterNodeHandler } from './MonsterNodeHandler.ts';
import { NpcHandler } from './NpcHandler.ts';
import { RobotHandler } from './RobotHandler.ts';
import { RobotVO } from './RobotVO.ts';
import { RoleHandler } from './RoleHandler.ts';

/** Kind and value of the damage numbers on the map, in the order in which they appear. */
let numbers: [kind: number, value: number][];

// The order counts: spies of the test before are taken away first, then the game starts, and the
// map is entered last, when the recorder is already in place.
beforeEach(async () => {
  vi.restoreAllMocks();
  await startGame();
  rolls.seed = 5;
  numbers = [];
  // The recorder reads the variable at each call, so a test may put a new array in its place and
  // still get the numbers that follow.
  vi.spyOn(DamageAction, 'do').mockImplementation((kind, value) => {
    numbers.push([kind, value]);
  });
  App.scene.$enter({ data: { mapId: 7001, w: 4000, h: 4000 } });
});

/**
 * The extra hundredth of a millisecond keeps rounding from leaving the last frame just short. At
 * 60 frames a second, 3 frames are 50.01 ms.
 */
const frames = (count: number) => clock.advance((count * 1000) / clock.frameRate + 0.01);

/**
 * Lowest and highest attack are equal, so a plain blow costs exactly 100 of 1000, and the huge hit
 * value keeps it from missing. Each call makes a new record; a shared one would let two fighters
 * lose the same life.
 */
const attributes = (fields: Partial<BattleAttr> = {}) =>
  Object.assign(
    new BattleAttr(),
    { atk: 100, atkmax: 100, hit: 1e9, hp: 1000, lefthp: 1000, maxhp: 1000 },
    fields,
  );

/**
 * The fields replace whole values: whoever passes atkAttr gets that record instead of the default
 * one, not a mixture of both.
 */
const attackWith = (fields: Partial<AttackVO> = {}) =>
  Object.assign(new AttackVO(), { atkAttr: attributes() }, fields);

/**
 * Every monster has id 2 and an attack distance of 80 unless the test says otherwise.
 */
const monster = (fields: Partial<MonsterVO> = {}) =>
  new MonsterHandler(Object.assign(new MonsterVO(), { id: 2, attr: attributes(), atkdis: 80 }, fields));

const role = (fields: Partial<RoleRecord> = {}) =>
  new RoleHandler(Object.assign(new RoleVO(), { uid: 77, attr: attributes() }, fields) as RoleRecord);

describe('a hit', () => {
  test('takes life at once and is shown when the blow lands', () => {
    const foe = monster();
    // The blow is reckoned now, 1000 - 100 = 900, while its number waits for the 300 ms of the
    // skill.
    const damage = foe.bruise(attackWith({ skillaction: { bruiseDelay: 300 } }));
    expect([damage?.v, foe.data?.attr.lefthp, numbers]).toEqual([100, 900, []]);
    clock.advance(300);
    frames(1);
    expect(numbers).toEqual([[0, 100]]);
  });

  test('hides another one that came just before it', () => {
    const foe = monster();
    // Both numbers are due at the same moment and just the later one is seen, yet both blows
    // count: 1000 - 100 - 70 = 830.
    foe.bruise(attackWith({ skillaction: { bruiseDelay: 300 } }));
    foe.bruise(
      attackWith({ atkAttr: attributes({ atk: 70, atkmax: 70 }), skillaction: { bruiseDelay: 300 } }),
    );
    clock.advance(400);
    expect([numbers, foe.data?.attr.lefthp]).toEqual([[[0, 70]], 830]);
  });

  test('that the server confirms is shown at once and takes no life before the server says so', () => {
    const boss = new MonsterNodeHandler({ id: 9, x: 0, y: 0, attr: attributes() });
    const heard: number[] = [];
    DispatcherManager.addListener(GEvent.MAP_BOSS_DAMAGE, (value: number) => heard.push(value));
    // With isSyn passed on, the delay of 300 ms doesn't hold the number back, and the listeners
    // hear the damage at once. Life stays at 1000 until bruiseSyn brings the server's count.
    boss.bruise(attackWith({ skillaction: { bruiseDelay: 300 } }), boss.isSyn);
    expect([boss.data?.attr.lefthp, numbers, heard]).toEqual([1000, [[0, 100]], [100]]);
    // Even a count of 0 doesn't make the boss fall. That takes toDie, which also disposes of it.
    boss.bruiseSyn({ id: 9, l: 0 });
    expect([boss.data?.attr.lefthp, boss.isDie]).toEqual([0, false]);
    boss.toDie();
    expect([boss.isDie, boss.disposed]).toEqual([true, true]);
  });

  // The last column tells whether bruise returns a damage record: a miss still does, a blow at
  // somebody invulnerable returns nothing.
  test.each([
    ['misses', { attr: attributes({ dodge: 1e12 }) }, DamageFlag.MISS, true],
    ['meets somebody invulnerable', { buffType: 3, buffTime: 9e9 }, DamageFlag.INVULNERABLE, false],
  ])('that %s costs nothing', (_name, fields, word, answers) => {
    const foe = monster(fields);
    let damage = foe.bruise(attackWith({ atkAttr: attributes({ hit: 0 }) }));
    // Not every attack misses, however well somebody dodges.
    for (let i = 0; i < 20 && word === DamageFlag.MISS && damage?.c !== word; i++) {
      // An attempt that landed has left a number and a wound, so both are reset before the next
      // one. Otherwise the final comparison would see traces of earlier blows.
      numbers = [];
      foe.data!.attr.lefthp = 1000;
      damage = foe.bruise(attackWith({ atkAttr: attributes({ hit: 0 }) }));
    }
    expect([!!damage, numbers, foe.data?.attr.lefthp]).toEqual([answers, [[word, 0]], 1000]);
  });

  // The value is what bruise reports. The elite reports 0, the other one the full 100, though the
  // life of neither changes.
  test.each([
    ['an elite monster', { type: AvatarType.ELITE }, 0],
    ['a monster whose life only the server lowers', { nodeType: 101 }, 100],
  ])('on %s takes no life', (_name, fields, value) => {
    const foe = monster(fields);
    expect([foe.bruise(attackWith())?.v, foe.data?.attr.lefthp]).toEqual([value, 1000]);
  });

  const parts = (fields: Partial<DamageVO>) => Object.assign(new DamageVO(), fields);
  // Equal parts are cut to whole numbers, so 10 in three stages shows 3, 3, 3 and drops the rest,
  // while 2 in three stages is raised to 1 each. In the last row the main number is 171 - 20 - 30
  // - 7 - 8 - 6 = 100; the knife's 5 is shown but not taken off.
  test.each([
    ['nothing as 1', { v: 0 }, {}, [[0, 1]]],
    [
      'three stages in equal parts',
      { v: 10 },
      { stage: 3 },
      [
        [0, 3],
        [0, 3],
        [0, 3],
      ],
    ],
    [
      'at least 1 for each stage',
      { v: 2 },
      { stage: 3 },
      [
        [0, 1],
        [0, 1],
        [0, 1],
      ],
    ],
    [
      'the parts of followers and others apart',
      { v: 171, fere: 20, pet: 30, enc: 7, fire: 8, emperor: 6, knife: 5 },
      {},
      [
        [0, 100],
        [DamageFlag.REALM, 7],
        [DamageFlag.KNIFE, 5],
        [DamageFlag.FIRE, 6],
        [DamageFlag.FERE, 20],
        [DamageFlag.PET, 30],
        [DamageFlag.FIRE, 8],
      ],
    ],
  ] as const)('shows %s', (_name, fields, skillaction, shown) => {
    monster().showDamage(parts(fields), attackWith({ skillaction }));
    // The parts of companion, pet and fire come after the main number by a delay, so they follow
    // those shown at once. A second is enough for the longest row.
    clock.advance(1000);
    expect(numbers).toEqual(shown);
  });

  test('of a big skill looks as strong as its caster’s gifts make it', () => {
    const atkAttr = attributes({ fjdamp: 500, crit: 40, hit: 60 });
    const skill = Object.assign(new SkillAttackVO(), { isMapSkill: true });
    monster().showDamage(parts({ v: 100 }), attackWith({ atkAttr, skill }));
    expect(numbers).toEqual([[0, 200]]);
  });
});

// Just the answer of acrAction is checked here, not the movement. Types 1, 5 and 10 are turned
// down.
test.each([
  [1, false],
  [2, true],
  [3, true],
  [4, true],
  [5, false],
  [8, true],
  [9, true],
  [10, false],
])('the timed action %i carries a fighter: %s', (type, carries) => {
  expect(monster().acrAction(type, 300, 0)).toBe(carries);
});

describe('a monster', () => {
  test('goes to its foe, strikes, and the blow lands with its pose', () => {
    const foe = role({ x: 600, y: 0 });
    const beast = monster();
    beast.selectedFoe = foe;
    // Runs until the first blow has changed the foe's life, however many frames the way there
    // takes.
    while (!foe.data!.attr.lefthp || foe.data!.attr.lefthp === 1000) frames(1);
    // The attack distance is 80; the little more allows for where the last step ends.
    expect(Math.hypot(600 - beast.x, beast.y)).toBeLessThan(82);
    const { lefthp } = foe.data!.attr;
    // The beast dies right after its blow. Had it another one under way, that would have to be
    // dropped, so the foe's life must be the same 3 seconds later.
    beast.die();
    clock.advance(3000);
    expect(foe.data?.attr.lefthp).toBe(lefthp);
  });

  test('that falls slides away from the blow and is gone', () => {
    const beast = monster({ x: 500, y: 500, attr: attributes({ lefthp: 10 }) });
    beast.bruise(attackWith({ atkx: 400, atky: 500, skillaction: { bruiseDelay: 200 } }));
    // It counts as fallen from the moment of the blow, and a further attack gets null, although
    // the body stays on the map for a while.
    expect([beast.isDie, beast.bruise(attackWith())]).toEqual([true, null]);
    clock.advance(200);
    // At 200 ms the number appears and the slide has yet to begin. The blow came from x 400, so
    // the body then moves right, away from it.
    expect([numbers.length, beast.x]).toEqual([1, 500]);
    clock.advance(600);
    expect(beast.x).toBeGreaterThan(570);
    clock.advance(600);
    expect(beast.disposed).toBe(true);
  });

  test('that is in somebody’s way flies off in the direction they go, and fights no more', () => {
    const beast = monster({ x: 520, y: 500 });
    beast.selectedFoe = role({ x: 500, y: 500 });
    // The beast stands 20 pixels to the right of the place given, in the direction of the shove.
    // It must fly along x alone and let go of its foe.
    beast.shove(500, 500, AvatarConsts.R_R);
    clock.advance(1000);
    expect([beast.x > 800, beast.y, beast.selectedFoe]).toEqual([true, 500, null]);
  });
});

describe('a role', () => {
  test('loses a charge of its shield to each hit, and nothing else', () => {
    const player = role();
    player.data!.attr.shield = 2;
    const late = attackWith({ skillaction: { bruiseDelay: 300 } });
    // The charges go when the blows are reckoned, not when they land: two late hits use up both,
    // and the third costs 100. The clock stands still, so the third is the only one with a number.
    const hits = [late, late, attackWith()].map((attack) => player.bruise(attack)?.v);
    expect([hits, player.data?.attr.lefthp, numbers.length]).toEqual([[0, 0, 100], 900, 1]);
  });

  // Above 10 000 the remainder is the index in the common table: 10 003 gives entry 3, 10 001
  // entry 1.
  test.each([
    [10_003, 77, 'SKILL_INFO_COMMON', 3],
    [8, 77, 'SKILL_INFO_COMMON', 2],
    [0, 0, 'SKILL_INFO', 1],
    [10_001, 0, 'SKILL_INFO_COMMON', 1],
  ] as const)('shows the attack %i of player %i as %s %i', (s, uid, table, index) => {
    const shown = vi.spyOn(SkillAction, 'do');
    const player = role({ uid });
    // Makes the role with uid 0 the player's own and the one with uid 77 somebody else's.
    App.playerVo.uid = 0;
    player.skillShow({ s }, null);
    expect(shown.mock.lastCall?.[0]).toBe(StaticData[table][index].attack);
  });

  test('only turns while other players are hidden', () => {
    const shown = vi.spyOn(SkillAction, 'do');
    const player = role({ x: 100, y: 100 });
    App.scene.avatarHide = true;
    player.skillShow({ s: 3 }, monster({ x: 0, y: 100 }));
    expect([player.avatar?.direction8, shown.mock.calls.length]).toEqual([AvatarConsts.L_L, 0]);
  });

  test('falls and rises as the server counts its life', () => {
    const player = role();
    // The message carries the life that is left, not the damage: 1000 - 300 gives the 700 shown as
    // another's number.
    player.bruiseSyn({ id: 77, l: 300 });
    expect([player.isDie, numbers]).toEqual([false, [[OF_OTHERS, 700]]]);
    player.bruiseSyn({ id: 77, l: 0 });
    expect(player.isDie).toBe(true);
    // Life above zero from the server is enough to raise a fallen role again.
    player.updateHp(1000);
    expect(player.isDie).toBe(false);
  });

  test('in another form shows its body alone, and its followers come back afterwards', () => {
    const player = role({ w: '5', pet: 'fox_2' });
    const layer = App.avatarLayer;
    // Counts the figures in all parts of the avatar layer. The role adds two of them, its body and
    // its pet; the weapon belongs to the body and isn't counted.
    const shown = () => layer.children.reduce((sum, part) => sum + (part as Container).numChildren, 0);
    const before = shown();
    player.data!.bs = 'demon';
    player.updateModel();
    expect([shown(), player.avatar?.getPart(AvatarConsts.PART_WEAPON)?.visible ?? false]).toEqual([
      before - 1,
      false,
    ]);
    // Animals that leave meanwhile call nobody back.
    player.data!.dbVo = { 1: { name: '', model: 'qilin_3', gx: 0, gy: 0 } };
    // An animal comes and goes while the form lasts. The count must stay one lower, since the pet
    // may return only once the form has ended.
    player.updateDbModel();
    player.removeDb();
    expect(shown()).toBe(before - 1);
    player.data!.bs = '';
    player.updateModel();
    expect(shown()).toBe(before);
    player.dispose();
    expect(shown()).toBe(before - 2);
  });

  test('keeps the gods in their places and calls none twice', () => {
    const player = role();
    player.data!.godwillVo = {
      1: { name: '', model: 'g_1', gx: 0, gy: 0 },
      3: { name: '', model: 'g_3', gx: 0, gy: 0 },
    };
    const attacks: number[] = [];
    player.updateGodWillModel();
    player.updateGodWillModel();
    // Place 2 is empty, so the list has gaps and the loop must skip them. A god called twice by
    // the second update would show up as a repeated index.
    const { _gwHandlerArr: gods } = Reflect.get(player, 'retinue');
    for (const god of gods) if (god) god.attack = (_foe: unknown, index: number) => attacks.push(index);
    player.toBruiseList([], null);
    expect(attacks).toEqual([1, 3]);
  });
});

describe('the player', () => {
  // Asked for anew at each use, because every test starts its own game.
  const player = () => App.player.playerHandler!;

  test('holds out with the last bit of life where defeat leads nowhere, and is as new on the next map', () => {
    player().data!.attr.lefthp = 50;
    // A blow of 100 against 50 would go below zero; here life stops at 1.
    player().bruise(attackWith());
    expect([player().data?.attr.lefthp, player().isDie]).toEqual([1, false]);
    player().die();
    App.scene.$enter({ data: { mapId: 7002, w: 2000, h: 2000 } });
    expect([player().isDie, player().isIdle]).toEqual([false, true]);
    expect(player().data?.attr.lefthp).toBe(player().data?.attr.maxhp);
  });

  test('sees what it takes, with the emperor’s part in the main number', () => {
    // Only the companion's 10 is taken off the main number, 100 - 10 = 90. The parts of emperor
    // and combat are shown as well, but stay in it.
    player().showDamage(Object.assign(new DamageVO(), { v: 100, fere: 10, emperor: 5, combat: 20 }));
    expect(numbers).toEqual([
      [DamageFlag.TAKEN, 90],
      [DamageFlag.FERE, 10],
      [DamageFlag.FIRE, 5],
      [DamageFlag.COMBAT, 20],
    ]);
    numbers = [];
    // A special hit shows its word with 0 in place of the damage, although the record says 100.
    player().showDamage(Object.assign(new DamageVO(), { v: 100, c: DamageFlag.SPECIAL }));
    expect(numbers).toEqual([[DamageFlag.SPECIAL, 0]]);
  });

  test('regains a part of the damage, but never more than it has lost', () => {
    const { attr } = player().data!;
    Object.assign(attr, { maxhp: 1000, lefthp: 960, vampire: 50 });
    const hit = Object.assign(new DamageVO(), { v: 500, allHp: 25 });
    // Two gains of 25 would lift 960 to 1010. Life stops at 1000, while the second number still
    // says 25.
    player().suckHp(false, 500, attackWith(), 0, hit);
    player().suckHp(false, 500, attackWith(), 0, hit);
    expect([attr.lefthp, numbers]).toEqual([
      1000,
      [
        [DamageFlag.REGAIN, 25],
        [DamageFlag.REGAIN, 25],
      ],
    ]);
  });

  test('waits while it is stunned, and tells the bars of each attack’s power', () => {
    const power: number[] = [];
    DispatcherManager.addListener(GEvent.MAP_SKILL_POWER, (value: number) => power.push(value));
    const foe = monster({ x: 50, y: 0 });
    // The stun is a moment in server time, 500 ms ahead. The refused attack must tell no power, so
    // the list ends up with a single entry.
    player().data!.attr.kssz = App.clock.serverTime + 500;
    expect(player().attack(foe)).toBeNull();
    clock.advance(600);
    const attack = player().attack(foe)!;
    expect([power, player().isIdle, attack.atkAttr]).toEqual([
      [attack.skillaction?.power],
      false,
      player().data?.attr,
    ]);
  });
});

describe('those whom the player calls', () => {
  // These two services are put on App by the test itself and would otherwise remain there for the
  // tests that follow.
  afterEach(() => {
    for (const name of ['ma', 'godwill']) delete (App as unknown as Record<string, unknown>)[name];
  });
  // The id is built from master and sub type, with 1 at the end: sub type 3 adds 3 000 001 to the
  // master's billions.
  const template = (master: number, sub: number, fields: object) => {
    const tid = master * 1e9 + sub * 1e6 + 1;
    TemplateManager.upgradeTempCate!.setup({ [tid]: { tid, ...fields } });
  };
  // Attacks without a foe, which brings the lists up to date, then returns the keys of four: the
  // animals' attributes and figures, then the gods' attributes and figures.
  const called = () => {
    const player = App.player.playerHandler!;
    player.attack(null);
    const { attr, dbVo, godwillVo } = player.data!;
    return [
      Object.keys(attr.dbAttrDic),
      Object.keys(dbVo),
      Object.keys(attr.gwAttrDic),
      Object.keys(godwillVo),
    ];
  };

  test('strengthen the attacks as long as they stay', () => {
    template(MasterType.FEATURE_BATTLE_SKILL, 996, { p3: 10, p4: 60 });
    template(MasterType.FEATURE_BATTLE_SKILL, 8, { p4: 90 });
    template(MasterType.MYTHICAL_ANIMAL, 3, { name: 'Qilin', p5: 'qilin_3', p1: 2000 });
    template(MasterType.GOD_WILL_SKILL, 1, { p2: 8, p3: 10 });
    template(MasterType.GOD, 7, { name: 'Erlang', p5: '200071' });
    template(MasterType.GOD_BATTLE_SKILL, 7, { p1: 500 });
    const godwill = { skillgrade: 1, battleDic: { 2: 7 }, getBattleCount: () => 1 };
    provide({ ma: () => ({ getAllGoStatus: () => [null, { subType: 3 }] }), godwill: () => godwill });
    App.player.isAuto = false;
    // The events come after the services are provided, so that whoever listens can already read
    // them.
    DispatcherManager.dispatch(GEvent.MYTHICAL_UPG);
    DispatcherManager.dispatch(GEvent.GOD_WILL_SKILL_INFO);
    expect(called()).toEqual([[], [], [], []]);

    const { skillDict } = PlayerSKillAI.instance;
    Object.assign(skillDict[996], { atkcd: 10_000, atkTime: clock.now() + 10_000 });
    PlayerSKillAI.instance.addSkill(8);
    // Animal 3 has the key 3 in both lists. God 7 fights in place 2, so his attributes are filed
    // under 7 and his figure under 2.
    expect(called()).toEqual([['3'], ['3'], ['7'], ['2']]);
    clock.advance(11_000);
    // The gods' figures are left out of this comparison; just the first three lists must be empty
    // again.
    expect(called().slice(0, 3)).toEqual([[], [], []]);
  });
});

describe('a robot', () => {
  const record = (fields: Partial<RobotVO> = {}) =>
    Object.assign(new RobotVO(), { uid: 5, attr: attributes() }, fields);

  test('strikes again and again once it has a foe', () => {
    // With a million life the foe outlasts all the blows, so the robot never runs out of somebody
    // to strike.
    const foe = monster({ attr: attributes({ lefthp: 1e6 }) });
    const robot = new BattleRobotHandler(record());
    robot.selectedFoe = foe;
    clock.advance(AvatarConsts.TIME_ATTACK * 4 + 200);
    expect(robot.isMoving || !robot.isIdle).toBe(true);
    expect(numbers.length).toBeGreaterThanOrEqual(4);
    robot.selectedFoe = null;
    clock.advance(2000);
    expect(robot.isIdle).toBe(true);
  });

  // Up to half of its life the chance is 60 minus the percentage left: at 0.2 that is 60 - 20 =
  // 40. Above half it doesn't dodge.
  test.each([
    [0.6, 0],
    [0.5, 10],
    [0.2, 40],
    [0.05, 55],
    [0, 60],
  ])('that has to lose dodges at %d of its life in %i percent of all cases', (left, percent) => {
    const robot = new BattleRobotHandler(record({ mustwin: true }));
    let dodged = 0;
    for (let i = 0; i < 1000; i++) {
      // Each blow may wound or kill, so life and the mark of death are set back before every roll;
      // the chance would drift otherwise.
      robot.data!.attr.lefthp = 1000 * left;
      Reflect.set(robot, '_die', false);
      if (!robot.bruise(attackWith())) dodged++;
    }
    // A thousand rolls scatter around the true chance, hence 5 points of room on either side.
    expect(dodged / 10).toBeGreaterThan(percent - 5);
    expect(dodged / 10).toBeLessThan(percent + 5);
  });

  test('of the plainest kind has no weapon, and a model for both sexes', () => {
    // Kind 1 keeps its model name as it is and loses its weapon. Kind 2 gets the sex added to the
    // model, wolf_2 becoming wolf_22, and a 1 added to the weapon, 7 becoming 71.
    const [plain, other] = [1, 2].map((ver) => record({ ver, b: 'wolf_2', w: '7', sex: 2 }));
    expect([plain.model, plain.w, other.model, other.w]).toEqual(['wolf_2', '', 'wolf_22', '71']);
  });

  test('that only makes the map look busy goes to its foe, hurts nobody and tells when it is done', () => {
    const robot = new RobotHandler(Object.assign(new RoleVO(), { uid: 6, attr: attributes() }) as RoleRecord);
    const nodes: number[] = [];
    robot.setActionCall((_robot, node) => nodes.push(node));
    // The node number 4 comes back through the callback once the robot has reached the point.
    robot.paths = [{ x: 30, y: 0, n: 4 }];
    clock.advance(500);
    expect(nodes).toEqual([4]);
    const foe = monster({ x: 700, y: 0 });
    robot.selectedFoe = foe;
    clock.advance(4000);
    // It has gone to the foe and fought for 4 seconds, yet the foe has all its life and no further
    // node was reported. The next report comes only after the foe has died.
    expect([robot.x > 550, foe.data?.attr.lefthp, nodes]).toEqual([true, 1000, [4]]);
    foe.die();
    clock.advance(1000);
    expect(nodes.length).toBeGreaterThan(1);
  });
});

test('somebody with a round goes it again and again; with one point they stand', () => {
  const npc = (paths: { x: number; y: number }[]) =>
    new NpcHandler({ id: 3, x: 0, y: 0, speed: 10, attr: attributes(), paths });
  const [walker, guard] = [
    npc([
      { x: 100, y: 0 },
      { x: 0, y: 0 },
    ]),
    npc([{ x: 100, y: 0 }]),
  ];
  const seen = new Set<number>();
  // Positions are rounded to steps of 50, so the set shows the whole stretch between both points
  // and would reveal a walker that overshoots far. Still moving after 200 frames, the walker has
  // begun its round again.
  for (let i = 0; i < 200; i++) {
    frames(1);
    seen.add(Math.round(walker.x / 50) * 50);
  }
  expect([[...seen].sort((a, b) => a - b), guard.x, walker.isMoving]).toEqual([[0, 50, 100], 0, true]);
});
