import { createAction } from '@ngrx/store';
import { payload } from '../payload';

export interface BannerRecord {
  imgURL: string;
}

/** A red packet's content, as the server tells it when it is opened. */
export type RedPacketPrize = Record<string, unknown>;

export const HomeActions = {
  Load: createAction('[home] Load', payload()),
  GetBanner: createAction('[home] Get Banner', payload()),
  GetBannerSuccess: createAction('[home] Get Banner Success', payload<BannerRecord[]>()),
  GetWinAmountSuccess: createAction('[home] Get Win Amount Success', payload<unknown[]>()),
  GetRedPacketNumber: createAction('[home] Get Red Packet Number', payload()),
  GetModalRedPacketNumberSuccess: createAction('[home] Get Modal Red Packet Number Success', payload<number>()),
  UpdateModalRedPacketNumber: createAction('[home] Update Modal Red Packet Number', payload<number>()),
  ChangeModalRedPacketNumber: createAction('[home] Change Modal Red Packet Number', payload<number>()),
  GetRedPacket: createAction('[home] Get Red Packet', payload()),
  GetModalRedPacketSuccess: createAction('[home] Get Modal Red Packet Success', payload<RedPacketPrize>()),
};
