import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { IconButton, LinkText, Text, TextBolder } from '@/widgets';

type Props = { text: string; link: string; onLinkPress: () => void; isBold?: boolean };

/** A warning about the account that ends in a link. Once closed, it stays away for as long as it is mounted. */
export function Notice({ text, link, onLinkPress, isBold }: Props) {
  const [isClosed, setClosed] = useState(false);
  if (isClosed) return null;
  const Sentence = isBold ? TextBolder : Text;
  return (
    <View style={styles.box}>
      <Sentence maxFontSizeMultiplier={1.4} style={styles.text}>
        {`${text} `}
        <LinkText inline onPress={onLinkPress}>
          {link}
        </LinkText>
      </Sentence>
      <IconButton icon="close" label="Close notice" size={18} onPress={() => setClosed(true)} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    marginHorizontal: Theme.INPUT_PADDING,
    marginBottom: Theme.INPUT_PADDING,
    paddingLeft: Theme.SPACE_LARGE,
    borderWidth: 1,
    borderColor: Theme.NEGETIVE_COLOR,
    borderRadius: 10,
  },
  text: { flex: 1, marginTop: 10, marginBottom: 10, lineHeight: 20, color: Theme.NEGETIVE_COLOR },
});
