export { Text as LiveText } from 'react-native';
