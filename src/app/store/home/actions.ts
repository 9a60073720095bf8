/*
 * Declares the NgRx actions that the home page's data goes through. Requests such as `GetBanner`
 * and `GetWinAmount` name no payload type, while their `Success` counterparts carry the loaded
 * result on to the store. The red packet actions pass on either a count or a prize.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { BannerRecord } from '../../services/banner.provider';
import type { RedPacketPrize } from '../../services/home.provider';

/**
 * NgRx tells actions apart by these strings at run time, so two with the same string would be
 * taken for each other. The `[home]` prefix matters too: the spec beside it filters by it.
 */
export const HomeActions = {
  Load: createAction('[home] Load', payload()),
  GetBanner: createAction('[home] Get Banner', payload()),
  GetBannerSuccess: createAction('[home] Get Banner Success', payload<BannerRecord[]>()),
  LoadNoticesTop: createAction('[home] Load Notices Top', payload()),
  GetWinAmount: createAction('[home] Get Win Amount', payload()),
  GetWinAmountSuccess: createAction('[home] Get Win Amount Success', payload<unknown[]>()),
  GetRedPacketNumber: createAction('[home] Get Red Packet Number', payload()),
  GetModalRedPacketNumberSuccess: createAction('[home] Get Modal Red Packet Number Success', payload<number>()),
  UpdateModalRedPacketNumber: createAction('[home] Update Modal Red Packet Number', payload<number>()),
  ChangeModalRedPacketNumber: createAction('[home] Change Modal Red Packet Number', payload<number>()),
  GetRedPacket: createAction('[home] Get Red Packet', payload()),
  GetModalRedPacketSuccess: createAction('[home] Get Modal Red Packet Success', payload<RedPacketPrize>()),
  /** It could not be opened, or nobody knows. */
  RedPacketUnopened: createAction('[home] Red Packet Unopened', payload<RedPacketPrize>()),
};
