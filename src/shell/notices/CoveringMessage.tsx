/*
 * Lays a dark layer over its parent and centres the children in it, scrolling them if they are too
 * tall, with a button below if onConfirm is given. It fills only the parent it is drawn in, so it
 * has to be placed near the root to cover the app. It keeps no state: a press merely calls
 * onConfirm, and the owner has to stop drawing it.
 */
import {type ReactNode, useEffect} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {onBackPress} from '@/platform/backButton';
import {RaisedButton} from '@/ui/components/buttons/plainButtons';
import {useInsets} from '@/ui/theme/useInsets';

type CoveringMessageProps = {
  children: ReactNode;
  /** Without it there is no button: the message stays until its owner stops drawing it. */
  onConfirm?: () => void;
  buttonTitle?: string;
};

/** A message over everything. What lies below can neither be touched nor left. */
export const CoveringMessage = ({
  children,
  onConfirm,
  buttonTitle = 'OK',
}: CoveringMessageProps) => {
  const {top, bottom} = useInsets();
  // Returning true marks the back press as handled, so nothing below goes back. What onBackPress
  // returns serves as the effect's cleanup and ends this with the message.
  useEffect(() => onBackPress(() => true), []);
  return (
    <View
      role="alertdialog"
      aria-modal
      aria-label="Message"
      accessibilityLiveRegion="assertive"
      style={[styles.layer, {paddingTop: top + MARGIN, paddingBottom: bottom + MARGIN}]}
    >
      <ScrollView style={styles.area} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      {onConfirm && (
        <RaisedButton
          title={buttonTitle}
          onPress={onConfirm}
          containerStyle={styles.button}
          buttonStyle={styles.buttonBox}
          titleStyle={styles.buttonTitle}
        />
      )}
    </View>
  );
};

/**
 * Added to the insets: a top inset of 44 gives a padding of 64.
 */
const MARGIN = 20;

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    paddingHorizontal: MARGIN,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  area: {flex: 1, alignSelf: 'stretch'},
  content: {flexGrow: 1, justifyContent: 'center'},
  button: {width: '100%', maxWidth: 300, marginTop: MARGIN},
  buttonBox: {backgroundColor: '#fff'},
  buttonTitle: {fontSize: 18, color: '#000'},
});
