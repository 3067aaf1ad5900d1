import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {CleanIconButton, OutlineButton, RaisedButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import HeaderComponent from '@/ui/components/headers';
import {HtmlViewerContainer} from '@/ui/components/html';
import {LoadingView} from '@/ui/components/layout/LoadingView';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import type {PrivacyPolicyItem} from './privacyPolicyListMapper';

type PrivacyPolicyViewProps = {
  /** Nothing while they are loaded. */
  policy?: PrivacyPolicyItem;
  isLoading: boolean;
  isAccepting: boolean;
  onNext: () => void;
  onPrevious: () => void;
  onAccept: () => void;
  onDeny: () => void;
};

/** "Accept" takes the place of "Next": a double tap must not agree to a page that nobody has read. */
const SHORTEST_READING = 700;

const UpdatedLabel = () => (
  <View style={styles.label}>
    <Text style={styles.labelText}>Updated</Text>
  </View>
);

const AcceptButton = ({isAccepting, onPress}: {isAccepting: boolean; onPress: () => void}) => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), SHORTEST_READING);
    return () => clearTimeout(timer);
  }, []);
  return (
    <RaisedButton
      title="Accept"
      loading={isAccepting}
      disabled={!isReady}
      onPress={onPress}
      containerStyle={styles.button}
    />
  );
};

export const PrivacyPolicyView = ({
  policy,
  isLoading,
  isAccepting,
  onNext,
  onPrevious,
  onAccept,
  onDeny,
}: PrivacyPolicyViewProps) => (
  <View style={styles.screen}>
    <HeaderComponent
      title={policy?.name}
      isGoBackBlocked
      disableOfflineIndicator={isLoading}
      leftComponent={
        policy && !policy.isFirst ? (
          <CleanIconButton
            icon={{name: 'chevron-back', type: 'ionicon'}}
            accessibilityLabel="Previous"
            onPress={onPrevious}
          />
        ) : undefined
      }
      rightComponent={policy?.isAccepted === false && <UpdatedLabel />}
    />
    <LoadingView isLoading={isLoading}>
      {/* A key of its own, so that each policy opens at its top. */}
      {policy && <HtmlViewerContainer key={policy.privacyPolicyId} html={policy.text} />}
    </LoadingView>
    <View style={[styles.foot, {paddingBottom: useInsets().bottom + 12}]}>
      <View style={styles.buttons}>
        {/* Also while the policies load: it is the only way out of the page. */}
        <OutlineButton title="Deny" onPress={onDeny} containerStyle={styles.button} />
        {policy?.isLast ? (
          <AcceptButton isAccepting={isAccepting} onPress={onAccept} />
        ) : (
          <RaisedButton
            title="Next"
            disabled={isLoading}
            onPress={onNext}
            containerStyle={styles.button}
          />
        )}
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  label: {
    paddingVertical: 3,
    paddingHorizontal: 7,
    borderRadius: 10,
    backgroundColor: palette.danger,
  },
  labelText: {fontSize: 8, fontWeight: 'bold', color: '#fff', textTransform: 'uppercase'},
  foot: {
    alignItems: 'center',
    paddingTop: 12,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: palette.line,
  },
  buttons: {flexDirection: 'row', gap: 12, width: '100%', maxWidth: 750},
  button: {flex: 1},
});
