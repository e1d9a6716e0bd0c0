import { Platform } from 'react-native';
import { visuallyHidden } from '../focus/visuallyHidden';
import { OmbrelText } from '../text/OmbrelText';

/**
 * What a page is called that shows no title: browsers have it in their tab, and tell blind people where they are. Phones
 * know no names of pages.
 */
export const PageName = ({ children }: { children: string }) =>
  Platform.OS === 'web' && (
    <OmbrelText variant="regular12" role="heading" style={visuallyHidden}>
      {children}
    </OmbrelText>
  );
