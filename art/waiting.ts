/*
 * Computes the frames of a looping wait animation, each a complete SVG string.
 */
import { picture } from './compose.ts';

const colors = ['#d8323c', '#e5a83f', '#2f6fde'];
const steps = 18;

/** Three balls that hop one after the other. */
export const waiting = {
  delay: 60,
  frames: Array.from({ length: steps }, (_, step) =>
    picture(120, 56, ...colors.map((color, index) => {
      // The sine's negative half is cut to 0, so a ball rests for half the cycle. Each starts 0.16
      // × 18 ≈ 2.9 frames after the one before.
      const height = Math.max(0, Math.sin(2 * Math.PI * (step / steps - index * 0.16)));
      const x = 32 + index * 28;
      // At full height the ball rises from 38 to 16 and its shadow narrows from 9 to 6.
      return `<ellipse cx="${x}" cy="50" rx="${9 - 3 * height}" ry="2" fill="#e1e4e9"/><circle cx="${x}" cy="${38 - 22 * height}" r="10" fill="${color}"/><circle cx="${x}" cy="${38 - 22 * height}" r="4.6" fill="#fff"/>`;
    }))),
};
