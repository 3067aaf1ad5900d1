import {registerRootComponent} from 'expo';

// Only the branch that the build setting names ends up in a build.
if (process.env.EXPO_PUBLIC_SHOW === 'nothing') {
  registerRootComponent(require('./bench/EmptyScreen').EmptyScreen);
} else {
  require('react-native-gesture-handler');
  registerRootComponent(
    process.env.EXPO_PUBLIC_SHOW === 'catalogue'
      ? require('@/ui/catalogue/CatalogueApp').CatalogueApp
      : require('@/shell/entry/App').App,
  );
}
