/** The index of selectors: whoever reads the store, reads it through these. */
export * from './domain-health/selectors';
export * from './game-group/selectors';
export * from './issue-info/selectors';
export * from './login/selectors';
export * from './lottery/selectors';
export * from './master/selectors';
export * from './new-game-lobby/selectors';
export * from './notice-detail/selectors';
export * from './notice-list/selectors';
export * from './open-code-detail/selectors';
export * from './open-code-list/selectors';
export * from './open-code-trend/selectors';
export * from './setting/selectors';
export * from './user-info/selectors';
