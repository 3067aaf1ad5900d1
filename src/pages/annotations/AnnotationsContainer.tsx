import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {Annotations} from './Annotations';
import {
  type AnnotationLine,
  createDrawingAnnotationRequest,
  deleteDrawindAnnotation,
  updateDrawindAnnotation,
} from './annotationActions';
import {DrawingAnnotationType, isDrawingAnnotation} from './drawingAnnotationType';
import {
  colorSelector,
  drawingAnnotationsSelector,
  drawingSelector,
  opacitySelector,
  sizeSelector,
} from './drawingSelectors';
import {hexToRgba} from './hexToRgba';
import {AnnotationShapes} from './shapes/AnnotationShapes';

type AnnotationsContainerProps = {
  pageId: number;
  /** Of the shown page on the screen. */
  width: number;
  height: number;
  documentWidth: number;
  documentHeight: number;
  isAnnotationsVisible: boolean;
};

/** They look for themselves: a new mark draws neither the pen nor the gestures again. */
const ShownAnnotations = () => (
  <AnnotationShapes annotations={useAppSelector(drawingAnnotationsSelector)} />
);

/** The marks on the open page, as everybody draws them. Hidden ones are kept up to date too. */
export const AnnotationsContainer = ({
  pageId,
  isAnnotationsVisible,
  ...sizes
}: AnnotationsContainerProps) => {
  const dispatch = useAppDispatch();
  const drawing = useAppSelector(drawingSelector);
  const size = useAppSelector(sizeSelector);
  const color = hexToRgba(useAppSelector(colorSelector), useAppSelector(opacitySelector));

  const updateDrawingAnnotation = (annotation: unknown) => {
    if (isDrawingAnnotation(annotation) && annotation.PageId === pageId) {
      dispatch(updateDrawindAnnotation({annotation}));
    }
  };
  useSignalr(signalrEvents.onAnnotation, updateDrawingAnnotation, [pageId, dispatch]);
  useSignalr(signalrEvents.onAnnotationUpdate, updateDrawingAnnotation, [pageId, dispatch]);
  useSignalr(
    signalrEvents.onAnnotationDeleted,
    (changedPageId: number, annotationId: number) => {
      if (changedPageId === pageId) {
        dispatch(deleteDrawindAnnotation({annotationId}));
      }
    },
    [pageId, dispatch],
  );

  const createAnnotation = (lines: AnnotationLine[], Color: string | undefined, Width: number) =>
    dispatch(
      createDrawingAnnotationRequest({
        annotation: {
          PageId: pageId,
          Coordinates: lines,
          Timestamp: -1,
          Type: DrawingAnnotationType.Poliline,
          Color,
          Width,
        },
        tempId: Date.now(),
      }),
    );

  return isAnnotationsVisible ? (
    <Annotations
      {...sizes}
      drawing={drawing}
      color={color}
      size={size}
      onAddAnnotation={createAnnotation}
    >
      <ShownAnnotations />
    </Annotations>
  ) : null;
};
