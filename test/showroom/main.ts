/*
 * Opens the showroom on a page of its own, without the game. Skins, fonts and the resource config
 * come before the stage and the components that need them; the backdrop is added first and so lies
 * behind.
 */
import { Component, fonts, resources, Stage, theme } from '#engine';
import { skins as controls } from '../../src/widgets/look/controls.skin.tsx';
import { skins } from './Showroom.skin.tsx';
import { Showroom } from './Showroom.ts';

theme.add({ ...controls, ...skins });
await Promise.all([fonts.load(), resources.loadConfig('/resource/default.res1.json', '/resource/')]);
const stage = await Stage.start();
const backdrop = new Component();
backdrop.skinName = theme.pathOf('Backdrop');
backdrop.left = backdrop.right = backdrop.top = backdrop.bottom = 0;
stage.addChild(backdrop);
stage.addChild(new Showroom());
