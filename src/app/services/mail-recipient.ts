/** Whom a mail goes to, or comes from. */
export enum MailRecipientType {
  AGENT,
  JUNIOR,
  SERVICE,
}
