import {memo, type ReactNode} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {writeFullTime} from '@/core/helpers/dates';
import {PagePreview} from '@/pages/PagePreview';
import {AnswerItemText} from '@/ui/components/display/AnswerItemText';
import {HyperlinkText} from '@/ui/components/html';
import {palette} from '@/ui/theme/palette';
import {AnswerStatus} from './AnswerStatus';
import type {FormAnswerListItem} from './answerListMapper';

type AnswerItemProps = {
  answer: FormAnswerListItem;
  withUserName?: boolean;
  withImage?: boolean;
  withFormName?: boolean;
  withQuestion?: boolean;
  withTabs?: boolean;
  /** Lists cut long answers, which can be read where they are opened. */
  isWhole?: boolean;
  onPress?: () => void;
  onOpenPage?: () => void;
};

type CardProps = {onPress?: () => void; children: ReactNode};

/** A button that is off would take the picture's own button from a screen reader. */
const Card = ({onPress, children}: CardProps) =>
  onPress ? (
    <Pressable role="button" onPress={onPress} style={styles.answer}>
      {children}
    </Pressable>
  ) : (
    <View style={styles.answer}>{children}</View>
  );

/** An answer with all that belongs to it. A list leaves out what its screen says already. */
export const AnswerItem = memo(
  ({
    answer,
    withUserName = true,
    withImage = true,
    withFormName = true,
    withQuestion = true,
    withTabs = true,
    isWhole,
    onPress,
    onOpenPage,
  }: AnswerItemProps) => {
    const {formTabAnswers, value} = answer;
    return (
      <Card onPress={onPress}>
        {withImage && (
          <Pressable
            role={onOpenPage && 'button'}
            aria-label={onOpenPage && `Open ${answer.page?.name || 'page'}`}
            disabled={!onOpenPage}
            onPress={onOpenPage}
          >
            <PagePreview
              page={answer.page}
              imageStyle={styles.picture}
              containerStyle={styles.picture}
            />
          </Pressable>
        )}
        <View style={styles.info}>
          {withUserName && <AnswerItemText icon="account-circle">{answer.userName}</AnswerItemText>}
          {withFormName && <AnswerItemText icon="clipboard-text">{answer.formName}</AnswerItemText>}
          {withQuestion && <AnswerItemText icon="help-circle">{answer.question}</AnswerItemText>}
          {withTabs && formTabAnswers.length > 0 && (
            <AnswerItemText icon="format-line-style">
              {formTabAnswers.map(({formTabName}) => formTabName).join(' > ')}
            </AnswerItemText>
          )}
          <AnswerItemText icon="checkbox-marked-outline" isWhole={isWhole}>
            <HyperlinkText text={value.join(', ')} textContainerStyle={styles.value} />
          </AnswerItemText>
          <AnswerStatus status={answer.formAnswerStatus} />
          <AnswerItemText icon="clock-time-four-outline">
            {writeFullTime(answer.createdOn)}
          </AnswerItemText>
        </View>
      </Card>
    );
  },
);

const styles = StyleSheet.create({
  answer: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
  },
  picture: {
    width: 105,
    height: 105,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: palette.ground,
  },
  info: {flex: 1, gap: 6},
  value: {color: palette.strongText},
});
