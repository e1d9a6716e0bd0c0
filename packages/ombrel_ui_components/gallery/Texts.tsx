'use no memo';

import { ScrollView } from 'react-native';
import { MarkdownText } from '../src/text/MarkdownText';
import { OmbrelExpandableText } from '../src/text/OmbrelExpandableText';
import { OmbrelLinkifiedText } from '../src/text/OmbrelLinkifiedText';
import { Stage } from './Stage';

const open = (link: string) => console.info('opens', link);

const long =
  'We met at https://ombrel.example/circles/night-owls last night 🌙, and it went on until the birds woke up. Who is in for Friday? Bring your own chair, a blanket and something warm to drink. Write to owls@ombrel.example if you come with friends, so that nobody stands in the dark.';
const link =
  'All pictures of the weekend, and who took them, are here for you to see: https://ombrel.example/albums/2026/a-very-long-address-of-an-album/with/pages/1234567890 Enjoy!';
const emojis = `${'👩🏽‍🚀👨‍👩‍👧‍👦🇩🇪🇫🇷'.repeat(20)}`;

const rules = `# Rules of this circle
Be **kind**, stay *on topic* and ~~don’t~~ read [the guidelines](https://ombrel.example/rules).
Tell us [HERE.](report) [This one](javascript:alert(1)) can’t be tapped, and <b>HTML</b> stays text.

1. One post a day & no more than \`three\` links
2. Pictures:
   - your own
   - with the maker’s name
   
> The moderators decide.

| when | who |
|---|---|
| Friday | everybody |`;

export function Texts() {
  return (
    <ScrollView>
      <Stage title="A text with links">
        <OmbrelLinkifiedText
          variant="regular16"
          text="Read www.ombrel.example/rules (or write to help@ombrel.example)."
          onLinkTap={open}
        />
      </Stage>
      <Stage title="Folded to three lines">
        <OmbrelExpandableText variant="regular16" text={long} onLinkTap={open} />
      </Stage>
      <Stage title="No link and no emoji is cut; what fits isn’t folded">
        <OmbrelExpandableText variant="regular16" text={link} onLinkTap={open} />
        <OmbrelExpandableText variant="regular16" text={emojis} />
        <OmbrelExpandableText variant="regular16" text={'one\ntwo\nthree'} />
        <OmbrelExpandableText variant="regular16" text={'one\n\nthree\nfour\nfive'} />
        <OmbrelExpandableText variant="regular16" text={'ill will, till it is filled '.repeat(12)} />
      </Stage>
      <Stage title="MarkdownText">
        <MarkdownText text={rules} onLinkTap={open} ownLinks={['report']} />
      </Stage>
      <Stage title="A caption over a picture" dark>
        <OmbrelExpandableText
          variant="regular14"
          color="#FFFFFF"
          text={long}
          maxLines={2}
          linkStyle={{ color: '#FFFFFF' }}
          toggleStyle={{ color: '#FFFFFF', fontWeight: '700' }}
        />
      </Stage>
    </ScrollView>
  );
}
