import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { BottomSaveButton } from 'ombrel_ui_components/src/buttons/BottomActionButton';
import { FormBelowCover } from 'ombrel_ui_components/src/layout/FormBelowCover';
import { hasDefinedValue } from '../../../../core/equality';
import { useClosePage } from '../../../../core/navigation/navigation';
import { useAskBeforeLeaving } from '../../../../core/navigation/useAskBeforeLeaving';
import { UserStore } from '../../../../core/session/UserStore';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { removeUnchanged, fieldErrors } from '../../domain/profileChanges';
import { EditProfilePresenter } from './EditProfilePresenter';
import { ProfileField } from './ProfileField';

export default function EditProfilePage() {
  const [{ changes, isSaving }, presenter] = usePresenter(EditProfilePresenter, useClosePage<boolean>());
  const { user } = useStore(locate(UserStore));
  const usernameState = useStore(presenter.usernameState);
  const texts = useStrings();
  const actualChanges = removeUnchanged(user, changes);
  const errors = fieldErrors(actualChanges, usernameState === 'taken');
  const hasChanges = hasDefinedValue(actualChanges);
  const isValid = hasChanges && errors.username === '' && errors.name === '';
  const personWithNewPicture = { ...user, profileImage: changes.picture?.uri ?? user.profileImage };
  const maySave = isValid && usernameState !== 'pending';
  useAskBeforeLeaving({
    // A save in flight continues without the page, and can take long while offline.
    isNeeded: hasChanges && !isSaving,
    ask: () => presenter.askToLeave(isValid),
    onLeave: presenter.forget,
  });
  return (
    <FormBelowCover
      title={texts.editProfile}
      cover={changes.cover?.uri ?? user.coverImage}
      avatar={<PersonAvatar person={personWithNewPicture} size={72} contentFit="cover" />}
      avatarAction={{ label: texts.changePictureLabel, onTap: () => void presenter.choosePicture() }}
      coverAction={{ label: texts.changeCoverLabel, onTap: () => void presenter.chooseCover() }}
      isSaving={isSaving}
      footer={
        <BottomSaveButton isLoading={isSaving} onTap={maySave ? () => void presenter.save() : undefined} />
      }
    >
      <ProfileField
        label={texts.usernameLabel}
        value={changes.username ?? user.username}
        error={errors.username}
        loading={usernameState === 'pending'}
        autoCapitalize="none"
        autoCorrect={false}
        onChanged={presenter.changeUsername}
      />
      <ProfileField
        label={texts.yourFullName}
        value={changes.name ?? (user.fullName || user.username)}
        error={errors.name}
        onChanged={(name) => presenter.change({ name })}
      />
      <ProfileField
        label={texts.bio}
        value={changes.bio ?? user.bio}
        minLines={4}
        maxLines={4}
        maxLength={500}
        onChanged={(bio) => presenter.change({ bio })}
      />
    </FormBelowCover>
  );
}
