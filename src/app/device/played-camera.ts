/** The pictures on the screen, each in its place: a browser shows no page the rest of itself. */
export function photographScreen(quality: number): string {
  const screen = Object.assign(document.createElement('canvas'), { width: innerWidth, height: innerHeight });
  const paper = screen.getContext('2d')!;
  paper.fillStyle = '#fff';
  paper.fillRect(0, 0, innerWidth, innerHeight);
  for (const picture of document.querySelectorAll<HTMLImageElement | HTMLCanvasElement>('img, canvas')) {
    const { x, y, width, height } = picture.getBoundingClientRect();
    const drawn = picture instanceof HTMLCanvasElement || picture.naturalWidth > 0;
    if (drawn && width > 0 && height > 0) paper.drawImage(picture, x, y, width, height);
  }
  return screen.toDataURL('image/jpeg', quality / 100);
}

/** An album of a desk is its folder of downloads. */
export function savePicture(picture: string, album: string): void {
  const link = document.createElement('a');
  link.href = picture;
  link.download = `${album} ${Date.now()}.jpg`;
  link.click();
}
