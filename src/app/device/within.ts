import { SchedulerAction, SchedulerLike, firstValueFrom, from, repeat, timeout, timer } from 'rxjs';

const STEPS = 20;

/**
 * For `timeout` and `timer`, wherever an answer is awaited. The time is counted in steps: what arrives while the phone has
 * stopped the app, or a slow one is too busy to hear it, isn't late.
 */
export const inSteps: SchedulerLike = {
  now: Date.now,
  schedule<T>(work: (this: SchedulerAction<T>, state?: T) => void, limit = 0, state?: T) {
    const counting = timer(limit / STEPS)
      .pipe(repeat(STEPS))
      .subscribe({ complete: () => work.call(counting as SchedulerAction<T>, state) });
    return counting;
  },
};

export const within = <T>(limit: number, awaited: Promise<T>): Promise<T> => firstValueFrom(from(awaited).pipe(timeout(limit, inSteps)));
