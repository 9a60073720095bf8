/** A row of codes from which a member selects. */
export interface KeyboardRow {
  title: string;
  keyboards: readonly { code: string; status: boolean }[];
}

/** A code by its place. */
export interface KeyboardPlace {
  gIndex: number;
  index: number;
}
