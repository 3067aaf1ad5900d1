import {registerRootComponent} from 'expo';

// Only the branch that the build setting names ends up in a build.
if (process.env.EXPO_PUBLIC_SHOW === 'nothing') {
  registerRootComponent(require('./bench/EmptyScreen').EmptyScreen);
} else if (process.env.EXPO_PUBLIC_SHOW === 'storedState') {
  registerRootComponent(require('./bench/StoredState').StoredState);
} else {
  registerRootComponent(
    process.env.EXPO_PUBLIC_SHOW === 'catalogue'
      ? require('@/ui/catalogue/CatalogueApp').CatalogueApp
      : require('@/shell/entry/start').start(),
  );
}
