import {useEffect, useMemo, useState} from 'react';
import {findMissingSize} from './findMissingSize';
import type {SvgPictureProps} from './types';

const fontFile = require('@expo-google-fonts/mr-dafoe/400Regular/MrDafoe_400Regular.ttf');

const toDataAddress = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });

const loadFontStyle = async () => {
  const answer = await fetch(String(fontFile.uri ?? fontFile));
  const address = await toDataAddress(await answer.blob());
  return `@font-face {font-family: "Mr Dafoe"; src: url("${address}");}`;
};

let fontStyle: Promise<string> | undefined;

/** Undefined until it is there. Without it, signatures show in one of the browser's own typefaces. */
const useFontStyle = () => {
  const [style, setStyle] = useState<string>();
  useEffect(() => {
    fontStyle ??= loadFontStyle();
    fontStyle.then(setStyle, () => {
      fontStyle = undefined;
      setStyle('');
    });
  }, []);
  return style;
};

/** A picture sees none of the page's typefaces, so it has to bring its own. */
const addStyle = (markup: string, style: string) => {
  const picture = new DOMParser().parseFromString(markup, 'image/svg+xml');
  if (picture.querySelector('parsererror')) {
    return undefined;
  }
  const element = picture.createElementNS('http://www.w3.org/2000/svg', 'style');
  element.textContent = style;
  picture.documentElement.prepend(element);
  const root = picture.documentElement;
  const [width, height, viewBox] = ['width', 'height', 'viewBox'].map(name =>
    root.getAttribute(name),
  );
  for (const [name, value] of Object.entries(findMissingSize({width, height, viewBox}))) {
    root.setAttribute(name, String(value));
  }
  return new XMLSerializer().serializeToString(picture);
};

/** Browsers run no script and load nothing from elsewhere in what an `img` shows. */
export const SvgPicture = ({markup, label = ''}: SvgPictureProps) => {
  const style = useFontStyle();
  const address = useMemo(() => {
    const picture = style === undefined ? undefined : addStyle(markup, style);
    return picture && `data:image/svg+xml;charset=utf-8,${encodeURIComponent(picture)}`;
  }, [markup, style]);
  return address ? <img src={address} alt={label} style={{flexShrink: 0}} /> : null;
};
