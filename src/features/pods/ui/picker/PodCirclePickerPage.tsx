import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelTabBar } from 'ombrel_ui_components/src/bars/OmbrelTabBar';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { SwipedPages } from 'ombrel_ui_components/src/layout/SwipedPages';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { usePod } from '../../domain/PodStore';
import { previewPodTabs, type PreviewPodTab } from '../../domain/previewPodTabs';
import { CircleChoiceGrid } from './CircleChoiceGrid';
import { PodCirclePickerPresenter } from './PodCirclePickerPresenter';

/** Chooses the circle to launch a pod in, or to add it to. */
export default function PodCirclePickerPage({ podId, tab: firstTab }: { podId: Id; tab: PreviewPodTab }) {
  const [{ search, tab, busyId }, presenter] = usePresenter(PodCirclePickerPresenter, podId, firstTab);
  const name = usePod(podId)?.name ?? '';
  const texts = useStrings();
  const heads = {
    launch: { title: texts.launchPod(name), description: texts.chooseCircleToLaunchPod },
    addToCircles: { title: texts.addPodToCircle(name), description: texts.addPodToAdminCircleHint },
  };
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
        <OmbrelTabBar
          tabs={{ launch: texts.launch, addToCircles: texts.addToCircles }}
          selected={tab}
          onSelect={(next) => presenter.turnTo(previewPodTabs.indexOf(next))}
        />
        <SwipedPages
          place={previewPodTabs.indexOf(tab)}
          onTurned={presenter.turnTo}
          pages={previewPodTabs.map((each, place) => ({
            key: each,
            place,
            content: (
              <CircleChoiceGrid
                {...heads[each]}
                circles={presenter.circles[each]}
                busyId={busyId}
                onSelect={presenter.choose[each]}
              />
            ),
          }))}
        />
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
});
