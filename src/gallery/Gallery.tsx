/// <reference types="expo/types/metro-require" />
import '@/shell/activities';
import '@/shell/texts';
import type { ComponentType } from 'react';
import { ScrollView, View } from 'react-native';
import { Choices } from '@/components/choices/Choices';
import { CustomText, type } from '@/components/words/CustomText';
import { changeLanguage, useLanguage } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';

const files = require.context('./groups', false, /\.tsx$/);
const groups = files
  .keys()
  .map((file) => ({ name: file.replace(/^\.\/|\.tsx$/g, ''), Group: files(file).default as ComponentType }));

/** Every component in each of its states, to judge the look by. "#gallery" shows all groups, "#gallery/Base" one. */
export default function Gallery() {
  const language = useLanguage();
  const page = globalThis.location?.hash.split('/')[1] ?? '';
  return (
    <View style={{ flex: 1 }}>
      <View style={{ paddingHorizontal: RfW(16), paddingVertical: RfH(10) }}>
        <Choices
          look="segments"
          label="Language"
          items={[
            { value: 'en', title: 'English' },
            { value: 'hi', title: 'हिन्दी' },
          ]}
          isOn={(code) => code === language}
          onPress={changeLanguage}
        />
      </View>
      <ScrollView key={language} contentContainerStyle={{ padding: RfW(16), gap: RfH(24) }}>
        {groups
          .filter(({ name }) => !page || name === page)
          .map(({ name, Group }) => (
            <View key={name} style={{ gap: RfH(24) }}>
              <CustomText {...type.page} role="heading">
                {name}
              </CustomText>
              <Group />
            </View>
          ))}
      </ScrollView>
    </View>
  );
}
