import { useState } from 'react';
import { clock } from '@/services/clock';
import {
  CheckBox,
  CheckBoxWithLabel,
  CheckboxGroup,
  type CheckboxItem,
  DropDown,
  DropDownWithoutArrow,
  RadioGroup,
  SectionedCheckboxGroup,
  SelectField,
  Slider,
  Switch,
  Text,
  TimeZonePickerSelect,
  Touchable,
} from '..';
import { DateTimeField } from '../choices/DateTimeField';
import { Sample } from './Sample';

export function ChoiceSamples() {
  const [localities, setLocalities] = useState<CheckboxItem[]>([
    { label: 'Gandhi Nagar', value: 560009 },
    { label: 'Gandhi Nagar', value: 110031 },
    { label: 'Abroad', value: 'abroad', countryNamesString: 'Canada, Singapore' },
    { label: 'Cannot be changed', value: 'fixed', checked: true, disabled: true },
  ]);
  const [subjects] = useState([{ label: 'Physics' }, { label: 'Chemistry' }]);
  const [places] = useState([{ label: 'Online', checked: true }, { label: 'At my home' }]);
  const [answers] = useState([{ label: 'Yes', checked: true }, { label: 'No' }]);
  const [showsPassword, setShowsPassword] = useState(false);
  const ticked = localities.filter((item) => item.checked).map((item) => item.value);
  return (
    <>
      <Sample name="CheckBox, CheckBoxWithLabel" inRow>
        <CheckBox checked>Remind me</CheckBox>
        <CheckBoxWithLabel
          label="Show Password"
          isChecked={showsPassword}
          onCheckListener={() => setShowsPassword(!showsPassword)}
        />
      </Sample>
      <Sample name="CheckboxGroup" reported={ticked.join(', ')}>
        <CheckboxGroup checkboxGroup={localities} onPress={(list) => setLocalities([...list])} />
      </Sample>
      <Sample name="SectionedCheckboxGroup">
        <SectionedCheckboxGroup
          position="RIGHT"
          checkboxGroup={subjects}
          data={[{ title: 'Science', data: subjects }]}
        />
      </Sample>
      <Sample name="RadioGroup">
        <RadioGroup radioButtons={places} />
        <RadioGroup isActive radioButtons={answers} style={{ flexDirection: 'row' }} />
      </Sample>
      <Sample name="Switch" inRow>
        <Switch value label="Attendance" onText="Present" offText="Absent" />
        <Switch label="Reminders" />
        <Switch value disabled label="Locked" />
      </Sample>
    </>
  );
}

const COURSES = ['Class 10 Tuition', 'Spoken English', 'Guitar'];
const GENDERS = ['Female', 'Male', 'Other'].map((label) => ({ label, value: label }));
const ZONES = [
  { label: '(GMT+05:30) India', value: 'Asia/Kolkata' },
  { label: '(GMT+00:00) London', value: 'Europe/London' },
];

export function PickerSamples() {
  const [course, setCourse] = useState('');
  const [isOpen, setOpen] = useState(false);
  const [gender, setGender] = useState<string>();
  const [zone, setZone] = useState<string>();
  const [start, setStart] = useState<Date>();
  const [bid, setBid] = useState(14);

  function pickCourse(picked: string) {
    setCourse(picked);
    setOpen(false);
  }

  return (
    <>
      <Sample name="DropDown, DropDownWithoutArrow">
        <DropDown
          placeholder="Select course"
          value={course}
          data={COURSES}
          hideResults={!isOpen}
          onDropDownClick={() => setOpen(!isOpen)}
          listRenderItem={({ item }) => (
            <Touchable feedback="highlight" onPress={() => pickCourse(item)} style={{ padding: 12 }}>
              <Text variant="body">{item}</Text>
            </Touchable>
          )}
        />
        <DropDown disabled placeholder="Category" value="Cannot be changed" />
        <DropDownWithoutArrow
          placeholder="Document type"
          isValid={false}
          errorMessage="Please select a document"
        />
      </Sample>
      <Sample name="SelectField, TimeZonePickerSelect" reported={zone}>
        <SelectField
          showLabel
          label="Gender"
          placeholder="Select Gender"
          options={GENDERS}
          value={gender}
          onChange={setGender}
        />
        <TimeZonePickerSelect
          timezoneArray={ZONES}
          currentTimezoneFor={zone}
          handleTimezoneChange={setZone}
        />
      </Sample>
      <Sample name="DateTimeField">
        <DateTimeField
          mode="date"
          label="Day"
          placeholder="Day"
          minimumDate={clock.date()}
          value={start}
          onChange={setStart}
        />
        <DateTimeField mode="time" label="Time of day" placeholder="Time" value={start} onChange={setStart} />
        <DateTimeField mode="datetime" label="Start" placeholder="Start" value={start} onChange={setStart} />
      </Sample>
      <Sample name="Slider">
        <Slider
          showValue
          label="Coins"
          minimumValue={5}
          maximumValue={20}
          value={bid}
          onValueChange={setBid}
        />
      </Sample>
    </>
  );
}
