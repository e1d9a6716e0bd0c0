import { Platform } from 'react-native';
import { unseen } from '../focus/unseen';
import { OmbrelText } from '../text/OmbrelText';

/**
 * What a page is called that shows no title: browsers have it in their tab, and tell blind people where they are. Phones
 * know no names of pages.
 */
export const PageName = ({ children }: { children: string }) =>
  Platform.OS === 'web' && (
    <OmbrelText variant="regular12" role="heading" style={unseen}>
      {children}
    </OmbrelText>
  );
