import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette, Theme } from '@/theme';
import { BulletList, IconButton, LinkText, Text, TextBolder, type TextProps, Touchable } from '@/widgets';
import { gotoUpgradePage } from '../../shared/openPlans';
import type { PlanType } from '../../shared/packages';

type RowProps = {
  label: string;
  value: ReactNode | ((isOpen: boolean) => ReactNode);
  startsOpen?: boolean;
  /** The part that unfolds. */
  children?: ReactNode;
};

export function CollapsibleRow({ label, value, startsOpen = false, children }: RowProps) {
  const [isOpen, setOpen] = useState(startsOpen);
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <View style={styles.summary}>
          <TextBolder role="heading" variant="lead">
            {label}
          </TextBolder>
          {typeof value === 'function' ? value(isOpen) : value}
        </View>
        <IconButton
          icon={isOpen ? 'chevron-up' : 'chevron-down'}
          label={`Details of ${label}`}
          aria-expanded={isOpen}
          onPress={() => setOpen(!isOpen)}
        />
      </View>
      {isOpen && children ? <View style={styles.details}>{children}</View> : null}
    </View>
  );
}

/** A value with a link beside it, whose touch area reaches into the space around the line. */
export const Line = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

export const Sentence = (props: TextProps) => (
  <Text variant="body" {...props} style={[styles.sentence, props.style]} />
);

type PlanLinkProps = { planType: PlanType; inline?: boolean; children: string };

export function PlanLink({ planType, ...link }: PlanLinkProps) {
  return <LinkText {...link} onPress={() => gotoUpgradePage(planType)} />;
}

export function UpgradeButton({ children }: { children: string }) {
  return (
    <Touchable onPress={() => gotoUpgradePage('UPGRADE')} style={styles.buttonArea}>
      <TextBolder variant="caption" tone="link" style={styles.button}>
        {children}
      </TextBolder>
    </Touchable>
  );
}

type ExplainedProps = { about: string; onPress: () => void; isPoint?: boolean; children: ReactNode };

/** A line with an icon that explains it. */
export function Explained({ about, onPress, isPoint, children }: ExplainedProps) {
  return (
    <View style={styles.explained}>
      {isPoint ? <BulletList lines={[children]} style={styles.sentence} /> : <Sentence>{children}</Sentence>}
      <IconButton icon="info" size={18} label={`About ${about}`} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    paddingLeft: Theme.SPACE_LARGE,
    paddingBottom: Theme.SPACE_LARGE,
    borderLeftWidth: 4,
    borderLeftColor: Palette.ownLevelEdge,
    borderTopRightRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: Palette.levelPanel,
  },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  summary: { flex: 1, gap: 2, paddingTop: Theme.SPACE_LARGE },
  details: { gap: Theme.SPACE_SMALL, paddingTop: Theme.SPACE_LARGE, paddingRight: Theme.SPACE_LARGE },
  line: {
    minHeight: 44,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: Theme.SPACE_MEDIUM,
    marginVertical: -Theme.SPACE_LARGE,
  },
  explained: { flexDirection: 'row', alignItems: 'center' },
  sentence: { flexShrink: 1 },
  buttonArea: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  button: {
    paddingHorizontal: Theme.SPACE_LARGE,
    paddingVertical: Theme.SPACE_SMALL,
    borderWidth: 1,
    borderColor: Theme.SECONDARY_COLOR,
    borderRadius: 6,
  },
});
