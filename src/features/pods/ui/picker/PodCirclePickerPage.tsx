import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { SwipedTabs } from 'ombrel_ui_components/src/layout/SwipedTabs';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import type { PreviewPodTab } from '../../domain/pod';
import { usePod } from '../../domain/PodStore';
import { CircleChoiceGrid } from './CircleChoiceGrid';
import { PodCirclePickerPresenter } from './PodCirclePickerPresenter';

/** Chooses the circle to launch a pod in, or to add it to. */
export default function PodCirclePickerPage({ podId, tab: initialTab }: { podId: Id; tab: PreviewPodTab }) {
  const [{ search, tab, busyId }, presenter] = usePresenter(PodCirclePickerPresenter, podId, initialTab);
  const name = usePod(podId)?.name ?? '';
  const texts = useStrings();
  const { launch, addToCircles } = presenter.circles;
  return (
    <AboveKeyboard style={styles.page}>
      <View style={styles.column}>
        <OmbrelAppBar
          centerTitle={false}
          titleView={
            <OmbrelSearchField
              cornerRadius={100}
              hint={texts.search}
              value={search}
              onChanged={presenter.search}
            />
          }
        />
        <SwipedTabs
          tabs={{ launch: texts.launch, addToCircles: texts.addToCircles }}
          selected={tab}
          onSelect={presenter.openTab}
          pages={{
            launch: (
              <CircleChoiceGrid
                title={texts.launchPod(name)}
                description={texts.chooseCircleToLaunchPod}
                circles={launch}
                busyId={busyId}
                onSelect={(circleId) => void presenter.launchInCircle(circleId)}
              />
            ),
            addToCircles: (
              <CircleChoiceGrid
                title={texts.addPodToCircle(name)}
                description={texts.addPodToAdminCircleHint}
                circles={addToCircles}
                busyId={busyId}
                onSelect={(circleId) => void presenter.addToCircle(circleId)}
              />
            ),
          }}
        />
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
});
