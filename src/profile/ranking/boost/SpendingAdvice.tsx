import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { Theme } from '@/theme';
import { LoadFrame, layout, PopupCard, Text, TextBolder } from '@/widgets';
import { type BoostDetails, type CoinTable, loadCoinTable } from '../api';
import { CategoryField } from '../CategoryField';

type Props = { details: BoostDetails; visible: boolean; onClose: () => void };

/** What the top ranks cost. It loads while it is still closed, so that it opens filled. */
export function SpendingAdvice({ details, visible, onClose }: Props) {
  const [place, setPlace] = useState(0);
  const [isListOpen, setListOpen] = useState(false);
  const categoryId = details.branchTopicList?.[place];
  const { data, status, message, reload } = useLoaded<CoinTable>(
    async () => (categoryId === undefined ? {} : loadCoinTable(details.providerInstance, categoryId)),
    categoryId,
  );
  const { selectedCategoryCoins = [], allCategoryCoins = [] } = data ?? {};

  return (
    <PopupCard
      visible={visible}
      title="Daily Coins required to get Top Ranking"
      closeIcon
      closeOnBackdrop
      scrolls={false}
      onClose={onClose}
      buttons={[{ label: 'Okay', onPress: onClose }]}
    >
      <ScrollView scrollEnabled={!isListOpen} style={styles.body} contentContainerStyle={styles.table}>
        <View style={styles.columns}>
          <View style={styles.left}>
            <CategoryField
              labels={details.topiclist ?? []}
              chosenPlace={place}
              onChoose={setPlace}
              isOpen={isListOpen}
              setOpen={setListOpen}
            />
          </View>
          <View style={[styles.right, styles.columnTitle]}>
            <TextBolder variant="note">All Categories</TextBolder>
          </View>
        </View>
        <LoadFrame status={status} message={message} onRetry={reload}>
          {Array.from(
            { length: Math.max(selectedCategoryCoins.length, allCategoryCoins.length) },
            (_, row) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the place is the rank
              <View key={row} style={styles.columns}>
                <View style={[styles.left, styles.ranked]}>
                  {row in selectedCategoryCoins && (
                    <>
                      <TextBolder variant="caption" tone="link">{`#${row + 1}`}</TextBolder>
                      <Text
                        variant="caption"
                        style={layout.shrink}
                      >{` ${selectedCategoryCoins[row]} coins per day`}</Text>
                    </>
                  )}
                </View>
                <Text variant="caption" style={styles.right}>
                  {row in allCategoryCoins && `${allCategoryCoins[row]} coins per day`}
                </Text>
              </View>
            ),
          )}
        </LoadFrame>
        <View>
          <Text variant="caption" tone="muted">
            * Boost will apply to all Categories.
          </Text>
          <Text variant="caption" tone="muted">
            * You could lose ranking if another Tutor gets higher Vel Score.
          </Text>
        </View>
      </ScrollView>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 0 },
  table: { gap: Theme.SPACE_LARGE },
  columns: { flexDirection: 'row', gap: Theme.SPACE_LARGE },
  left: { flex: 3 },
  ranked: { flexDirection: 'row', gap: Theme.SPACE_SMALL },
  right: { flex: 2 },
  columnTitle: { height: 44, justifyContent: 'center' },
});
