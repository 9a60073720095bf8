import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

export const ContactServiceActions = {
  Load: createAction('[contact-service] Load', payload()),
  /** The address of the customer-service chat. */
  LoadSuccess: createAction('[contact-service] Load Success', payload<string>()),
};
