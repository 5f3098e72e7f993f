import { PlayerNotice } from '#widgets/announcements/PlayerNotice';

/** Tells of a celebrity for a moment. */
export class CelebrityPlayerPopUi extends PlayerNotice {}
