/** The font files by the names they are registered under. Never import a package root: it ships all weights. */
export const fontFiles = {
  fontello: () => require('../../assets/fonts/fontImages.ttf'),
  'Lato-Bold': () => require('@expo-google-fonts/lato/700Bold/Lato_700Bold.ttf'),
  'Lato-Regular': () => require('@expo-google-fonts/lato/400Regular/Lato_400Regular.ttf'),
  'Montserrat-Bold': () => require('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf'),
  'Montserrat-Regular': () => require('@expo-google-fonts/montserrat/400Regular/Montserrat_400Regular.ttf'),
  'NunitoSans-Bold': () => require('@expo-google-fonts/nunito-sans/700Bold/NunitoSans_700Bold.ttf'),
  'NunitoSans-BoldItalic': () =>
    require('@expo-google-fonts/nunito-sans/700Bold_Italic/NunitoSans_700Bold_Italic.ttf'),
  'NunitoSans-Italic': () =>
    require('@expo-google-fonts/nunito-sans/400Regular_Italic/NunitoSans_400Regular_Italic.ttf'),
  'NunitoSans-Regular': () => require('@expo-google-fonts/nunito-sans/400Regular/NunitoSans_400Regular.ttf'),
  'NunitoSans-SemiBold': () =>
    require('@expo-google-fonts/nunito-sans/600SemiBold/NunitoSans_600SemiBold.ttf'),
  'OpenSansCondensed-Bold': () =>
    require('@expo-google-fonts/open-sans-condensed/OpenSansCondensed_700Bold.ttf'),
  'OpenSansCondensed-Light': () =>
    require('@expo-google-fonts/open-sans-condensed/OpenSansCondensed_300Light.ttf'),
  'OpenSansCondensed-LightItalic': () =>
    require('@expo-google-fonts/open-sans-condensed/OpenSansCondensed_300Light_Italic.ttf'),
  'Oswald-Bold': () => require('@expo-google-fonts/oswald/700Bold/Oswald_700Bold.ttf'),
  'Oswald-Light': () => require('@expo-google-fonts/oswald/300Light/Oswald_300Light.ttf'),
  'Oswald-Regular': () => require('@expo-google-fonts/oswald/400Regular/Oswald_400Regular.ttf'),
  'Raleway-Bold': () => require('@expo-google-fonts/raleway/700Bold/Raleway_700Bold.ttf'),
  'Raleway-Regular': () => require('@expo-google-fonts/raleway/400Regular/Raleway_400Regular.ttf'),
  'Roboto-Bold': () => require('@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf'),
  'Roboto-BoldItalic': () => require('@expo-google-fonts/roboto/700Bold_Italic/Roboto_700Bold_Italic.ttf'),
  'Roboto-Italic': () => require('@expo-google-fonts/roboto/400Regular_Italic/Roboto_400Regular_Italic.ttf'),
  'Roboto-Light': () => require('@expo-google-fonts/roboto/300Light/Roboto_300Light.ttf'),
  'Roboto-LightItalic': () => require('@expo-google-fonts/roboto/300Light_Italic/Roboto_300Light_Italic.ttf'),
  'Roboto-Regular': () => require('@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf'),
  'Roboto-Thin': () => require('@expo-google-fonts/roboto/100Thin/Roboto_100Thin.ttf'),
  'RobotoCondensed-Bold': () =>
    require('@expo-google-fonts/roboto-condensed/700Bold/RobotoCondensed_700Bold.ttf'),
  'RobotoCondensed-BoldItalic': () =>
    require('@expo-google-fonts/roboto-condensed/700Bold_Italic/RobotoCondensed_700Bold_Italic.ttf'),
  'RobotoCondensed-Light': () =>
    require('@expo-google-fonts/roboto-condensed/300Light/RobotoCondensed_300Light.ttf'),
  'RobotoCondensed-LightItalic': () =>
    require('@expo-google-fonts/roboto-condensed/300Light_Italic/RobotoCondensed_300Light_Italic.ttf'),
  'RobotoCondensed-Regular': () =>
    require('@expo-google-fonts/roboto-condensed/400Regular/RobotoCondensed_400Regular.ttf'),
  'SourceSansPro-Bold': () => require('@expo-google-fonts/source-sans-pro/SourceSansPro_700Bold.ttf'),
  'SourceSansPro-Regular': () => require('@expo-google-fonts/source-sans-pro/SourceSansPro_400Regular.ttf'),
} satisfies Record<string, () => number>;

export type FaceName = keyof typeof fontFiles;
