/** What the last login answer asks for: no authenticator, one to be bound, or its code. */
export enum GaStatus {
  NO_GOOGLE = 1,
  NNEED_GOOGLE,
  GOOGLEED,
}
