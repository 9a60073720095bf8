/*
 * Plays a lost and a returning network by sending the events itself: `error` at a picture,
 * `online` at the window. What became of a picture is read from its `src`, first for bare images
 * and then for one that a component draws.
 */
import { TestBed } from '@angular/core/testing';
import { PersonComponent } from '../shared/components/person';
import { hideMissingPictures } from './missing-pictures';

beforeAll(hideMissingPictures);

it('pictures that cannot be had leave an empty place, or their text, until the network is back', () => {
  const gone = 'https://nowhere/gone.png';
  const [plain, named] = ['', '购彩大厅'].map((alt) => {
    const picture = Object.assign(new Image(), { alt, src: gone });
    document.body.append(picture);
    picture.dispatchEvent(new Event('error'));
    return picture;
  });
  // Without a text the address gives way to an empty picture; with one it stays, and the browser
  // shows the text.
  expect([plain.src.slice(0, 5), named.src]).toEqual(['data:', gone]);
  dispatchEvent(new Event('online'));
  expect([plain.src, named.src]).toEqual([gone, gone]);
});

it("a person's picture comes back with the network", () => {
  const fixture = TestBed.createComponent(PersonComponent);
  const gone = 'https://nowhere/face.png';
  fixture.componentRef.setInput('picture', gone);
  fixture.detectChanges();
  document.body.append(fixture.nativeElement);
  document.querySelector(`[src='${gone}']`)!.dispatchEvent(new Event('error'));
  fixture.detectChanges();
  expect(document.querySelector(`[src='${gone}']`)).toBeNull();
  dispatchEvent(new Event('online'));
  expect(document.querySelector(`[src='${gone}']`)).not.toBeNull();
});
