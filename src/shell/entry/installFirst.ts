import {installGestures} from '@/platform/gestures';
import {installRandomSource} from '@/platform/randomSource';

// A module of its own, imported first: all other code may rely on both.
installGestures();
installRandomSource();
