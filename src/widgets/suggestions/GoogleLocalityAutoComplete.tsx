import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GooglePlacesModule, type PlaceDetails, type PlacePrediction } from '@/platform/outside/places';
import { useTimers } from '@/services/clock';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { settings } from '@/services/settings';
import { Icon, Theme } from '@/theme';
import type { FieldHandle } from '../inputs/useFieldHandle';
import { Text, TextBolder } from '../text/Text';
import type { AutoCompleteProps } from './autoCompletes';
import { SuggestField } from './SuggestField';
import { useLookup } from './useLookup';

type PlaceFieldProps = Omit<AutoCompleteProps, 'ref'> & {
  /** The first text. */
  value?: string;
  localityRefName?: string;
  /** The field's error follows only its `setError`, so the form needs its handle. */
  addGoogleLocalityRef?: (field: FieldHandle | null, name: string) => void;
  /** Both are called for every picked place, also for one that the field marks as too coarse. */
  setAddress: (address: string, details: PlaceDetails) => void;
  changeText: (name: 'googleLocalityApiObject', details: PlaceDetails) => void;
};

const TYPING_PAUSE = 300;
const REWIND_DELAY = 2000;
const COARSE_TYPES = ['locality', 'administrative_area_level_3', 'administrative_area_level_1'];
const places = { address: settings.PLACES_URL, key: settings.GOOGLE_DIRECTIONS_API_KEY };

/** Finds a street-level address. */
export function GoogleLocalityAutoComplete({
  value,
  style,
  localityRefName = 'googleLocalityApiObject',
  addGoogleLocalityRef,
  setAddress,
  changeText,
  ...props
}: PlaceFieldProps) {
  const field = useRef<FieldHandle>(null);
  const wasTooCoarse = useRef(false);
  const [query, setQuery] = useState(value ?? '');
  const [predictions, setPredictions] = useState<PlacePrediction[]>([]);
  const [acceptedAddress, setAcceptedAddress] = useState('');
  const [selection, setSelection] = useState<{ start: number; end: number }>();
  const timers = useTimers();
  const { lookUp, forget, retry } = useLookup();

  function clearError() {
    wasTooCoarse.current = false;
    field.current?.setError('', true);
  }

  /** Whatever was still under way belongs to the text before. */
  function changeQuery(text: string) {
    timers.cancelAll();
    setQuery(text);
    setSelection(undefined);
    clearError();
    forget();
  }

  function type(text: string) {
    changeQuery(text);
    props.onChangeText?.(text);
    if (text === '') {
      setAcceptedAddress('');
      setPredictions([]);
      return;
    }
    const find = () => GooglePlacesModule.getAutocompletePredictions(text, places);
    timers.after(TYPING_PAUSE, () => lookUp(find, (found) => found.length > 0 && setPredictions(found)));
  }

  function pick({ placeID }: PlacePrediction, text: string) {
    changeQuery(text);
    void lookUp(
      () => GooglePlacesModule.getPlaceDetails(placeID, places),
      (details) => details && take(details),
    );
  }

  const take = useStableCallback((details: PlaceDetails) => {
    setAddress(details.formatted_address, details);
    changeText('googleLocalityApiObject', details);
    // The form may have asked for a street while this one was under way.
    clearError();
    wasTooCoarse.current = isTooCoarse(details);
    if (wasTooCoarse.current)
      return field.current?.setError('Please enter your exact street or location name.', false);
    setAcceptedAddress(details.formatted_address);
    // So that a long address shows from its beginning.
    timers.after(REWIND_DELAY, () => setSelection({ start: 0, end: 0 }));
  });

  return (
    <View style={style}>
      <SuggestField
        {...props}
        look="held"
        ref={field}
        refName={(handle) => addGoogleLocalityRef?.(handle, localityRefName)}
        value={query}
        suggestions={predictions}
        textOf={(prediction) => prediction.fullText}
        listStyle={styles.list}
        footer={<Text style={styles.attribution}>powered by Google</Text>}
        selection={selection}
        onChangeText={type}
        onPick={pick}
        retry={retry}
        onFocus={(event) => {
          clearError();
          props.onFocus?.(event);
        }}
        onSelectionChange={() => {
          setSelection(undefined);
          if (wasTooCoarse.current) clearError();
        }}
      />
      {acceptedAddress ? (
        <View style={styles.selected}>
          <Icon name="location" size={16} color={Theme.SECONDARY_COLOR} style={styles.pin} />
          <View style={styles.lines}>
            <TextBolder variant="body">Selected Location</TextBolder>
            <Text variant="caption" style={styles.address}>
              {acceptedAddress}
            </Text>
          </View>
        </View>
      ) : null}
    </View>
  );
}

/** A whole city or state, which no student could find a tutor in. */
export function isTooCoarse({ address_components: components }: PlaceDetails) {
  const hasPostalCode = components.some((component) => component.types?.includes('postal_code'));
  return !hasPostalCode && COARSE_TYPES.some((type) => components[0]?.types?.includes(type));
}

const styles = StyleSheet.create({
  list: { maxHeight: 400 },
  attribution: {
    paddingHorizontal: 12,
    fontSize: Theme.FONT_SIZE_BADGE,
    textAlign: 'right',
    color: Theme.MEDIUM_TXT_COLOR,
  },
  selected: { marginTop: 10, flexDirection: 'row', gap: 8 },
  pin: { marginTop: 3 },
  lines: { flex: 1 },
  address: { marginBottom: Theme.SPACE_SMALL, lineHeight: 16 },
});
