export const environment = { production: false, encrypt: true, baseDomainUrl: '' };
