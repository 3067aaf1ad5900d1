/*
 * Catalogue entries for the two controls that turn text into something richer: one finds links in
 * plain text, the other shows an HTML document. Both samples are arguments, so they can be edited
 * in the catalogue.
 */
import {StyleSheet, View} from 'react-native';
import {HtmlViewerContainer, HyperlinkText} from '../../components/html';
import {samples} from '../samples';
import {story} from '../story';
import {Column} from './Column';

/**
 * Mixes the elements a page may hold, with the sample picture and film filled in as the module
 * loads. The script at the end would change the document's title, which makes it visible whether
 * scripts run.
 */
const document = `
<h1>Working on a roof</h1>
<p>Read this <b>before</b> you climb. More is on <a href="https://example.org">our pages</a>, or
write to <a href="mailto:help@example.org">the help desk</a>.</p>
<h2>You need</h2>
<ul><li>a helmet</li><li>a rope, at least <code>12 mm</code></li></ul>
<img src="${samples.picture}" alt="A roof" />
<hr />
<table><tr><th>Wind</th><th>Work</th></tr><tr><td>calm</td><td>yes</td></tr></table>
<video width="640" height="480"><source src="${samples.film}" /></video>
<script>document.title = 'A script ran'</script>`;

export const textStories = [
  story({
    name: 'HyperlinkText',
    args: {
      text: 'Call +1 (555) 010-0199 or write to 2024team@example.org. The plan is on www.example.org/plan and the rest is plain text.',
    },
    render: args => (
      <Column>
        <HyperlinkText {...args} textStyle={styles.text} />
      </Column>
    ),
  }),
  story({
    name: 'HtmlViewer',
    args: {html: document},
    render: args => (
      <View style={styles.page}>
        <HtmlViewerContainer {...args} />
      </View>
    ),
  }),
];

const styles = StyleSheet.create({
  text: {fontSize: 16, lineHeight: 24},
  page: {flex: 1, width: '100%'},
});
