import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { FormFields } from '../layout/FormFields';
import { colors } from '../theme/colors';
import { GradientShade } from './GradientShade';
import { imageForUrl } from './imageSource';
import { OmbrelImageView } from './OmbrelImageView';

type ChangeAction = { /** For screen readers. */ label: string; onTap: () => void };

export type CoverWithAvatarProps = {
  /** URL of the cover picture, or "" if there is none. */
  cover: string;
  avatar: ReactNode;
  coverAction: ChangeAction;
  avatarAction: ChangeAction;
  isSaving: boolean;
  /** Shown on top of the cover, such as the page's title bar. */
  children?: ReactNode;
};

/** The cover picture and the avatar of a circle or a person, each with a button to change it. */
export function CoverWithAvatar(props: CoverWithAvatarProps) {
  const { cover, avatar, coverAction, avatarAction, isSaving, children } = props;
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ height: top + 220 }}>
      <View style={[styles.cover, cover !== '' && styles.coverWithPicture]}>
        {cover === '' ? (
          // Below the title bar, so that it doesn't overlap the title.
          <View style={[styles.placeholder, { top: top + 56 }]}>
            <OmbrelImageAsset name="assets/images/rounded_placeholder_image.webp" height={160} />
          </View>
        ) : (
          <>
            <OmbrelImageView source={imageForUrl(cover)} />
            <GradientShade look="cover" />
          </>
        )}
      </View>
      {children}
      <FormFields isSaving={isSaving} style={styles.footer}>
        <View>
          {avatar}
          <View style={styles.avatarButton}>
            <ChangeImageButton {...avatarAction} />
          </View>
        </View>
        <View style={styles.coverButton}>
          <ChangeImageButton {...coverAction} />
        </View>
      </FormFields>
    </View>
  );
}

const ChangeImageButton = (action: ChangeAction) => (
  <OmbrelIconButton
    {...action}
    asset="assets/images/repeat.webp"
    size={32}
    iconSize={16}
    backgroundColor={colors.accent}
  />
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    bottom: 40,
    overflow: 'hidden',
    backgroundColor: colors.blueGrey[300],
  },
  // Makes the white title bar readable while the picture loads.
  coverWithPicture: { backgroundColor: colors.blueGrey[600] },
  placeholder: { ...StyleSheet.absoluteFill, bottom: 24, alignItems: 'center', justifyContent: 'center' },
  footer: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  avatarButton: { position: 'absolute', right: -8, bottom: -4 },
  coverButton: { marginTop: 4 },
});
