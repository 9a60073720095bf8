/** Whose records a history list shows. */
export enum RelationType {
  SELF = 1,
  DIRECT_JUNIOR = 2,
  ALL_JUNIOR = 3,
  SELF_AND_DIRECT_JUNIOR = 4,
  SELF_AND_ALL_JUNIOR = 5,
}
