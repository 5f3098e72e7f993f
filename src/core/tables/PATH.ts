/** Folders of single pictures, sounds and data files, joined directly with a file name. */
export const PATH = {
  /** Folder of fairy-suit dungeon backgrounds. */
  FAIRY_CAM: 'fairycam/',
  /** Folder of big skill icons. */
  bigskill: 'icons/bigskill/',
  /** Folder of chapter icons. */
  chaptericon: 'icons/chapter/',
  /** Folder of chat emoticons. */
  emoticon: 'emoticon/',
  /** Folder of the FF mountain pictures. */
  ffmountain: 'ffmountain/',
  /** Folder of immortal skill icons. */
  imm: 'icons/imm/',
  /** Folder of map name images. */
  map_name: 'mapname/',
  /** Folder of map effects (cloud and a number). */
  mapeffect: 'mapeffect/',
  /** Folder of skill cast pictures. */
  skill: 'skill/',
  /** Folder of skill icons. */
  skill_icon: 'icons/skill/',
  /** Folder of skill name images. */
  skill_name: 'skillname/',
  /** Folder of sound files. */
  sounds: 'sounds/',
  /** Folder of static data files (desc.json). */
  staticdata: 'staticdata/',
} as const;
