import { StyleSheet } from 'react-native';
import { Icon, type IconName, Theme } from '@/theme';
import { layout } from '../layout';
import { TextBolder } from '../text/Text';
import { Touchable } from './Touchable';

type Props = {
  icon: IconName;
  children: string;
  onPress: () => void;
  disabled?: boolean;
  /** As high as the lines that it stands among. */
  isLow?: boolean;
};

export function IconLink({ icon, children, isLow, ...press }: Props) {
  const color = press.disabled ? Theme.LIGHT_TXT_COLOR : Theme.SECONDARY_COLOR;
  return (
    <Touchable role="link" {...press} style={[layout.row, layout.atStart, styles.area, isLow && styles.low]}>
      <Icon name={icon} color={color} />
      <TextBolder variant="body" style={[layout.shrink, { color }]}>
        {children}
      </TextBolder>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { minHeight: 44, maxWidth: '100%' },
  low: { minHeight: 36, alignSelf: 'center' },
});
