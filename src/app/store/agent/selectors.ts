/*
 * Gives access to the 'agent' slice, the name agentHome uses too.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { AgentState } from './reducer';

export const getAgentState = createFeatureSelector<AgentState>('agent');
