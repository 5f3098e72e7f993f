/** The shared looks, for skins: plain data like the parts they are made of. */
export {
  Actions,
  Card,
  color,
  Divider,
  Frame,
  InputField,
  mix,
  PanelGround,
  Popup,
  plates,
  quality,
} from '#boot/look/index';
export * from './goods.tsx';
