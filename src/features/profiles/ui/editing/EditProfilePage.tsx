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
import { withoutUnchanged, fieldErrors } from '../../domain/profileChanges';
import { EditProfilePresenter } from './EditProfilePresenter';
import { ProfileField } from './ProfileField';

export default function EditProfilePage() {
  const [{ changes, isSaving }, presenter] = usePresenter(EditProfilePresenter, useClosePage<boolean>());
  const { user } = useStore(locate(UserStore));
  const usernameState = useStore(presenter.usernameState);
  const texts = useStrings();
  const real = withoutUnchanged(user, changes);
  const wrong = fieldErrors(real, usernameState === 'taken');
  const hasChanges = hasDefinedValue(real);
  const isFit = hasChanges && wrong.username === '' && wrong.name === '';
  const face = { ...user, profileImage: changes.picture?.uri ?? user.profileImage };
  const maySave = isFit && usernameState !== 'pending';
  useAskBeforeLeaving({
    // A save in flight continues without the page, and can take long while offline.
    isNeeded: hasChanges && !isSaving,
    ask: () => presenter.askToLeave(isFit),
    onLeave: presenter.forget,
  });
  return (
    <FormBelowCover
      title={texts.editProfile}
      cover={changes.cover?.uri ?? user.coverImage}
      avatar={<PersonAvatar person={face} size={72} contentFit="cover" />}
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
        error={wrong.username}
        loading={usernameState === 'pending'}
        autoCapitalize="none"
        autoCorrect={false}
        onChanged={presenter.changeUsername}
      />
      <ProfileField
        label={texts.yourFullName}
        value={changes.name ?? (user.fullName || user.username)}
        error={wrong.name}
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
