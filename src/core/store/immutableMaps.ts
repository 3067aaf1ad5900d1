import {enableMapSet} from 'immer';

// The running call keeps its participants and tracks in maps. Reducers with maps import this file first.
enableMapSet();
