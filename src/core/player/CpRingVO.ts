import { applyFields, type FieldRules } from '../net/applyFields.ts';

const whole = (to: keyof CpRingVO) => ({ to, whole: true });

/** The server's names; everything else is taken as it comes. */
const rules: FieldRules<keyof CpRingVO> = {
  ringgrade: whole('grade'),
  sumhp: whole('sumHp'),
  sumatk: whole('sumAtk'),
  atkper: whole('perAtk'),
  hpper: whole('perHp'),
  cpatk: whole('cpAtk'),
  cphp: whole('cpHp'),
  sxatk: whole('sxAtk'),
  sxhp: whole('sxHp'),
  luckgrade: whole('goodmanGrade'),
  1: whole('goodmanGrade'),
  luckgp: whole('goodmanValue'),
  gp_1: whole('goodmanValue'),
  wifename: 'wifeName',
  '*': {},
};

/** The marriage ring of a player, with what it gives. */
export class CpRingVO {
  grade = 0;
  cap = 0;
  gp = 0;
  sumHp = 0;
  sumAtk = 0;
  /** In percent. */
  perAtk = 0;
  perHp = 0;
  cpAtk = 0;
  cpHp = 0;
  sxAtk = 0;
  sxHp = 0;
  /** The ring's luck. */
  goodmanGrade = 0;
  goodmanValue = 0;
  roleName: string | null = null;
  wifeName: string | null = null;
  /** Grades by the ids of the ring's skills. */
  readonly skillGrade: number[] = [];

  /** Takes what the server tells. Skills come as a text of their own: "{3=2,5=1}". */
  take({ skill, myuserid, ...fields }: Record<string, unknown>): this {
    applyFields(fields, this, rules);
    if (myuserid !== undefined) this.roleName = String(myuserid);
    for (const entry of String(skill ?? '')
      .slice(1, -1)
      .split(',')) {
      const [id, grade] = entry.split('=').map((part) => Number.parseInt(part, 10));
      if (id >= 0 && grade >= 0) this.skillGrade[id] = grade;
    }
    return this;
  }
}
