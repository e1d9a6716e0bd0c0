import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useFeature } from '../../../core/feature_flags/useFeature';
import { openPage } from '../../../core/navigation/navigation';
import { useStrings } from '../../../localization/strings';
import { SeedHoldingsList } from './SeedHoldingsList';
import { SeedsInfoOverlay } from './shared/SeedsInfoOverlay';

/** The user's seeds, with a button to give some away. */
export default function SeedHoldingsPage() {
  const { seedsHoldingsTitle, sendSeedsButton, whatAreSeedsTitle } = useStrings();
  const canSend = useFeature('seedsProfileCircleEnabled');
  const [isInfoOpen, setInfoOpen] = useState(false);
  return (
    <View style={styles.page}>
      <OmbrelAppBar
        titleText={seedsHoldingsTitle}
        actions={[
          <OmbrelImageButton
            key="info"
            label={whatAreSeedsTitle}
            asset="assets/images/info_square_outlined.webp"
            onTap={() => setInfoOpen(true)}
          />,
        ]}
      />
      <SeedHoldingsList
        header={
          canSend && (
            <OmbrelButton
              title={sendSeedsButton}
              leadingIcon="assets/images/upload.webp"
              contentColor={colors.grey[100]}
              wide
              onTap={() => void openPage('SellSeeds')}
            />
          )
        }
      />
      {isInfoOpen && <SeedsInfoOverlay onClose={() => setInfoOpen(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
