import {type ReactNode, useCallback, useEffect, useRef} from 'react';
import {View, type ViewInstance} from 'react-native';
import {GestureDetector, usePanGesture} from 'react-native-gesture-handler';
import type {AnnotationLine, AnnotationPoint} from './annotationActions';
import {plainGesture} from './plainGesture';
import {addPoint, type PanelArea, toLines, toPagePoint} from './stroke';

type DrawingPanelProps = {
  drawing: boolean;
  documentWidth: number;
  /** All points of the stroke so far; none when it has ended. */
  onMove: (points: AnnotationPoint[]) => void;
  onAddLine: (lines: AnnotationLine[]) => void;
  children: ReactNode;
};

/** Turns what a finger does over the page into strokes, as long as drawing is on. */
export const DrawingPanel = ({
  drawing,
  documentWidth,
  onMove,
  onAddLine,
  children,
}: DrawingPanelProps) => {
  const panel = useRef<ViewInstance>(null);
  const area = useRef<PanelArea>({x: 0, y: 0, width: 0, height: 0});
  const points = useRef<AnnotationPoint[]>([]);

  const measure = useCallback(() => {
    panel.current?.measureInWindow((x, y, width, height) => {
      area.current = {x, y, width, height};
    });
  }, []);
  // The page may have been moved or enlarged since.
  useEffect(() => {
    if (drawing) {
      measure();
    }
  }, [drawing, measure]);

  const follow = ({absoluteX, absoluteY}: {absoluteX: number; absoluteY: number}) => {
    const point = toPagePoint({x: absoluteX, y: absoluteY}, area.current, documentWidth);
    const longer = addPoint(points.current, point);
    if (longer !== points.current) {
      points.current = longer;
      onMove(longer);
    }
  };

  const pan = usePanGesture(
    plainGesture({
      enabled: drawing,
      // A stroke begins where the finger comes down, not some way further.
      minDistance: 0,
      maxPointers: 1,
      onBegin: event => {
        points.current = [];
        follow(event);
      },
      onUpdate: follow,
      onFinalize: () => {
        const lines = toLines(points.current);
        points.current = [];
        onMove([]);
        if (lines.length > 1) {
          onAddLine(lines);
        }
      },
    }),
  );

  return (
    <GestureDetector gesture={pan}>
      <View ref={panel} onLayout={measure} collapsable={false}>
        {children}
      </View>
    </GestureDetector>
  );
};
