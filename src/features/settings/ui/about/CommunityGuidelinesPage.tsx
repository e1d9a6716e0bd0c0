import { StyleSheet } from 'react-native';
import { ScrolledPage } from 'ombrel_ui_components/src/layout/ScrolledPage';
import { MarkdownText } from 'ombrel_ui_components/src/text/MarkdownText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { logDebug } from '../../../../core/logging/logger';
import { useStrings } from '../../../../localization/strings';
import { openProblemReport } from '../../../reports/domain/openReport';
import { BulletLines } from './BulletLines';

const ownLinks = ['report'];

function openGuidelinesLink(link: string) {
  if (link === 'report') void openProblemReport();
  else logDebug(`Link ignored: ${link}`);
}

export default function CommunityGuidelinesPage() {
  const texts = useStrings();
  return (
    <ScrolledPage title={texts.communityGuidelinesLower} bottomSpace={84} style={styles.content}>
      <OmbrelText variant="bold22" role="heading">
        {texts.guidelinesTitle}
      </OmbrelText>
      <MarkdownText text={texts.guidelinesIntro} ownLinks={ownLinks} onLinkTap={openGuidelinesLink} />
      <OmbrelText variant="bold18" role="heading" style={styles.heading}>
        {texts.guidelinesRespectMembersHeading}
      </OmbrelText>
      <BulletLines text={texts.guidelinesRulesConduct} />
      <OmbrelText variant="bold18" role="heading" style={styles.heading}>
        {texts.guidelinesRespectHeading}
      </OmbrelText>
      <BulletLines text={texts.guidelinesRulesPlatform} />
      <MarkdownText
        text={texts.guidelinesClosing}
        ownLinks={ownLinks}
        onLinkTap={openGuidelinesLink}
        style={styles.heading}
      />
    </ScrolledPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 8, paddingHorizontal: 24, paddingTop: 8 },
  heading: { marginTop: 16 },
});
