import Color from 'color';
import {memo, type ReactNode, useMemo} from 'react';
import {contentSelector, isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {useTheme} from '@/ui/theme/useTheme';
import HeaderComponent, {type HeaderProps} from './HeaderComponent';

type SessionHeaderProps = Pick<
  HeaderProps,
  'title' | 'subTitle' | 'applyTitleFormating' | 'rightComponent' | 'disableInsets' | 'goBack'
> & {
  leftComponent?: ReactNode;
  /** No way back while the user is in the session's call. */
  blockGoBackDuringCall?: boolean;
};

/** The header of the screens inside the open session; its back button closes the session. */
export const SessionHeaderContainer = memo(
  ({subTitle, goBack, blockGoBackDuringCall, ...props}: SessionHeaderProps) => {
    const session = useAppSelector(contentSelector);
    const isInCall = useAppSelector(isStartedContentSelector);
    const {primary} = useTheme().colors;
    const backgroundColor = useMemo(
      () => Color(primary).mix(Color('white'), 0.85).rgb().string(),
      [primary],
    );
    return (
      <HeaderComponent
        {...props}
        subTitle={subTitle || session?.name}
        backgroundColor={backgroundColor}
        isGoBackBlocked={isInCall && blockGoBackDuringCall}
        goBack={goBack}
      />
    );
  },
);
