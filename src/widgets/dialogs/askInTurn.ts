import { App } from '#core/App';
import { Turn } from '../announcements/Announcements.ts';
import { Alert, type Question } from './Alert.ts';

const PATIENCE = 60_000;

/**
 * Asks or tells what comes from others, and not from the player's own tap: after a fight with a boss, and never in the
 * place of a question that he is about to answer. After so many milliseconds it is no news any more.
 */
export function askInTurn(question: Question, patience = PATIENCE): void {
  App.announcements.add({
    turn: Turn.CELEBRATION,
    patience,
    mayBegin: () => !App.announcements.isFighting && !Alert.instance.parent,
    begin: (over) => {
      Alert.show2(question);
      over();
    },
  });
}
