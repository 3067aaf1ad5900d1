export type BlurBackgroundProps = {blurType?: 'dark' | 'light'};
