/** The pictures on the screen, each in its place: a browser shows no page the rest of itself. */
export async function photographScreen(quality: number): Promise<string> {
  const screen = Object.assign(document.createElement('canvas'), { width: innerWidth, height: innerHeight });
  const paper = screen.getContext('2d')!;
  paper.fillStyle = '#fff';
  paper.fillRect(0, 0, innerWidth, innerHeight);
  for (const picture of document.querySelectorAll<HTMLImageElement | HTMLCanvasElement>('img, canvas')) {
    const { x, y, width, height } = picture.getBoundingClientRect();
    const drawn = picture instanceof HTMLCanvasElement || picture.naturalWidth > 0;
    if (drawn && width > 0 && height > 0) paper.drawImage(await readable(picture), x, y, width, height);
  }
  return screen.toDataURL('image/jpeg', quality / 100);
}

/** Another server's picture is only shown by a browser, unless it has been asked for to be read. */
async function readable(picture: HTMLImageElement | HTMLCanvasElement): Promise<CanvasImageSource> {
  if (picture instanceof HTMLCanvasElement || new URL(picture.currentSrc).origin === location.origin) return picture;
  const copy = Object.assign(new Image(), { crossOrigin: 'anonymous', src: picture.currentSrc });
  await copy.decode();
  return copy;
}

/** An album of a desk is its folder of downloads. */
export function savePicture(picture: string, album: string): void {
  const link = document.createElement('a');
  link.href = picture;
  link.download = `${album} ${Date.now()}.jpg`;
  link.click();
}
