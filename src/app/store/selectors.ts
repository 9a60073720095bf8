/** The index of selectors: whoever reads the store, reads it through these. */
export * from './add-card/selectors';
export * from './card-list/selectors';
export * from './domain-health/selectors';
export * from './encrypt-key/selectors';
export * from './link-reg/selectors';
export * from './login/selectors';
export * from './mail-list/selectors';
export * from './master/selectors';
export * from './notice-detail/selectors';
export * from './notice-list/selectors';
export * from './profile/selectors';
export * from './pwd-security/selectors';
export * from './setting/selectors';
export * from './unlock/selectors';
export * from './user-info/selectors';
