import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {CleanIconButton, OutlineButton, RaisedButton} from '@/ui/components/buttons';
import type {ButtonProps} from '@/ui/components/buttons/Button';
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

/** The second half of a double tap must not pass over a page, or agree to one, that nobody has read. */
const SHORTEST_READING = 700;

const UpdatedLabel = () => (
  <View style={styles.label}>
    <Text style={styles.labelText}>Updated</Text>
  </View>
);

/** Leads on from one policy; the next one needs its own, or it wouldn't rest again. */
const OnwardButton = ({disabled, ...props}: ButtonProps) => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), SHORTEST_READING);
    return () => clearTimeout(timer);
  }, []);
  return <RaisedButton {...props} disabled={disabled || !isReady} containerStyle={styles.button} />;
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
        <OnwardButton
          key={policy?.privacyPolicyId}
          title={policy?.isLast ? 'Accept' : 'Next'}
          loading={isAccepting}
          disabled={isLoading}
          onPress={policy?.isLast ? onAccept : onNext}
        />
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
