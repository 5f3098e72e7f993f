import type { BossTemp } from '#core/tables/templates';

/** One boss or copy, with what the server keeps of it for this player. */
export class CampVO {
  tid = 0;
  /** The kind of list it stands in; of a material copy the kind of material. */
  type = 0;
  templateInfo?: BossTemp;
  /** Challenges left, and bought today. */
  atkno = 0;
  buyno = 0;
  /** The server second from which it can be attacked. */
  atktime = 0;
  /** Life left; 0 or less when it is dead. */
  h = 0;
  /** Who killed it first. */
  fn = '';
  /** How often it was shared today for one more challenge. */
  share = 0;
  /** The marks of the one who killed it first. */
  bluegrade = 0;
  bluetype = 0;
}
