/*
 * Decides when the daily tasks, the activity boxes and the exorcism deserve a red point. The box
 * rule falls back on the task rule, asked once for each of two kinds, so one finished task of
 * either kind is enough. The task rule also changes state, since it may write progress.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { hasBit } from '#core/hasBit';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { anyRed } from '../anyRed.ts';
import type { RedPointRules } from '../RedPointRules.ts';

const DAILY = 2;
const TIMED = 10;

/** The share of its measure at which the exorcism is worth a visit. */
const EXORCISM_SHARE = 0.05;

const chat = neighbour('chat', { alreadySendOnceChat: false });

export const taskRules: Partial<RedPointRules> = {
  /** The server does not count the first word in the chat; whoever asks for the daily tasks does. */
  checkDailyRedpoint: (kind) => {
    if (App.playerVo.fid <= 0) return false;
    const tasks = kind === TIMED ? App.task.timeLmtTaskList : App.task.dayTaskList;
    return tasks.some((task) => {
      if (task.isComp) return false;
      const spoken = kind === DAILY && task.tid === StaticData.FIRST_CHAT && chat.alreadySendOnceChat;
      if (spoken) task.pro = 1;
      return spoken || task.taskOver;
    });
  },
  checkDayTaskRedPoint: () => {
    if (standing.chapter() < StaticData.EVERYDAY_TASK) return false;
    const { acvalue = 0, acbox = 0 } = App.playerVo;
    const boxes = StaticData.MARTIALT_ACVALUE_LIST;
    // A box's index in the list is also its bit in acbox, so the order of the list matters.
    return (
      boxes.some((need, box) => acvalue >= need && !hasBit(acbox, box)) || isDaily() // asked last: it may write
    );
  },
  checkTaskExorcismRedPoint: () => {
    const { exorcismOpen, exorcismExp } = App.player;
    const hasPaid = App.playerVo.allcharge > 0;
    if ((!exorcismOpen && !hasPaid) || standing.chapter() < StaticData.TASK_EXORCISM_CH) return false;
    const measures = parseNotation(TemplateManager.getConfigValue(ConfigConst.DEMON_ALCHEMY_PARAM), 'table');
    // A VIP level without an entry gets an infinite measure, which no experience reaches. With a
    // measure of 2000, an exorcism already open shows its point from 100.
    const measure = measures[standing.vip()] ?? Number.POSITIVE_INFINITY;
    return exorcismExp >= EXORCISM_SHARE * measure || !exorcismOpen;
  },
  checkTaskExorcismPop: anyRed('checkTaskExorcismRedPoint'),
};

/**
 * May stand below the rules, since they read it only when they run, after the module has loaded.
 */
const isDaily = anyRed(['checkDailyRedpoint', DAILY], ['checkDailyRedpoint', TIMED]);
