import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../paging';
import { MissingContent } from '../state/MissingContent';
import { usePresenter } from '../state/usePresenter';
import { NameLookupPresenter, type FindId } from './NameLookupPresenter';
import type { PageToOpen } from './pages';

interface Props {
  name: string;
  find: FindId;
  /** The message if nothing has that name. */
  notFoundMessage: string;
  pageOf: (id: Id) => PageToOpen;
}

/** Shown while the id for a name in a link is looked up, then replaced by the actual page. */
export function NameLookupPage({ name, find, notFoundMessage, pageOf }: Props) {
  const navigation = useNavigation();
  const route = useRoute();
  /** Replaces this page, even if others have been opened above it. */
  const openFoundPage = (id: Id) => {
    const page = pageOf(id);
    if (page.name === route.name) navigation.setParams(page.params as never);
    else {
      const target = navigation.getState()?.key;
      navigation.dispatch({ ...StackActions.replace(page.name, page.params), target });
    }
  };
  const [{ problem }, presenter] = usePresenter(NameLookupPresenter, find, openFoundPage);
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={name} />
      <MissingContent problem={problem} goneMessage={notFoundMessage} onRetry={() => void presenter.load()} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
