import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { settings } from '@/services/settings';
import { AppIcon, hasIcon, hasStandardIcon, Icon, Pictures, Theme } from '@/theme';
import { layout, RemoteImage, Spinner, Text, TextBolder, Touchable, useShownWhenOpen } from '@/widgets';
import type { MenuItem } from './MenuTree';
import { SupportOfflineTag } from './SupportOfflineTag';

const ICON_SIZE = 20;

type MenuEntryProps = {
  item: MenuItem;
  onTap: (item: MenuItem) => void;
  /** The label of the entry whose screen is about to open. */
  waitingTap?: string;
};

/** A top-level entry. A group opens in place. */
export function MenuEntry({ item, onTap, waitingTap }: MenuEntryProps) {
  const [isOpen, setOpen] = useState(false);
  const whole = useShownWhenOpen(isOpen);
  const row = (entry: MenuItem) => (
    <MenuRow
      key={entry.label}
      item={entry}
      isChild={entry !== item}
      isWaiting={entry.label === waitingTap}
      onPress={() => onTap(entry)}
    />
  );

  if (item.type !== 'sub') return row(item);
  return (
    <View ref={whole} collapsable={false}>
      <MenuRow item={item} isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      {isOpen ? (
        <View role="group" aria-label={item.label} style={styles.panel}>
          {item.sub.map(row)}
        </View>
      ) : null}
    </View>
  );
}

type MenuRowProps = {
  item: MenuItem;
  isChild?: boolean;
  isOpen?: boolean;
  isWaiting?: boolean;
  onPress: () => void;
};

function MenuRow({ item, isChild, isOpen, isWaiting, onPress }: MenuRowProps) {
  return (
    <Touchable
      feedback={isChild ? 'dim' : 'highlight'}
      aria-expanded={isOpen}
      onPress={onPress}
      style={[styles.row, isChild ? styles.child : styles.topLevel]}
    >
      <View style={styles.icon}>
        <MenuIcon item={item} />
      </View>
      <View style={layout.fill}>
        <View style={layout.wrappingRow}>
          <Text variant="lead" tone="muted" style={layout.shrink}>
            {item.label}
          </Text>
          {item.type === 'publicProfile' ? (
            <Icon name="share" size={14} color={Theme.MEDIUM_TXT_COLOR} />
          ) : null}
          {item.isNew ? (
            <TextBolder variant="tag" tone="error" style={styles.new}>
              NEW
            </TextBolder>
          ) : null}
        </View>
        {item.subLabel ? (
          <View style={[layout.wrappingRow, styles.subLine]}>
            <Text variant="caption" tone="faint" style={layout.shrink}>
              {item.subLabel}
            </Text>
            {item.hours ? <SupportOfflineTag type={item.hours} /> : null}
          </View>
        ) : null}
      </View>
      {isWaiting ? <Spinner size={18} style={styles.spinner} /> : null}
      {item.type === 'sub' ? (
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={Theme.LIGHT_TXT_COLOR} />
      ) : null}
    </Touchable>
  );
}

function MenuIcon({ item: { icon, iconUrl, picture } }: { item: MenuItem }) {
  if (icon && hasIcon(icon)) return <AppIcon name={icon} size={ICON_SIZE} color={Theme.MEDIUM_TXT_COLOR} />;
  if (icon && hasStandardIcon(icon))
    return <Icon name={icon} size={ICON_SIZE} color={Theme.MEDIUM_TXT_COLOR} />;
  const source = picture ? Pictures[picture] : iconUrl && settings.IMAGE_ASSET_URL + iconUrl;
  return <RemoteImage source={source} placeholder={null} resizeMode="contain" style={styles.icon} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
  },
  topLevel: { minHeight: 52, borderTopWidth: 1, borderTopColor: Theme.HAIRLINE_COLOR },
  child: { minHeight: 46, paddingLeft: Theme.SPACE_XLARGE + 20 },
  panel: { paddingVertical: Theme.SPACE_SMALL, backgroundColor: Theme.LIST_BACKGROUND_COLOR },
  icon: { width: ICON_SIZE, height: ICON_SIZE, alignItems: 'center', justifyContent: 'center' },
  subLine: { columnGap: Theme.SPACE_SMALL },
  new: { letterSpacing: 0.5, lineHeight: 22 },
  spinner: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' },
});
