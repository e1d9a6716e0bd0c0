import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { RefreshButton } from 'ombrel_ui_components/src/lists/RefreshButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useIsInFront } from 'ombrel_ui_components/src/visibility/useIsInFront';
import { tellBySheet } from '../../../core/overlays/tellFailure';
import { useStore } from '../../../core/state/useStore';
import { locate } from '../../../dependency_injection/locator';
import { useStrings } from '../../../localization/strings';
import { MyCollections } from '../../collections/domain/MyCollections';
import { openCollection } from '../../collections/domain/openCollection';
import { CollectionGrid } from '../../collections/ui/shared/CollectionGrid';

/** What the signed-in person has collected. */
export default function PrivateProfilePage() {
  const collections = locate(MyCollections);
  const { list } = useStore(collections.state);
  const { collectionsTitle } = useStrings();
  const isInFront = useIsInFront();
  // Posts are saved and sorted everywhere.
  useEffect(() => {
    if (isInFront && collections.state.value.status !== 'notStarted') void collections.refresh();
  }, [isInFront, collections]);
  return (
    <View style={styles.page}>
      <OmbrelRefreshable onRefresh={() => tellBySheet(collections.reload())} hasOwnButton>
        <OmbrelAppBar titleText={collectionsTitle} actions={[<RefreshButton key="refresh" />]} />
        <CollectionGrid
          collections={list}
          onLoadMore={() => tellBySheet(collections.loadMore())}
          onOpenCollection={(collection) => void openCollection(collection)}
        />
      </OmbrelRefreshable>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
