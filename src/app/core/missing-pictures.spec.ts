/*
 * Fires the events by hand at two pictures, one without a text and one with it, and follows their
 * `src` from the failure to the network's return.
 */
import { hideMissingPictures } from './missing-pictures';

it('pictures that cannot be had leave an empty place, or their text, until the network is back', () => {
  hideMissingPictures();
  const pictures = ['', '购彩大厅'].map((alt) => Object.assign(new Image(), { alt, src: 'https://nowhere/gone.png' }));
  // The listener sits on the document, so the events reach it only from pictures that are part of
  // it.
  document.body.append(...pictures);
  for (const picture of pictures) picture.dispatchEvent(new Event('error'));
  expect(pictures.map(({ src }) => src.slice(0, 5))).toEqual(['data:', 'https']);
  dispatchEvent(new Event('online'));
  expect(pictures.map(({ src }) => src)).toEqual(Array(2).fill('https://nowhere/gone.png'));
});
