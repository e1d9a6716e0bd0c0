import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { SwipedTabs } from 'ombrel_ui_components/src/layout/SwipedTabs';
import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { MarkdownText } from 'ombrel_ui_components/src/text/MarkdownText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePageFocusEffect } from 'ombrel_ui_components/src/visibility/usePageFocusEffect';
import { useClosePage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../../circles/domain/CircleStore';
import { mayManageMembers } from '../../../circles/domain/circleRights';
import { RulesView } from '../../../circles/ui/shared/RulesView';
import { mayEditSlice, mayApproveJoinRequests, maySeeSlice } from '../../domain/sliceRights';
import { useSlice } from '../../domain/SliceStore';
import { SliceTitle } from '../SliceTitle';
import { SliceCircleTab } from './SliceCircleTab';
import { SliceDetailsPresenter } from './SliceDetailsPresenter';
import { SliceMembershipActions } from './SliceMembershipActions';
import { SliceMembersTab } from './SliceMembersTab';

const tabIcons = {
  members: 'assets/images/users.webp',
  circleInfo: 'assets/images/reports.webp',
  rules: 'assets/images/file.webp',
} as const;
/** On narrower phones, the tabs have no icons. */
const minWidthForIcons = 360;

/** The page of a slice: its members, circle and rules. */
export default function SliceDetailsPage({ sliceId }: { sliceId: Id }) {
  const [viewModel, presenter] = usePresenter(SliceDetailsPresenter, sliceId, useClosePage());
  const { tab, search, people, requestsCount } = viewModel;
  const slice = useSlice(sliceId);
  const circle = useCircle(slice?.circleId ?? '');
  const texts = useStrings();
  const { width } = useWindowDimensions();
  usePageFocusEffect(presenter.onPageFocus);
  if (!slice) return <View style={styles.page} />;
  const pages = {
    members: (
      <SliceMembersTab
        people={people}
        search={search}
        onInvite={mayManageMembers(circle) ? presenter.invite : undefined}
        presenter={presenter}
      />
    ),
    circleInfo: circle && <SliceCircleTab circle={circle} />,
    rules: (
      <RulesView
        hasRules={slice.rules !== ''}
        onEdit={mayEditSlice(circle) ? presenter.editRules : undefined}
      >
        <MarkdownText text={slice.rules} />
      </RulesView>
    ),
  };
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar
        titleView={<SliceTitle title={slice.name} circleId={slice.circleId} isPrivate={slice.isPrivate} />}
        actions={[
          <OmbrelImageButton
            key="more"
            label={texts.moreOptionsLabel}
            asset="assets/images/more_circle.webp"
            onTap={presenter.showActions}
          />,
        ]}
      />
      <View style={styles.column}>
        <SliceMembershipActions
          slice={slice}
          requestsCount={requestsCount}
          canManageRequests={slice.isPrivate && mayApproveJoinRequests(circle, slice)}
          presenter={presenter}
        />
        {maySeeSlice(slice) ? (
          <SwipedTabs
            tabs={{ members: texts.membersLower, circleInfo: texts.circleInfo, rules: texts.rulesLabel }}
            icons={width < minWidthForIcons ? undefined : tabIcons}
            selected={tab}
            onSelect={presenter.openTab}
            pages={pages}
          />
        ) : (
          <OmbrelInfoPanel image="🔒" title={texts.privateSlice} description={texts.privateSliceJoinHint} />
        )}
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { ...readingColumn, flex: 1 },
});
