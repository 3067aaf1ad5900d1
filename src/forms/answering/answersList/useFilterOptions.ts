import {useEffect, useMemo, useState} from 'react';
import {SessionUserRole} from '@/core/permissions/roles';
import type {ContentUser} from '@/core/records/contentUser';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {formsRequests} from '@/forms/formsRequests';
import {formListSelector} from '@/forms/list/formListSelectors';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {defaultFilterOption, type FilterOption} from './answersFilter';

/** Users who have left the session and whose answers are still there. */
const useDeletedUsersWithAnswers = () => {
  const apiFetch = useApiFetch();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const [userIds, setUserIds] = useState<number[]>([]);
  useEffect(() => {
    let isCurrent = true;
    if (contentId) {
      apiFetch(formsRequests.getDeletedUserIdsWIthAnswersRequest({contentId})).then(
        ({data}) => isCurrent && setUserIds(data as number[]),
        error => console.warn('The users who left are not offered', error),
      );
    }
    return () => {
      isCurrent = false;
    };
  }, [apiFetch, contentId]);
  return userIds;
};

/** Whose answers, and those to which form, the user can ask for. */
export const useFilterOptions = () => {
  const users = useAppSelector(currentContentUsersSelector);
  const ownId = useAppSelector(currentUserIdSelector);
  const forms = useAppSelector(formListSelector);
  const {showFormUsers, showMenuAI} = useAppSelector(tenantSettingsSelector);
  const leftUserIds = useDeletedUsersWithAnswers();

  const userOptions = useMemo((): FilterOption[] => {
    const hasAnswers = ({Id, IsDeleted, Role}: ContentUser) =>
      !IsDeleted || leftUserIds.includes(Id) || (showMenuAI && Role === SessionUserRole.AIUser);
    const offered = users.filter(user => user.Id === ownId || (showFormUsers && hasAnswers(user)));
    return [defaultFilterOption, ...offered.map(({Id, Name}) => ({id: Id, name: Name}))];
  }, [users, ownId, leftUserIds, showFormUsers, showMenuAI]);

  const formOptions = useMemo(
    (): FilterOption[] => [
      defaultFilterOption,
      ...forms.map(({formPrototypeId, formName}) => ({id: formPrototypeId, name: formName})),
    ],
    [forms],
  );
  return {userOptions, formOptions};
};
