import {memo} from 'react';
import type {DrawingAnnotation} from '../annotationActions';
import {DrawingAnnotationType} from '../drawingAnnotationType';
import {Answer, Arrow, Ellipce, Hotspot, Line, Polygon, Polyline, Rect, Text} from './shapes';

type ShapeProps = {
  annotation: DrawingAnnotation;
  /** Of a hotspot: the group at whose place it is drawn. */
  group?: DrawingAnnotation;
};

/**
 * A record that lacks what its kind needs draws nothing, and keeps none of the others from drawing.
 * Each is drawn once: a page may hold hundreds when somebody adds another.
 */
const Shape = memo(({annotation, group}: ShapeProps) => {
  const {Coordinates, Anchor, Width, Color} = annotation;
  const lines = Coordinates?.filter(one => one?.Start && one.End);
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
    case DrawingAnnotationType.Hotspot:
      return <Hotspot parentAnnotation={group} />;
  }
});

const findGroup = (
  {Type: type, ParentAnnotationId}: DrawingAnnotation,
  annotations: DrawingAnnotation[],
) =>
  type === DrawingAnnotationType.Hotspot
    ? annotations.find(
        ({Id, Type}) => Id === ParentAnnotationId && Type === DrawingAnnotationType.Group,
      )
    : undefined;

/** All marks of a page, the later ones on top. */
export const AnnotationShapes = ({annotations}: {annotations: DrawingAnnotation[]}) =>
  annotations.map(annotation => (
    <Shape key={annotation.Id} annotation={annotation} group={findGroup(annotation, annotations)} />
  ));
