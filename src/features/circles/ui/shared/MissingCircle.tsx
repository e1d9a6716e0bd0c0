import { StyleSheet, View } from 'react-native';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { NotLoadedNotice } from 'ombrel_ui_components/src/notices/NotLoadedNotice';
import { OutlinedNotice } from 'ombrel_ui_components/src/notices/OutlinedNotice';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import type { Problem } from '../../../../core/graphql/problemOf';
import { useStrings } from '../../../../localization/strings';
import { PrivateCircleNotice } from './PrivateCircleNotice';

interface Props {
  problem: Problem | undefined;
  onRetry: () => void;
  onJoin: () => Promise<unknown>;
}

/** In the place of a circle, or of something in it, until that has come in; or why there is nothing to show. */
export function MissingCircle({ problem, onRetry, onJoin }: Props) {
  const { joinCapitalized, nothingToShow } = useStrings();
  return (
    <View style={styles.middle}>
      {problem === undefined && <OmbrelLoader />}
      {problem === 'notLoaded' && <NotLoadedNotice onRetry={onRetry} />}
      {problem === 'gone' && <OutlinedNotice title={nothingToShow} />}
      {problem === 'private' && (
        <PrivateCircleNotice>
          <OmbrelBusyButton title={joinCapitalized} wide onTap={onJoin} />
        </PrivateCircleNotice>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
