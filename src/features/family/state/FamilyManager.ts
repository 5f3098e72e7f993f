import { instanceOf } from '#core/services';

/** The player's family, as far as others ask for it. */
export class FamilyManager {
  readonly info = {
    isJoin: false,
    familyId: '' as number | string,
    name: '',
    grade: 0,
  };

  static get instance(): FamilyManager {
    return instanceOf(FamilyManager);
  }
}
