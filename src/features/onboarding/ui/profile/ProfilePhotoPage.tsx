import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { isPickingFiles } from '../../../../core/device/isPickingFiles';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { SignInStep } from '../../../sign_in/ui/shared/SignInStep';
import { StepFooter } from '../StepFooter';
import { ProfilePhotoPresenter } from './ProfilePhotoPresenter';

const photoSize = 150;

export function ProfilePhotoPage() {
  const [{ photo, isUploading }, presenter] = usePresenter(ProfilePhotoPresenter);
  const isLoading = useStore(isPickingFiles) || isUploading;
  const texts = useStrings();
  return (
    <SignInStep
      title={texts.addAProfilePhoto}
      hint={texts.updateLaterInProfile}
      bottomBar={
        <StepFooter title={texts.next} onTap={photo && !isLoading ? presenter.goToNextStep : undefined} />
      }
    >
      <OmbrelPressable
        label={texts.addAProfilePhoto}
        busy={isLoading}
        onTap={() => void presenter.choose()}
        style={styles.area}
      >
        {photo ? (
          <OmbrelImageView source={imageForUrl(photo.uri)} style={styles.photo} />
        ) : (
          <OmbrelImageAsset name="assets/images/add_photo.webp" width={photoSize} height={photoSize} />
        )}
        {isLoading && (
          <View style={styles.uploading}>
            <OmbrelLoader color="#FFFFFF" size={32} />
          </View>
        )}
        <View style={styles.badge}>
          <OmbrelImageAsset name="assets/images/edit_rounded.webp" width={16} height={16} color="#FFFFFF" />
        </View>
      </OmbrelPressable>
      <OmbrelText variant="semiBold18" style={styles.name}>
        {presenter.displayName}
      </OmbrelText>
    </SignInStep>
  );
}

const styles = StyleSheet.create({
  area: {
    width: photoSize,
    height: photoSize,
    alignSelf: 'center',
    marginTop: 16,
    borderRadius: photoSize / 2,
  },
  photo: { width: photoSize, height: photoSize, borderRadius: photoSize / 2, overflow: 'hidden' },
  uploading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: photoSize / 2,
    backgroundColor: '#00000066',
  },
  badge: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    padding: 8,
    borderRadius: 16,
    backgroundColor: '#1890FF',
  },
  name: { ...centeredText, marginTop: 16 },
});
