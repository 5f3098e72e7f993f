import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { MyTeam, OpenTeam } from './teams.ts';

/** How far the player is in the dungeon of the fairy suits. */
export class FairySuitCamVo {
  /** Levels cleared in all chapters. */
  level = 0;
  sweep = 0;
  reward = '';
  chapter = 1;

  /** The chapter of the game that opens the dungeon. */
  get openChapter(): number {
    return (
      parseNotation(TemplateManager.getConfigValue(ConfigConst.FAIRY_SUIT_CAM_CONFIG), 'numbers')[0] ?? 0
    );
  }
}

/** How far the player is in the sword tower. */
export class SwordRaidsInfo {
  /** The highest floor cleared, and the floor of the last great reward. */
  level = 0;
  stage = 0;
  /** Challenges left, and bought. */
  count = 0;
  buy = 0;
  /** Invitations used: to the family, and to all. */
  family = 0;
  server = 0;
  /** The reward for all cleared floors has been taken today. */
  mop = 0;
  onekeyInfo: Record<string, unknown> = {};
  // The best of the tower
  levelName = '';
  maxLevel = 0;
  moodsName = '';
}

/** The team copy that is there while its activity runs. */
export class FunnyCopyInfo {
  myTeamInfo?: MyTeam;
  teamList?: OpenTeam[];
  teamMax = 0;
  /** The power of the whole team. */
  teamTotalFight = 0;
  challengeMax = 0;
  price = 0;
  maxReliveTime = 0;
  isInCopy = false;
  /** The difficulty of the run. */
  chapter = 0;
  /** When the player last invited somebody, by player: the server second. */
  readonly inviteCdDict: Record<string, number> = {};
  funnyCopyCost = 0;
}

export class FunnyCopyChallengeInfo {
  /** Challenges left, and bought. */
  cc = 0;
  bc = 0;
  /** The highest difficulty that is open, counted from 0. */
  mpd = 0;
  /** Revivals used in this run. */
  urc = 0;
}

export class FunnyCopyRollInfo {}
