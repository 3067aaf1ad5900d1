import type {Area} from '../../calls';
import {hospitalCalls} from './hospitals';
import {measurementCalls} from './measurements';
import {patientCalls} from './patients';

export const healthAreas: Area[] = [measurementCalls, patientCalls, hospitalCalls];
