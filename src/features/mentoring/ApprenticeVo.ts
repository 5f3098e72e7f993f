import { App } from '#core/App';
import type { ChatVO } from '#core/player/ChatVO';

/** Somebody in a mentorship, as head cells show people. */
export interface Member extends Partial<Omit<ChatVO, 'uid'>> {
  userid: number | string;
  cap?: number;
  /** Of a pupil: the second at which he came, his growth, and the mentor's rewards taken for him, by bits. */
  entrancetime?: number;
  ds?: number;
  state?: number;
}

export const Position = { NONE: 0, MENTOR: 1, PUPIL: 2 } as const;

/** The mentorship that the player belongs to. */
export class ApprenticeVo {
  /** Himself for a mentor. */
  myteacherinfo: Member | null = null;
  studylist: Member[] = [];
  /** How far each pupil is. Only mentors know it. */
  studscorelist: Member[] = [];
  /** Pupils who have graduated, and for whom a reward waits. */
  gradutelist: Member[] = [];
  /** The pupil's own growth, and his rewards taken for it, by bits. */
  ds = 0;
  state = 0;
  /** Growth of all time. */
  score = 0;
  /** Tea that the pupil has offered today, and tea that waits for the mentor. */
  teatimes = 0;
  gettea = 0;
  /** How often the player has looked for pupils, and for a mentor, today. */
  findpupiltimes = 0;
  findteachertimes = 0;
  /** How often tasks were done today, by their types. */
  taskfinishmap: Record<number, number | undefined> = {};
  /** How many have asked the player to learn or to teach, and wait for an answer. */
  asks = 0;

  get position(): number {
    const mentor = this.myteacherinfo?.userid;
    if (!mentor) return Position.NONE;
    return String(mentor) === String(App.playerVo.uid) ? Position.MENTOR : Position.PUPIL;
  }

  /** Whoever belongs to nobody has not looked for anybody today. */
  get isIdle(): boolean {
    return this.position === Position.NONE && this.findpupiltimes + this.findteachertimes === 0;
  }

  /** Whoever came first stands first. */
  get studentlist(): Member[] {
    return this.studylist.sort((a, b) => (a.entrancetime ?? 0) - (b.entrancetime ?? 0));
  }
}
