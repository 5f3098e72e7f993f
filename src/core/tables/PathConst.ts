/** Folders of the resources, joined directly with a file name. */
export const PathConst = {
  PATH_AVATAR: 'avatar/',
  PATH_BONES: 'bones/',
  PATH_BONES_MAP: 'bones/',
  PATH_BUILD: 'build/',
  PATH_DAMAGE: 'damage/',
  PATH_DROP: 'drop/',
  PATH_EFFECT: 'effect/',
  PATH_FIGURE: 'figure/',
  PATH_ICON: 'icons/',
  PATH_MAP: 'map/',
  PATH_SKINS: 'skins/',
  PATH_SKINS_UI: 'ui/',
  PATH_UIEFFECT: 'uieffect/',
} as const;
