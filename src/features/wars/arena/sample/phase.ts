/*
 * Works out the phase of the period for one player and settles the periods he has left behind.
 * Nothing here runs on a timer: phaseOf compares the period kept in his climber record with the
 * clock, mails what is due and then moves the record on. ladderRanking goes through phaseOf as
 * well, so merely asking for the ranking can send mail and begin a new period.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import type { RankVO } from '#core/ranks/records';
import type { Ranking } from '#core/ranks/world';
import { sendMail } from '#server/core/mailBook';
import type { Player } from '#server/Player';
import { Status } from '../protocol.ts';
import { GROUP_SIZE, GROUPS, STAGE_BOX, stageAt, stagePreview } from '../rules.ts';
import { settleFinals } from './finals.ts';
import { type Phase, phaseAt } from './period.ts';
import { climber, Paid, START, standings } from './season.ts';
import { Letter } from './templates.ts';

const secondOf = (player: Player): number => player.game.clock.second() + climber(player).shift;

/** How the period stands for a player. What has ended since he looked last is paid by mail. */
export function phaseOf(player: Player): Phase {
  const own = climber(player);
  const phase = phaseAt(secondOf(player), player.realm.opened);
  const hasEnded = own.period !== phase.period;
  const isPast = own.period > 0 && (hasEnded || phase.status !== Status.LADDER);
  if (isPast && own.paid < Paid.STAGE) {
    own.paid = Paid.STAGE;
    payStage(player);
  }
  // Whoever stayed away through all the finals passes both steps in one call: paid goes from
  // NOTHING to STAGE and on to ALL.
  if (isPast && own.paid < Paid.ALL && (hasEnded || phase.status === Status.OVER)) {
    own.paid = Paid.ALL;
    settleFinals(player, own.period);
  }
  // Must come after both payments, since payStage still reads the old score and fights, and
  // settleFinals needs the old period. A fresh record has period 0, so its first call pays nothing
  // and only takes on the current period.
  if (hasEnded)
    Object.assign(own, { period: phase.period, score: START, fights: 0, paid: Paid.NOTHING, support: 0 });
  return phase;
}

function payStage(player: Player): void {
  const { fights, score } = climber(player);
  const stage = stageAt(score);
  const goods = TemplateManager.getPreviewByTypeId(STAGE_BOX, stagePreview(stage));
  // Without a fight there is no letter, though paid has moved on by then.
  if (fights) sendMail(player, { ...Letter.stage, params: [stage], goods });
}

export function ladderRanking(player: Player, ownServer: boolean): Ranking {
  const all = standings(player, phaseOf(player), ownServer);
  const list = all.slice(0, GROUPS * GROUP_SIZE).map(({ person, score }, index): RankVO => {
    const { id: uid, name, sex, vip, card, body: b } = person;
    return { uid, name, sex, vip, b, score, rank: index + 1, head: card.head, hfrm: card.hfrm };
  });
  // Sought among all, not in the shortened list, so a player far down still learns his place.
  // Whoever isn't found has -1 + 1 = 0.
  const place = all.findIndex(({ person }) => person.id === player.id) + 1;
  return { list, place, score: climber(player).score };
}
