/*
 * Names the steps of the contract page, from opening a kind of contract to paying a row of its
 * history. LoadContractGameType opens a kind, given as a number or a string, and the requests for
 * the lists carry one of the game types it brings. ChangeSegment turns to a list, 1 for the
 * juniors' contracts and 2 for the history, and each of the two has its own actions for loading,
 * renewing, continuing and filtering. CheckRule carries the same request as ADDRule, so a
 * condition can be checked before it is sent.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type {
  ContractGameType,
  ContractHist,
  ContractRule,
  ContractRuleRequest,
  ContractSummary,
  JuniorContract,
} from '../../services/contract.provider';
import type { PageOf } from '../list-table';

/**
 * Holds the juniors' contracts under the key contractStatus, which is also the name of the status
 * number on a single row: contractStatus[0].contractStatus is the first junior's status.
 * ADDRuleSuccess uses the key a third way, for one junior's whole contract, or null when the
 * answer came without it.
 */
type JuniorPage = PageOf<'contractStatus', JuniorContract>;
/**
 * Holds the history under contractHist, for example { contractHist: [{ userName: 'anan',
 * contractStatus: 0 }], totalPage: 1 }. A first page may bring a contractSummary along; the type
 * of an appended page has no place for one, as reading further down changes no sums.
 */
type HistPage = PageOf<'contractHist', ContractHist>;

/** "Contract List" are the juniors' contracts, which "Append Contract Hist" continues; the history has a "Detail Hist". */
export const ContractActions = {
  LoadContractSummary: createAction('[contract] Load Contract Summary', payload()),
  LoadContractSummarySuccess: createAction('[contract] Load Contract Summary Success', payload<ContractSummary>()),
  ChangeSegment: createAction('[contract] Change Segment', payload<number>()),
  RevertPage: createAction('[contract] Revert Page', payload()),

  LoadContractGameType: createAction('[contract] Load Contract Game Type', payload<number | string>()),
  LoadContractGameTypeSuccess: createAction('[contract] Load Contract Game Type Success', payload<ContractGameType[]>()),

  LoadContractMyList: createAction('[contract] Load Contract My List', payload()),
  LoadContractMyListSuccess: createAction('[contract] Load Contract My List Success', payload<{ myContract: ContractRule[] }>()),
  SelectContractMyGameType: createAction('[contract] Select Contract My Game Type', payload<string>()),

  LoadContractList: createAction('[contract] Load Contract List', payload()),
  LoadContractListSuccess: createAction(
    '[contract] Load Contract List Success',
    payload<JuniorPage & { contractSummary?: ContractSummary }>(),
  ),
  /** After a refusal: whoever reads further down stays there. */
  RenewContractList: createAction('[contract] Renew Contract List', payload()),
  AppendContractHist: createAction('[contract] Append Contract Hist', payload()),
  AppendContractHistSuccess: createAction('[contract] Append Contract Hist Success', payload<JuniorPage>()),
  ChangeContractListUserName: createAction('[contract] Change Contract List User Name', payload<string>()),
  SearchContractListUserName: createAction('[contract] Search Contract List User Name', payload()),
  SelectContractListStatus: createAction('[contract] Select Contract List Status', payload<number>()),
  SelectContractContractGameType: createAction('[contract] Select Contract Contract Game Type', payload<string>()),

  CheckRule: createAction('[contract] Check Rule', payload<ContractRuleRequest>()),
  ADDRule: createAction('[contract] ADD Rule', payload<ContractRuleRequest>()),
  ADDRuleSuccess: createAction('[contract] ADD Rule Success', payload<{ userName: string; contractStatus: JuniorContract | null }>()),

  LoadContractHist: createAction('[contract] Load Contract Hist', payload()),
  LoadContractHistSuccess: createAction(
    '[contract] Load Contract Hist Success',
    payload<HistPage & { contractSummary?: ContractSummary }>(),
  ),
  RenewContractHist: createAction('[contract] Renew Contract Hist', payload()),
  AppendContractDetailHist: createAction('[contract] Append Contract Detail Hist', payload()),
  AppendContractDetailHistSuccess: createAction('[contract] Append Contract Detail Hist Success', payload<HistPage>()),
  ChangeContractHistUserName: createAction('[contract] Change Contract Hist User Name', payload<string>()),
  SearchContractHistUserName: createAction('[contract] Search Contract Hist User Name', payload()),
  SelectContractHistGameType: createAction('[contract] Select Contract Hist Game Type', payload<string>()),
  /** A half month's key. */
  UpdateDateType: createAction('[contract] Update Date Type', payload<string>()),
  UpdateMonthDate: createAction('[contract] Update Month Date', payload<{ monthStart: string; monthEnd: string }>()),
  UpdateDateFrom: createAction('[contract] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[contract] Update Date To', payload<string>()),
  UpdateStatusOptions: createAction('[contract] Update Status Options', payload<number>()),
  /** Both carry a row's place in the history. */
  Pay: createAction('[contract] Pay', payload<number>()),
  PaySuccess: createAction('[contract] Pay Success', payload<number>()),
};
