import {enableMapSet} from 'immer';

// The running call keeps its participants and tracks in maps. Imported first by whoever has some.
enableMapSet();
