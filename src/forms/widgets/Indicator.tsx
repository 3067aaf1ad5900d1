import {useId} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import Svg, {Circle, Defs, Path, Pattern} from 'react-native-svg';
import {StatusType} from '@/core/records/form';

type DotLook = {color: string; isStriped?: boolean};

const looks = new Map<number | null | undefined, DotLook>([
  [StatusType.NotSaved, {color: '#494f65'}],
  [StatusType.Pending, {color: '#007aff'}],
  [StatusType.Approved, {color: '#00a551'}],
  [StatusType.ApprovedByReviewer, {color: '#00a551'}],
  [StatusType.ApprovedByAI, {color: '#00a551', isStriped: true}],
  [StatusType.Rejected, {color: '#ec1d23'}],
  [StatusType.RejectedByReviewer, {color: '#ec1d23'}],
  [StatusType.RejectedByAI, {color: '#ec1d23', isStriped: true}],
]);
const empty: DotLook = {color: '#FFFFFF'};

const Stripes = ({color}: {color: string}) => {
  // A pattern in a screen that is hidden couldn't be seen from another.
  const id = `TexturePattern${useId().replace(/\W/g, '')}`;
  return (
    <Svg width={15} height={15}>
      <Defs>
        <Pattern
          id={id}
          patternUnits="userSpaceOnUse"
          x={0}
          y={0}
          width={15}
          height={15}
          viewBox="0 0 15 15"
        >
          <Path
            d="M 0 8 L 8 0 M 0 12 L 12.5 0 M 2 15 L 15 2.5 M 7 15 L 15 7"
            stroke="#FFFFFF"
            strokeWidth={1}
          />
        </Pattern>
      </Defs>
      <Circle cx={7.25} cy={7.25} r={7} fill={color} />
      <Circle cx={7.25} cy={7.25} r={7} fill={`url(#${id})`} />
    </Svg>
  );
};

type IndicatorProps = {
  /** One of `StatusType`. */
  status?: number | null;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The dot that tells how a form or a question stands; striped where a machine has judged. */
export const Indicator = ({status, loading = false, style}: IndicatorProps) => {
  const {color, isStriped} = looks.get(status) ?? empty;
  const fill = loading ? '#EEE' : color;
  return (
    <View style={[styles.box, style]} aria-hidden>
      <View style={[styles.dot, !isStriped && {backgroundColor: fill}]}>
        {isStriped && !loading && <Stripes color={color} />}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {width: 60, height: 60, alignItems: 'center', justifyContent: 'center'},
  dot: {
    width: 15,
    height: 15,
    borderRadius: 7.5,
    borderWidth: 0.3,
    borderColor: '#424242',
    overflow: 'hidden',
  },
});
