declare module '@react-native-picker/picker/js/RNCPickerNativeComponent' {
  import type { ComponentType } from 'react';
  import type { NativeSyntheticEvent, TextStyle } from 'react-native';

  const NativeWheel: ComponentType<{
    items: { label: string; value: number }[];
    selectedIndex: number;
    numberOfLines: number;
    style: TextStyle;
    onChange: (event: NativeSyntheticEvent<{ newIndex: number }>) => void;
  }>;
  export default NativeWheel;
}
