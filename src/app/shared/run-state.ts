/** The lobby's section on which a new lobby page starts; whoever leads to the lobby sets it. */
export const lobbyTabIndex = {
  index: 1,
  setIndex(index: number): void {
    this.index = index;
  },
  getIndex(): number {
    return this.index;
  },
};

/** True until the home page has opened its notice window: it does so once in a run. */
export const noticeModalFlag = {
  isOpened: true,
  setIsOpened(isOpened: boolean): void {
    this.isOpened = isOpened;
  },
  getIsOpened(): boolean {
    return this.isOpened;
  },
};
