import { Pictures } from './Pictures';
import { type Show, Stage } from './Stage';
import './stage.css';

interface StagePage {
  width: number;
  height: number;
  font: { name: string; url: string };
  /** Addresses by file. */
  pictures: Record<string, string>;
}

const loadFont = async (name: string, url: string) => {
  document.fonts.add(await new FontFace(name, `url(${url})`, { weight: '700' }).load());
};

/** Plays a show on the page's canvas, from the moment when its pictures and its font are there. */
export const openStage = async (show: Show, { font, pictures: addresses, ...size }: StagePage) => {
  const pictures = new Pictures();
  await Promise.allSettled([loadFont(font.name, font.url), pictures.load(addresses)]);
  const canvas = document.querySelector('canvas');
  if (canvas) new Stage({ ...size, canvas, pictures, font: font.name }).play(show);
};
