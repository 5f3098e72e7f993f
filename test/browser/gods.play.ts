import { AvatarConsts } from '#core/tables/AvatarConsts';
import { give } from '#server/core/bag';
import { deed } from '#server/core/deed';
import { essenceOf } from '../../src/features/gods/core/sample/forms.ts';
import { callTasks, INCENSE } from '../../src/features/gods/core/sample/gods.ts';
import type { Visit } from './Visit.ts';

/** Nobody has come to this player yet, who is one star short of the first branch of the practice. */
const LINK = '?startAs=day:10,chapter:38,vip:9,godScript:4,practice:29,reiki:9000';
const FIRST = 1;
const TIGER = 'tiger1';
const PACE = 2;
/** Who floats beside the practising, for the first branch. */
const COMPANION = 'sceneView.subjectView.company.0';

/** Calls a god, takes his form in a fight, practises up to the next stage, and has all of it after a reload. */
export default async function gods(visit: Visit): Promise<void> {
  await visit.arrive(LINK);
  await visit.agree();
  await recruit(visit);
  await takeForm(visit);
  await practise(visit);

  await visit.arrive(LINK);
  await visit.tap('flashBtn');
  await visit.tap('godGeneralBtn');
  await visit.read('sceneView.nameLab', /Storm Marshal/);
  await visit.read('oneKeyCultureBtn');
  await visit.tap('closeBtn');
  await openForms(visit);
  await visit.read('noteLab', /in a fight/);
  await visit.tap('closeBtn');
  await openPractice(visit);
  await visit.read('sceneView.nameLab', /4/);
  await visit.read(COMPANION, /^/);
}

/** He answers once all that he asks for is done. */
async function recruit(visit: Visit): Promise<void> {
  await visit.tap('flashBtn');
  await visit.tap('godGeneralBtn');
  await visit.tap('activateBtn');
  await visit.tap('startBtn');
  await visit.read('taskList.2.titleLab');
  const [player] = visit.world.game.players.online();
  player.game.turns.run('a pilgrimage', () => {
    give(player, [
      { tid: INCENSE, count: 20 },
      { tid: essenceOf(FIRST), count: 20 },
    ]);
    for (const { p1, type, maxValue } of callTasks)
      if (p1 === FIRST && type) deed(player, Number(type), Number(maxValue));
  });
  await visit.tap('taskList.0.actionBtn');
  await visit.tap('activateBtn');
  await visit.tap('goBtn');
  await visit.read('sceneView.nameLab', /Storm Marshal/);
  await visit.read('oneKeyCultureBtn');
  await visit.picture('god');
  await visit.tap('closeBtn');
}

async function openForms(visit: Visit): Promise<void> {
  await visit.tap('flashBtn');
  await visit.read('abhijnanaBtn');
  await visit.tap('flashBtn');
  await visit.read('sceneView.nameLab', /Thunder Tiger/);
}

/** The fight takes the form by itself. */
async function takeForm(visit: Visit): Promise<void> {
  await openForms(visit);
  await visit.tap('upBtn');
  await visit.read('noteLab', /in a fight/);
  await visit.picture('form');
  await visit.tap('closeBtn');
  await visit.tap('switchBtn');
  await visit.wears(AvatarConsts.PART_BODY, TIGER);
  await visit.read('skillGroup.children.1.cdLab', /^[1-5]\d$/);
  await visit.picture('fight');
  await visit.tap('switchBtn');
}

async function openPractice(visit: Visit): Promise<void> {
  await visit.tap('godScriptBtn');
  await visit.tap('aSurnameBtn');
  await visit.read('reikiLab');
}

/** A stage higher a branch opens. Its first look keeps the player company. */
async function practise(visit: Visit): Promise<void> {
  await openPractice(visit);
  await visit.read('sceneView.nameLab', /3/);
  await visit.tap('upGradeBtn');
  await visit.hurry(PACE);
  await visit.page.mouse.down();
  await visit.read('separateBtn');
  await visit.page.mouse.up();
  await visit.read('sceneView.nameLab', /4/);
  await visit.tap('stageBtn2');
  await visit.tap('actBtn');
  await visit.tap('upGradeBtn');
  await visit.picture('branch');
  await visit.tap('stageBtn1');
  await visit.read(COMPANION, /^/);
  await visit.picture('practice');
}
