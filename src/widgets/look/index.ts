/** The shared looks, for skins: plain data like the parts they are made of. */
export {
  Actions,
  Card,
  CornerClouds,
  color,
  Divider,
  Frame,
  InputField,
  mix,
  PanelGround,
  Popup,
  plates,
  quality,
  RoundPlate,
} from '#boot/look/index';
export * from './goods.tsx';
export * from './panels.tsx';
