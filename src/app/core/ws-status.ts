export enum WsStatus {
  NONE,
  CONNECTING,
  CONNECTED,
  DISCONNECTED,
}

export enum NetStatus {
  NONE = 'none',
  HAS = 'has',
}
