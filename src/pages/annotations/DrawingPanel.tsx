import {type ReactNode, useMemo, useRef} from 'react';
import {View, type ViewInstance} from 'react-native';
import {GestureDetector, usePanGesture} from 'react-native-gesture-handler';
import {useLatest} from '@/ui/hooks/useLatest';
import {plainGesture} from '@/ui/plainGesture';
import type {AnnotationLine, AnnotationPoint} from './annotationActions';
import {addPoint, type PanelArea, toLines, toPagePoint} from './stroke';

type DrawingPanelProps = {
  drawing: boolean;
  documentWidth: number;
  /** All points of the stroke so far; none when it has ended. */
  onMove: (points: AnnotationPoint[]) => void;
  onAddLine: (lines: AnnotationLine[]) => void;
  children: ReactNode;
};

type Finger = {absoluteX: number; absoluteY: number};

/** In points. Users who forget that the pen is on, and enlarge the page, have moved less by then. */
const SHORTEST_STROKE_OF_TWO = 10;

/** Turns what a finger does over the page into strokes, as long as drawing is on. */
export const DrawingPanel = ({drawing, children, ...props}: DrawingPanelProps) => {
  const panel = useRef<ViewInstance>(null);
  const area = useRef<PanelArea>({x: 0, y: 0, width: 0, height: 0});
  const points = useRef<AnnotationPoint[]>([]);
  const start = useRef<Finger>({absoluteX: 0, absoluteY: 0});
  /** How far the finger has come from its start, and whether another one came down beside it. */
  const way = useRef({length: 0, isOfTwo: false});
  const latest = useLatest(props);

  // Strokes of others are drawn while a finger is down: the gesture under it must stay as it is.
  const gesture = useMemo(() => {
    const follow = ({absoluteX, absoluteY}: Finger) => {
      const {documentWidth, onMove} = latest.current;
      const [x, y] = [absoluteX - start.current.absoluteX, absoluteY - start.current.absoluteY];
      way.current.length = Math.max(way.current.length, Math.hypot(x, y));
      const point = toPagePoint({x: absoluteX, y: absoluteY}, area.current, documentWidth);
      const longer = addPoint(points.current, point);
      if (longer !== points.current) {
        points.current = longer;
        onMove(longer);
      }
    };
    return plainGesture({
      enabled: drawing,
      // A stroke begins where the finger comes down, not some way further.
      minDistance: 0,
      maxPointers: 1,
      onBegin: (finger: Finger) => {
        // The page may have been moved, enlarged or turned since the last stroke.
        area.current = panel.current?.getBoundingClientRect() ?? area.current;
        points.current = [];
        start.current = finger;
        way.current = {length: 0, isOfTwo: false};
        follow(finger);
      },
      onUpdate: follow,
      onTouchesDown: ({numberOfTouches}: {numberOfTouches: number}) => {
        way.current.isOfTwo ||= numberOfTouches > 1;
      },
      onFinalize: () => {
        const {onMove, onAddLine} = latest.current;
        const lines = toLines(points.current);
        points.current = [];
        onMove([]);
        const isBlot = way.current.isOfTwo && way.current.length < SHORTEST_STROKE_OF_TWO;
        if (lines.length > 1 && !isBlot) {
          onAddLine(lines);
        }
      },
    });
  }, [drawing, latest]);

  return (
    <GestureDetector gesture={usePanGesture(gesture)}>
      <View ref={panel} collapsable={false}>
        {children}
      </View>
    </GestureDetector>
  );
};
