import {memo} from 'react';
import {G} from 'react-native-svg';
import type {DrawingAnnotation} from '../annotationActions';
import {DrawingAnnotationType} from '../drawingAnnotationType';
import {Answer, Arrow, Ellipce, Hotspot, Line, Polygon, Polyline, Rect, Text} from './shapes';

/** A record that lacks what its kind needs draws nothing, and keeps none of the others from drawing. */
const draw = (annotation: DrawingAnnotation, all: DrawingAnnotation[]) => {
  const {Coordinates: lines, Anchor, Width, Color} = annotation;
  const pen = {width: Width, color: Color};
  const line = lines?.[0];
  switch (annotation.Type) {
    case DrawingAnnotationType.Poliline:
      return <Polyline lines={lines} {...pen} />;
    case DrawingAnnotationType.Polygon:
      return <Polygon lines={lines} {...pen} />;
    case DrawingAnnotationType.Line:
      return line && <Line line={line} {...pen} />;
    case DrawingAnnotationType.Rectangle:
      return line && <Rect line={line} {...pen} />;
    case DrawingAnnotationType.Rectangle2:
      return line && <Rect line={line} {...pen} isFilled />;
    case DrawingAnnotationType.Ellipce:
      return line && <Ellipce line={line} {...pen} />;
    case DrawingAnnotationType.Ellipce2:
      return line && <Ellipce line={line} {...pen} isFilled />;
    case DrawingAnnotationType.Arrow:
      return line && <Arrow line={line} {...pen} />;
    case DrawingAnnotationType.Arrow2:
      return line && <Arrow line={line} {...pen} isDouble />;
    case DrawingAnnotationType.Text: {
      const {TopLeft, Text: text, FontSize} = annotation;
      return text && FontSize ? (
        <Text point={TopLeft} text={text} fontSize={FontSize} color={Color} />
      ) : null;
    }
    case DrawingAnnotationType.FormAnswer:
      return Anchor && <Answer point={Anchor} color={Color} />;
    case DrawingAnnotationType.Hotspot: {
      const group = all.find(
        ({Id, Type}) =>
          Id === annotation.ParentAnnotationId && Type === DrawingAnnotationType.Group,
      );
      return <Hotspot parentAnnotation={group} />;
    }
  }
};

/** All marks of a page, the later ones on top. */
export const AnnotationShapes = memo(({annotations}: {annotations: DrawingAnnotation[]}) => (
  <>
    {annotations.map(annotation => (
      <G key={annotation.Id}>{draw(annotation, annotations)}</G>
    ))}
  </>
));
