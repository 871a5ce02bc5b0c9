import { Text as InlineText, StyleSheet } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { Fonts, Theme } from '@/theme';
import { ArticleLink, LinkText, Text } from '@/widgets';

/** The terms and the way to sign-up, under the Login button. */
export function LoginFooter() {
  return (
    <>
      <Text variant="note" tone="muted" style={[styles.line, styles.terms]}>
        {'By '}
        <InlineText style={styles.bold}>Logging in</InlineText>
        {', you agree to our'}
        <ArticleLink url={ApiEndpoints.TERMS_LINK}>{' Terms of Use'}</ArticleLink>
        {' and'}
        <ArticleLink url={ApiEndpoints.PRIVACY_LINK}>{' Privacy Policy'}</ArticleLink>
      </Text>
      <Text variant="lead" style={styles.line}>
        {'New User? '}
        <LinkText inline onPress={() => navigate('SignUp')}>
          Sign Up Now!
        </LinkText>
        {" it's "}
        <InlineText style={styles.free}>FREE!</InlineText>
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 20, marginBottom: Theme.SPACE_SMALL, textAlign: 'center' },
  terms: { alignSelf: 'center', maxWidth: 216, lineHeight: 22 },
  bold: { fontFamily: Fonts.bold },
  free: { fontFamily: Fonts.medium, color: Theme.ERROR_TEXT_COLOR },
});
