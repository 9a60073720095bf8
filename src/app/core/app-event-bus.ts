import { Observable, Subject, filter, map } from 'rxjs';

const events = new Subject<{ key: string; data: unknown }>();

export const LOAD_API_COMPLETE = 'LOAD_API_COMPLETE';

/** Signals of the start-up, for whoever listens at that moment. Everything between pages goes through `AppEvents`. */
export class AppEventBus {
  static emit(key: string, data: unknown = null): void {
    events.next({ key, data });
  }

  static sub(key: string): Observable<unknown> {
    return events.pipe(
      filter((event) => event.key === key),
      map((event) => event.data),
    );
  }
}
