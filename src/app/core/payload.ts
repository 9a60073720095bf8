/** The second argument of `createAction`: an action carries one payload, or none. */
export function payload<T = void>(): (payload: T) => { payload: T } {
  return (value) => ({ payload: value });
}
