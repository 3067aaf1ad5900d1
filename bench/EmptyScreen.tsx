import {useEffect, useState} from 'react';
import {Text, View} from 'react-native';

/** The page's address names what a start has to wait for. */
const paths = new URLSearchParams(window.location.search).getAll('answer');

/** What the tools and the service themselves cost: the measures of a cold start are ratios to this. */
export const EmptyScreen = () => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    Promise.all(paths.map(path => fetch(path))).then(() => setIsReady(true));
  }, []);
  return <View>{isReady && <Text accessibilityRole="button">Ready</Text>}</View>;
};
