import { hideMissingPictures } from './missing-pictures';

it('pictures that cannot be had leave an empty place, or their text', () => {
  hideMissingPictures();
  const [plain, named] = ['', '购彩大厅'].map((alt) => {
    const picture = Object.assign(new Image(), { alt, src: 'https://nowhere/gone.png' });
    document.body.append(picture);
    picture.dispatchEvent(new Event('error'));
    return picture.src;
  });
  expect([plain.slice(0, 5), named]).toEqual(['data:', 'https://nowhere/gone.png']);
});
