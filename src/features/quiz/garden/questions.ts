/** A question, its right answer, and the other one. */
type Question = readonly [text: string, right: string, wrong: string];

/** In English and German; each has its place in both. */
const QUESTIONS: readonly (readonly [Question, Question])[] = [
  [
    ['How many legs has a spider?', 'Eight', 'Six'],
    ['Wie viele Beine hat eine Spinne?', 'Acht', 'Sechs'],
  ],
  [
    ['Fist against cloth: who wins?', 'Cloth', 'Fist'],
    ['Faust gegen Tuch: Wer gewinnt?', 'Das Tuch', 'Die Faust'],
  ],
  [
    ['What falls up?', 'Smoke', 'Rain'],
    ['Was fällt nach oben?', 'Rauch', 'Regen'],
  ],
  [
    ['Who sleeps upside down?', 'Bats', 'Turtles'],
    ['Wer schläft kopfüber?', 'Fledermäuse', 'Schildkröten'],
  ],
  [
    ['What grows under the ground?', 'Radishes', 'Peaches'],
    ['Was wächst unter der Erde?', 'Rettiche', 'Pfirsiche'],
  ],
  [
    ['How many strings has a flute?', 'None', 'Seven'],
    ['Wie viele Saiten hat eine Flöte?', 'Keine', 'Sieben'],
  ],
  [
    ['What has a mouth, and never eats?', 'A river', 'A panda'],
    ['Was mündet, ohne zu essen?', 'Ein Fluss', 'Ein Panda'],
  ],
  [
    ['Which is heavier: a pound of iron or of feathers?', 'Neither', 'Iron'],
    ['Was ist schwerer: ein Pfund Eisen oder Federn?', 'Keins von beiden', 'Eisen'],
  ],
  [
    ['What keeps a kite up?', 'The wind', 'Good manners'],
    ['Was hält einen Drachen oben?', 'Der Wind', 'Gute Manieren'],
  ],
  [
    ['What do silkworms eat?', 'Mulberry leaves', 'Silk'],
    ['Was fressen Seidenraupen?', 'Maulbeerblätter', 'Seide'],
  ],
  [
    ['Where does the sun rise?', 'In the east', 'In the west'],
    ['Wo geht die Sonne auf?', 'Im Osten', 'Im Westen'],
  ],
  [
    ['What gets wetter the more it dries?', 'A towel', 'The sea'],
    ['Was wird nasser, je mehr es trocknet?', 'Ein Handtuch', 'Das Meer'],
  ],
  [
    ['How many sides has a die?', 'Six', 'Eight'],
    ['Wie viele Seiten hat ein Würfel?', 'Sechs', 'Acht'],
  ],
  [
    ['What is ink for calligraphy made of?', 'Soot', 'Squid'],
    ['Woraus macht man Tusche?', 'Aus Ruß', 'Aus Pflaumen'],
  ],
  [
    ['How many days has a leap year?', '366', '364'],
    ['Wie viele Tage hat ein Schaltjahr?', '366', '364'],
  ],
  [
    ['Who built this pool?', 'Nobody remembers', 'You did'],
    ['Wer hat diesen Teich angelegt?', 'Das weiß keiner mehr', 'Du'],
  ],
];

/**
 * Questions are counted from 0, so the last one is TOTAL - 1.
 */
export const TOTAL = QUESTIONS.length;

/**
 * The id of the first notice. The 16 questions take 37100 to 37147, a run that other notices have
 * to leave free.
 */
const first = 37_100;
/**
 * Has to match the length of a question's tuple. With 2, the wrong answer of question 0 and the
 * text of question 1 would both get 37102.
 */
const WORDS = 3;

/** The notice that says a word of a question: its text, its right answer, or the other one. */
export const noticeOf = (question: number, word: 0 | 1 | 2): string =>
  String(first + WORDS * question + word);

/**
 * Only the English words become notices. The ids follow the same sum as noticeOf, and both must
 * change together: Cloth, word 1 of question 1, is 37100 + 3 + 1 = 37104.
 */
export const notices = QUESTIONS.flatMap(([english], question) =>
  english.map((text, word) => ({ tid: first + WORDS * question + word, text })),
);

/**
 * German is found by the English words themselves, not by id, so a changed English text changes
 * its key too. Words used twice share one entry, and the later one wins: Eight and Six each occur
 * in two questions, which works because their German is the same in both.
 */
export const phrases = Object.fromEntries(
  QUESTIONS.flatMap(([english, german]) => english.map((text, word) => [text, german[word]])),
);
