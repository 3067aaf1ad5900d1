import {type NavigationProp, type ParamListBase, useNavigation} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {reviewDisabledFormPrototypeIdsSetSelector} from '@/core/selectors/reviewSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {useBackupFormData} from '@/forms/backup/useBackupFormData';

type FormsStack = NavigationProp<ParamListBase> & {popToTop: () => void};

/**
 * The form that a screen is about, and all that the phone holds of it. When it leaves the session, is
 * being merged into it or lacks the question, the screen gives way to the list of forms, and shows the form
 * as it was while it goes.
 */
export const useFormOfScreen = (contentFormId: number, questionId?: number) => {
  const navigation = useNavigation<FormsStack>();
  const data = useBackupFormData();
  const mergedPrototypes = useAppSelector(reviewDisabledFormPrototypeIdsSetSelector);
  const current = data.getForm(contentFormId);
  const hasQuestion =
    questionId === undefined || current?.controls.some(({controlId}) => controlId === questionId);
  const isGone = !current || !hasQuestion || mergedPrototypes.has(current.formPrototypeId);

  const [form, setForm] = useState(current);
  if (current && current !== form) {
    setForm(current);
  }
  useEffect(() => {
    if (!isGone) {
      return undefined;
    }
    // A push can make this stack just now: the navigator then writes its first state after this effect.
    const timer = setTimeout(() => navigation.popToTop());
    return () => clearTimeout(timer);
  }, [isGone, navigation]);

  return {...data, form};
};
