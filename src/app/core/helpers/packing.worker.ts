import { Packer, packers } from './packers';

addEventListener('message', ({ data: { packer, text } }: MessageEvent<{ packer: Packer; text: string }>) =>
  postMessage(packers[packer](text)),
);
