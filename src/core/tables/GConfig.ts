/** The tuning of loading, map and battle. The resource "config_data_json" replaces members at start. */
export class GConfig {
  /** The looks of damage numbers, by kind: a set of flags. */
  static $DAMAGE_CONFIG: Record<number, object> | null = null;
  /** Single flags, in the order in which a set without a look of its own is searched for them. */
  static $DAMAGE_ORDER: readonly number[] = [];
  /** Event bus test mode. */
  static $DEBUG = false;
  /** Tile columns that cover the stage; recomputed on resize. */
  static $TILE_COL = 4;
  /** Tile rows that cover the stage; recomputed on resize. */
  static $TILE_ROW = 5;
  /** Map tile size in pixels. */
  static $TILE_SIZE = 512;
  /** Avatar part id used for every part that is not set. */
  static AVATAR_DEFAULT = '0';
  /** Armature name built from skeleton data. */
  static BONES_AVATAR = 'armatureName';
  /** File name of the skeleton data. */
  static BONES_DATA_FILE = 'skeleton.json';
  /** File name of the atlas description. */
  static BONES_TEXTURE_DATA_FILE = 'texture.json';
  /** File name of the atlas image. */
  static BONES_TEXTURE_FILE = 'texture.png';
  /** Camera offset from the stage centre; a map's cox may set it. */
  static CAMERA_OFF_X = 0;
  /** Camera offset from the stage centre. */
  static CAMERA_OFF_Y = 0;
  /** The kind whose look serves for flags without one. */
  static DAMAGE_DEFAULT: number | null = null;
  /** Above 1: shown damage numbers are multiplied by it. */
  static DAMAGE_MULTIPLE = 1;
  /** Debug flag; set at log-in from the pre-loader. */
  static DEBUG = false;
  /** Milliseconds from which a timed dispatch is logged as slow. */
  static EXEC_TIME_WARN = 16;
  /** Milliseconds per animation frame of shots and shakes. */
  static FRAME_TIME = 33;
  /** Distance a touch must move before the virtual pad starts. */
  static GAMEPAD_START_DIS = 12;
  /** After-images behind a moving avatar. */
  static GHOST_NUM = 3;
  /** Number of parallel loaders. */
  static LOADER_MAX = 6;
  /** On every heartbeat, loading slots check how long the phone app has kept them waiting. */
  static LOADER_TIMEOUT = true;
  /** Milliseconds after which a slot goes on without the app. */
  static LOADER_TIMEOUT_TIME = 20000;
  /** Low-memory mode: colour-matrix tweens are skipped. */
  static LOW_MEM = false;
  /** Folder of skeletal animations on maps. */
  static PATH_BONES_MAP = 'bones/';
  /** Folder of map buildings. */
  static PATH_BUILD = 'build/';
  /** Folder of map tiles. */
  static PATH_MAP = 'map/';
  /** Folder of skins. */
  static PATH_SKINS = 'skins/';
  /** Folder of UI skins. */
  static PATH_SKINS_UI = 'ui/';
  /** Milliseconds per frame of avatar figures. */
  static PLAY_FIGURE_INTERVAL = 90;
  /** Default projectile speed. */
  static SHOOT_SPEED = 24;
  /** Speed factor of skill animations. */
  static SKILL_FAST = 1;
  /** Resource version; loader URLs get ?v= and it. */
  static VER = '';
  /** Milliseconds since start before which no cache collection runs. */
  static cacheLastTime = 60000;
}
