import {format} from 'date-fns/format';
import {type ReactNode, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {FailedPage} from '@/core/actions/queueActions';
import type {AnswerInfo} from '@/core/records/answer';
import {ContentType} from '@/core/records/mediaTypes';
import type {SessionPage} from '@/core/records/page';
import {findCurrentPage} from '@/core/selectors/pageSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {Touchable} from '@/ui/components/buttons/Touchable';
import {AnswerItemText} from '@/ui/components/display/AnswerItemText';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {PagePreview} from '../../PagePreview';

type FailedItemProps = {page?: SessionPage; errorMessage?: string; children: ReactNode};

/** Opens to tell why it failed. */
const FailedItem = ({page: given, errorMessage, children}: FailedItemProps) => {
  // The photo of an answer can have gone up since: the service makes its small picture a little later.
  const page = useAppSelector(state => given && findCurrentPage(state, given));
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <Touchable
      aria-expanded={isExpanded}
      onPress={() => setIsExpanded(!isExpanded)}
      style={styles.item}
    >
      <View style={styles.content}>
        {page && <PagePreview page={page} imageStyle={styles.picture} />}
        <View style={styles.lines}>{children}</View>
        <Icon
          type="material-community"
          name={isExpanded ? 'arrow-up-drop-circle-outline' : 'arrow-down-drop-circle-outline'}
          size={24}
          color={palette.inactive}
          containerStyle={styles.drop}
        />
      </View>
      {isExpanded && <Text style={styles.error}>{errorMessage || 'Something gone wrong.'}</Text>}
    </Touchable>
  );
};

const kinds: Record<number, {icon: string; label: string}> = {
  [ContentType.Pdf]: {icon: 'file-pdf-box', label: 'PDF'},
  [ContentType.Video]: {icon: 'file-video', label: 'Video'},
  [ContentType.UnencodedVideo]: {icon: 'file-video', label: 'Video'},
  [ContentType.Image]: {icon: 'file-image', label: 'Image'},
};

export const FailedToUploadPageItem = ({page, errorMessage}: FailedPage) => {
  const {icon, label} = kinds[page.contentType] ?? {icon: 'file', label: 'Unknown'};
  return (
    <FailedItem page={page} errorMessage={errorMessage}>
      {page.folderName && <AnswerItemText icon="folder-outline">{page.folderName}</AnswerItemText>}
      <AnswerItemText icon={icon}>{label}</AnswerItemText>
      <AnswerItemText icon="clock-time-four-outline">
        {format(new Date(page.createdOn), 'MMMM do yyyy, h:mm:ss aaa')}
      </AnswerItemText>
    </FailedItem>
  );
};

export const FailedToUploadAnswerItem = (answer: AnswerInfo) => (
  <FailedItem page={answer.page} errorMessage={answer.errorMessage}>
    {answer.formName ? (
      <>
        <AnswerItemText icon="clipboard-text">{answer.formName}</AnswerItemText>
        {answer.tab && <AnswerItemText icon="tab">{answer.tab}</AnswerItemText>}
        <AnswerItemText icon="help-circle">{answer.label}</AnswerItemText>
        <AnswerItemText icon="checkbox-marked-outline">{answer.value}</AnswerItemText>
      </>
    ) : (
      <Text>Answer data is unavailable</Text>
    )}
  </FailedItem>
);

const styles = StyleSheet.create({
  item: {padding: 12, borderBottomWidth: 1, borderBottomColor: palette.line},
  content: {flexDirection: 'row', gap: 12},
  picture: {width: 105, height: 105, borderRadius: 8},
  lines: {flex: 1},
  drop: {alignSelf: 'flex-end'},
  error: {paddingTop: 8, color: palette.danger},
});
