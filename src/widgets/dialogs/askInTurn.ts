import { App } from '#core/App';
import { Turn } from '../announcements/Announcements.ts';
import { Alert, type Question } from './Alert.ts';

const PATIENCE = 60_000;

/**
 * Asks or tells what comes from others, and not from the player's own tap: after a fight with a boss, and never in the
 * place of a question that he is about to answer. After a minute it is no news any more, and it isn't asked while `holds`
 * says that there is nothing to ask.
 */
export function askInTurn(question: Question, holds = () => true): void {
  App.announcements.add({
    turn: Turn.CELEBRATION,
    patience: PATIENCE,
    mayBegin: () => !App.announcements.isFighting && !Alert.instance.parent && holds(),
    begin: (over) => {
      Alert.show2(question);
      over();
    },
  });
}
