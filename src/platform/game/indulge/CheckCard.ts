import { identityFault } from '#core/text/identityFault';

/** Numbers of the old identity card leave out the century, and the sign that checks the others. */
const OLD = /^(\d{6})(\d{9})$/;
const ONLY_CHECK_SIGN = 'authen_desc12';

export const CheckCard = {
  /** Whether a text is a well-formed resident identity number, of the old card or the current one. */
  checkIdCard(text: string): boolean {
    const old = OLD.exec(text);
    if (!old) return /^.{6}(19|20)/.test(text) && identityFault(text) === undefined;
    const fault = identityFault(`${old[1]}19${old[2]}0`);
    return fault === undefined || fault === ONLY_CHECK_SIGN;
  },
};
