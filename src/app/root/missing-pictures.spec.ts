import { hideMissingPictures } from './missing-pictures';

it('pictures that cannot be had leave an empty place, or their text, until the network is back', () => {
  hideMissingPictures();
  const gone = 'https://nowhere/gone.png';
  const [plain, named] = ['', '购彩大厅'].map((alt) => {
    const picture = Object.assign(new Image(), { alt, src: gone });
    document.body.append(picture);
    picture.dispatchEvent(new Event('error'));
    return picture;
  });
  expect([plain.src.slice(0, 5), named.src]).toEqual(['data:', gone]);
  dispatchEvent(new Event('online'));
  expect([plain.src, named.src]).toEqual([gone, gone]);
});
