import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { ShareActionTile } from 'ombrel_ui_components/src/sheets/ShareActionTile';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { showFailureToast } from '../../../../core/overlays/showFailureToast';
import { useStrings } from '../../../../localization/strings';
import type { Post } from '../../domain/post';
import { sharePostLink, shareTargets, type ShareTarget } from '../../domain/sharePostLink';

/** Where a post can be shared to. */
export function PostShareSheet({ post }: { post: Post }) {
  const texts = useStrings();
  const [isCopied, setIsCopied] = useState(false);

  const share = async (target: ShareTarget) => {
    const outcome = await sharePostLink(post, target);
    if (outcome === 'copied') setIsCopied(true);
    if (outcome === 'failed') void showFailureToast();
  };

  const labels: Record<ShareTarget, string> = {
    copy_link: isCopied ? texts.copiedCapitalized : texts.copyLinkAction,
    sms: texts.shareTargetSms,
    snapchat: texts.shareTargetSnapchat,
    instagram: texts.shareTargetInstagram,
    stories: texts.shareTargetStories,
    telegram: texts.shareTargetTelegram,
    messenger: texts.shareTargetMessenger,
  };

  return (
    <View style={styles.sheet}>
      <OmbrelText variant="medium18" role="heading" style={styles.heading}>
        {texts.shareTo}
      </OmbrelText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.targets}>
        {shareTargets.map((target) => (
          <ShareActionTile
            key={target}
            label={labels[target]}
            icon={icons[target]}
            onTap={() => void share(target)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const icons: Record<ShareTarget, ImageName> = {
  copy_link: 'assets/images/share_copy_link.webp',
  sms: 'assets/images/share_sms.webp',
  snapchat: 'assets/images/share_snapchat.webp',
  instagram: 'assets/images/share_instagram.webp',
  stories: 'assets/images/share_stories.webp',
  telegram: 'assets/images/share_telegram.webp',
  messenger: 'assets/images/share_messenger.webp',
};

const styles = StyleSheet.create({
  sheet: { paddingTop: 24, paddingBottom: 32, gap: 16 },
  heading: { paddingHorizontal: 24 },
  targets: { paddingHorizontal: 24, gap: 16 },
});
