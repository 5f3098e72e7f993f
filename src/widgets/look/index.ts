/** The shared looks, for skins: plain data like the parts they are made of. */
export {
  Actions,
  Card,
  CardGround,
  CornerClouds,
  color,
  Divider,
  type FamilyName,
  FamilyPlate,
  FrameGround,
  familyColor,
  InputField,
  mix,
  PanelGround,
  plates,
  quality,
  RoundPlate,
} from '#boot/look/index';
export * from './bodies.tsx';
export * from './frames.tsx';
export * from './goods.tsx';
export * from './land.tsx';
export * from './lists.tsx';
export * from './machines.tsx';
export * from './panels.tsx';
export * from './rooms.tsx';
export * from './shelf.tsx';
export * from './showcase.tsx';
export * from './talk.tsx';
