/*
 * Says null once its packers have loaded, then answers each text with its packed form.
 */
import { Packer, packers } from './packers';

// Its code is there.
postMessage(null);

addEventListener('message', ({ data: { packer, text } }: MessageEvent<{ packer: Packer; text: string }>) =>
  postMessage(packers[packer](text)),
);
