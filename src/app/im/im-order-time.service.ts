import { Injectable } from '@angular/core';

/** Keeps messages in the sequence in which they are stored, also those of one millisecond. */
@Injectable({ providedIn: 'root' })
export class ImOrderTimeService {
  private order = 0;
  private lastTime = 0;
  private roomID?: string;

  getNowTime(): number {
    return Date.now();
  }

  getOrderTime(roomID: string): { order: number; time: number } {
    const now = this.getNowTime();
    if (roomID && roomID === this.roomID && now === this.lastTime) this.order++;
    else {
      // The list of chats shows the message with the greatest sum of time and order. So the next one's time has to reach
      // the sum of the last one.
      this.lastTime = Math.max(now, this.lastTime + Math.max(this.order, Number(now < this.lastTime)));
      this.order = 0;
    }
    this.roomID = roomID;
    return { order: this.order, time: this.lastTime };
  }

  /**
   * Notes the time of a stored message, so that later ones get a greater one even if the phone's clock has been set back.
   */
  passed(time: number): void {
    this.lastTime = Math.max(this.lastTime, time);
  }
}
