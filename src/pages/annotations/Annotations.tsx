import {type ReactNode, type Ref, useCallback, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';
import Svg from 'react-native-svg';
import type {AnnotationLine, AnnotationPoint} from './annotationActions';
import {DrawingPanel} from './DrawingPanel';
import {Polyline} from './shapes/shapes';

type Surface = {width: number; height: number; documentWidth: number; documentHeight: number};
type Pen = {color?: string; size: number};

const surfaceProps = ({width, height, documentWidth, documentHeight}: Surface) => ({
  width,
  height,
  viewBox: `0 0 ${documentWidth} ${documentHeight}`,
  preserveAspectRatio: 'xMinYMin meet',
});

type ShowPoints = (points: AnnotationPoint[]) => void;

/** The stroke being drawn, on a surface of its own: while it grows nothing else is drawn again. */
const LiveStroke = ({ref, color, size, ...surface}: Surface & Pen & {ref: Ref<ShowPoints>}) => {
  const [drawingPoints, setDrawingPoints] = useState<AnnotationPoint[]>([]);
  useImperativeHandle(ref, () => setDrawingPoints, []);
  return (
    <View style={styles.live} pointerEvents="none">
      <Svg {...surfaceProps(surface)}>
        <Polyline points={drawingPoints} width={size} color={color} />
      </Svg>
    </View>
  );
};

type AnnotationsProps = Surface &
  Pen & {
    /** The marks on the page. */
    children: ReactNode;
    drawing: boolean;
    onAddAnnotation: (lines: AnnotationLine[], color: string | undefined, width: number) => void;
  };

/** What is drawn on a page, and the pen. */
export const Annotations = ({
  children,
  drawing,
  color,
  size,
  onAddAnnotation,
  ...surface
}: AnnotationsProps) => {
  const live = useRef<ShowPoints>(null);
  const showLive = useCallback((points: AnnotationPoint[]) => live.current?.(points), []);
  return (
    <View style={styles.layer} pointerEvents="box-none">
      <DrawingPanel
        drawing={drawing}
        documentWidth={surface.documentWidth}
        onMove={showLive}
        onAddLine={lines => onAddAnnotation(lines, color, size)}
      >
        <Svg {...surfaceProps(surface)}>{children}</Svg>
        <LiveStroke ref={live} color={color} size={size} {...surface} />
      </DrawingPanel>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  // Phones don't know the last one. Browsers would paint the whole photo again for each step.
  live: {position: 'absolute', left: 0, top: 0, willChange: 'transform'} as ViewStyle,
});
