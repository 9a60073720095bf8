/** Plays the app's three sounds into `src/assets/sound/`. Needs the program `lame`. */
import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';

const rate = 44100;

interface Note {
  /** Semitones above the middle A. */
  pitch: number;
  at: number;
  loudness: number;
  /** Seconds until the note has faded to a third. */
  fade: number;
}

/** A struck bar: a pure tone with two overtones that die away sooner. */
function strike(samples: Float32Array, { pitch, at, loudness, fade }: Note): void {
  const frequency = 440 * 2 ** (pitch / 12);
  const start = Math.round(at * rate);
  for (let i = start; i < samples.length; i++) {
    const t = (i - start) / rate;
    const attack = Math.min(1, t / 0.004);
    const wave = (ratio: number, share: number, speed: number) =>
      share * Math.sin(2 * Math.PI * frequency * ratio * t) * Math.exp((-t * speed) / fade);
    samples[i] += loudness * attack * (wave(1, 1, 1) + wave(2, 0.22, 1.8) + wave(3.93, 0.12, 5));
  }
}

function render(seconds: number, notes: Note[]): Float32Array {
  const samples = new Float32Array(seconds * rate);
  for (const note of notes) strike(samples, note);
  for (const [delay, share] of [
    [0.083, 0.2],
    [0.131, 0.14],
    [0.197, 0.09],
  ]) {
    const offset = Math.round(delay * rate);
    for (let i = offset; i < samples.length; i++) samples[i] += share * samples[i - offset];
  }
  const end = 0.25 * rate;
  for (let i = 0; i < end; i++) samples[samples.length - 1 - i] *= i / end;
  return samples;
}

function save(name: string, peak: number, samples: Float32Array): void {
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  const pcm = Int16Array.from(samples, (sample) => Math.round((sample / loudest) * peak * 32767));
  execFileSync('lame', ['--quiet', '-r', '-s', '44.1', '-m', 'm', '--bitwidth', '16', '-b', '64', '-', join(folder, name)], {
    input: Buffer.from(pcm.buffer),
  });
}

const folder = join(import.meta.dirname, '../src/assets/sound');
mkdirSync(folder, { recursive: true });

const run = [3, 7, 10, 15].map((pitch, step) => ({ pitch, at: step * 0.13, loudness: 0.8, fade: 0.35 }));
const chord = [3, 10, 15, 19, 22].map((pitch, voice) => ({ pitch, at: 0.62 + voice * 0.018, loudness: 0.55, fade: 0.9 }));
const sparkle = [27, 31, 34, 39].map((pitch, step) => ({ pitch, at: 1.25 + step * 0.11, loudness: 0.24, fade: 0.5 }));
save('win_audio.mp3', 0.75, render(3.6, [...run, ...chord, ...sparkle]));

// An issue has closed: two calm strokes downwards.
save(
  'guoan.mp3',
  0.45,
  render(2.4, [
    { pitch: 10, at: 0, loudness: 0.8, fade: 0.5 },
    { pitch: 3, at: 0.32, loudness: 0.9, fade: 0.8 },
    { pitch: -9, at: 0.32, loudness: 0.4, fade: 0.8 },
  ]),
);

// Accompanies the rolling digits, which stop it after two to three seconds.
const ladder = [3, 5, 7, 10, 12, 15, 12, 10];
save(
  'jackpot_bg.mp3',
  0.4,
  render(
    3.6,
    Array.from({ length: 34 }, (_, step) => ({
      pitch: ladder[step % ladder.length] + (step % 16 >= 8 ? 12 : 0),
      at: step * 0.09,
      loudness: step % 4 ? 0.5 : 0.8,
      fade: 0.16,
    })),
  ),
);
