import { Platform } from 'react-native';
import { visuallyHidden } from '../focus/visuallyHidden';
import { OmbrelText } from '../text/OmbrelText';

/**
 * The name of a page that shows no title. Browsers display it in their tab, and screen readers read it. Phones don't
 * have page names.
 */
export const PageName = ({ children }: { children: string }) =>
  Platform.OS === 'web' && (
    <OmbrelText variant="regular12" role="heading" style={visuallyHidden}>
      {children}
    </OmbrelText>
  );
