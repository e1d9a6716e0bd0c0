import { StyleSheet, View } from 'react-native';
import { OmbrelTabBar } from 'ombrel_ui_components/src/bars/OmbrelTabBar';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { ProfilePresenter, ProfileTab } from './ProfilePresenter';

interface Props {
  presenter: ProfilePresenter;
  selected: ProfileTab;
}

export function ProfileTabBar({ presenter: { tabs, selectTab }, selected }: Props) {
  const { postsLabel, commentsCapitalised, collectionsTitle } = useStrings();
  const titles = { posts: postsLabel, comments: commentsCapitalised, favourites: collectionsTitle };
  return (
    <View style={styles.bar}>
      <OmbrelTabBar
        tabs={Object.fromEntries(tabs.map((tab) => [tab, titles[tab]])) as Record<ProfileTab, string>}
        selected={selected}
        onSelect={(tab) => selectTab(tabs.indexOf(tab))}
        isCompact
      />
    </View>
  );
}

const styles = StyleSheet.create({ bar: { backgroundColor: colors.grey[100] } });
