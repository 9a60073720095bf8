import { Injectable } from '@angular/core';

/** Keeps messages of one room in sequence that are stored within one millisecond. */
@Injectable({ providedIn: 'root' })
export class ImOrderTimeService {
  private order = 0;
  private lastTime?: number;
  private roomID?: string;

  getNowTime(): number {
    return Date.now();
  }

  getOrderTime(roomID: string): { order: number; time: number } {
    const time = this.getNowTime();
    this.order = roomID && roomID === this.roomID && time === this.lastTime ? this.order + 1 : 0;
    this.lastTime = time;
    this.roomID = roomID;
    return { order: this.order, time };
  }
}
