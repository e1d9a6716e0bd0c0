import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { isEmojiImageUrl } from 'ombrel_ui_components/src/images/imageSource';
import { TwoOptionSheet } from 'ombrel_ui_components/src/sheets/TwoOptionSheet';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openSheet } from '../../../../core/overlays/overlays';
import { strings } from '../../../../localization/strings';
import { openEmojiPicker } from '../../../media/domain/openEmojiPicker';
import { pickValidImage } from '../../../media/ui/shared/pickImage';
import type { CircleChanges } from '../../domain/circleChanges';
import { newCircle } from '../creation/newCircle';

/** Lets the user choose a picture or an emoji, which replaces the other one. Returns no changes if the user cancels. */
export async function chooseCircleAvatar(avatarImage: string): Promise<CircleChanges> {
  const { circleAvatar, uploadCirclePictureOrEmoji, uploadCirclePicture, selectAnEmoji } = strings();
  // Opens the emoji picker while the sheet is still closing.
  let pickedEmoji: ReturnType<typeof openEmojiPicker> | undefined;
  const kind = await openSheet<'picture'>((close) => (
    <TwoOptionSheet title={circleAvatar} text={uploadCirclePictureOrEmoji} onCancel={() => close()}>
      <OmbrelButton title={uploadCirclePicture} wide onTap={() => close('picture')} />
      <OmbrelButton
        title={selectAnEmoji}
        wide
        backgroundColor={colors.grey[100]}
        contentColor={colors.blue[600]}
        onTap={() => {
          pickedEmoji ??= openEmojiPicker(isEmojiImageUrl(avatarImage) ? avatarImage : newCircle.image);
          close();
        }}
      />
    </TwoOptionSheet>
  ));
  if (kind === 'picture') {
    const picture = await pickValidImage();
    return picture ? { picture, image: undefined } : {};
  }
  const image = await pickedEmoji;
  return image ? { image, picture: undefined } : {};
}

export async function chooseCircleCover(): Promise<CircleChanges> {
  const cover = await pickValidImage();
  return cover ? { cover } : {};
}
