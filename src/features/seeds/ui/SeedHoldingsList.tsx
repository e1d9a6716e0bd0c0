import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { usePageFocusEffect } from 'ombrel_ui_components/src/visibility/usePageFocusEffect';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStore } from '../../../core/state/useStore';
import { useStrings } from '../../../localization/strings';
import type { SeedHolding } from '../domain/seedHolding';
import { SeedHoldingRow } from './SeedHoldingRow';
import { SeedHoldingsPresenter } from './SeedHoldingsPresenter';

interface Props {
  /** Shown above the heading. */
  header?: ReactNode;
  onChoose?: (holding: SeedHolding) => void;
}

/** The circles whose seeds the user holds, most seeds first. */
export function SeedHoldingsList({ header, onChoose }: Props) {
  const [, presenter] = usePresenter(SeedHoldingsPresenter);
  const { list } = useStore(presenter.seeds.state);
  const { mySeedHoldings, nothingToShow } = useStrings();
  const { bottom } = useSafeAreaInsets();
  usePageFocusEffect(presenter.onPageFocus);
  return (
    <View style={styles.column}>
      <OmbrelPagedListView
        list={list}
        keyOf={({ circle }) => circle.id}
        onLoadMore={presenter.loadMore}
        separator={<View style={styles.gap} />}
        contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: bottom + 16 }}
        header={
          <View style={styles.header}>
            {header}
            <OmbrelText variant="medium19" role="heading">
              {mySeedHoldings}
            </OmbrelText>
          </View>
        }
        empty={<CenteredMessage text={nothingToShow} />}
        renderItem={(holding) => (
          // Names the circle for screen readers, because the button's label is only "choose".
          <View role="group" aria-label={holding.circle.name}>
            <SeedHoldingRow holding={holding} onChoose={onChoose} />
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { ...readingColumn, flex: 1 },
  header: { gap: 24, paddingTop: 16, paddingBottom: 8 },
  gap: { height: 8 },
});
