'use no memo';

import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { BottomActionButton, BottomSaveButton } from '../src/buttons/BottomActionButton';
import { OmbrelBusyButton } from '../src/buttons/OmbrelBusyButton';
import { RoundAddButton } from '../src/buttons/RoundAddButton';
import { OmbrelImageButton } from '../src/buttons/OmbrelImageButton';
import { ShareTargetsRow } from '../src/buttons/ShareTargetsRow';
import { CommentEntryBar } from '../src/inputs/CommentEntryBar';
import { HighlightingTextInput } from '../src/inputs/HighlightingTextInput';
import { OmbrelSearchField } from '../src/inputs/OmbrelSearchField';
import { OptionRadioRow } from '../src/inputs/OptionRadioRow';
import { ReportDescriptionField, ReportReasonField } from '../src/inputs/ReportFields';
import { OmbrelShake } from '../src/motion/OmbrelShake';
import { CenteredMessage } from '../src/notices/CenteredMessage';
import { ContactAccessPrompt } from '../src/notices/ContactAccessPrompt';
import { DeletedCommentNotice, DeletedPostNotice } from '../src/notices/DeletedNotice';
import { InputDisabledNotice } from '../src/notices/InputDisabledNotice';
import { NotLoadedNotice } from '../src/notices/NotLoadedNotice';
import { IconCountChip } from '../src/signs/IconCountChip';
import { OmbrelPageCounter } from '../src/unused/OmbrelPageCounter';
import { OmbrelProgressWithPercent } from '../src/unused/OmbrelProgressWithPercent';
import { OmbrelTag } from '../src/signs/OmbrelTag';
import { StatsRow } from '../src/signs/StatsRow';
import { colors } from '../src/theme/colors';
import { Stage } from './Stage';

/**
 * For samples that only need to be tappable; those that show a change set state instead.
 */
const nothing = () => {};
/**
 * The values lie in the hundreds, the thousands and the millions, so one row shows how each size
 * is written. The const assertion keeps the type names as literals instead of widening them to
 * string.
 */
const stats = [
  { type: 'likes', value: 999 },
  { type: 'followers', value: 1500 },
  { type: 'views', value: 2_000_000 },
] as const;

/**
 * A few state values are shared between samples that have nothing else in common, so acting on one
 * moves others. Before changing a value or its range, look for its other readers further down.
 */
export function Inputs() {
  const [text, setText] = useState('good night @anna');
  // Holds the label itself, as the radio rows are compared by label. It must start as one of the
  // two labels for a row to be selected at first.
  const [option, setOption] = useState('public');
  // A tap on the reason field switches between no reason and 'spam', which shows the field both
  // empty and filled without opening a picker.
  const [reason, setReason] = useState('');
  // Advanced by the round add button, wrapping from 4 to 0 to match the page counter's count of 5;
  // change both together. Each step also changes the shake's trigger and moves the progress value
  // by a tenth, from 0.4 on page 0 to 0.8 on page 4, so it stays below 1.
  const [page, setPage] = useState(0);
  // Without the const assertion flexDirection and the other words would widen to string, which the
  // View style type refuses.
  const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;
  // The busy button is given a promise that resolves after 1000 ms, so its waiting state can be
  // watched and seen to end. The loading variants of the action button and the stats row never
  // finish, as their flag is fixed.
  return (
    <ScrollView>
      <Stage title="Text fields">
        <OmbrelSearchField hint="search" value={text} onChanged={setText} />
        <ReportReasonField value={reason} onTap={() => setReason(reason ? '' : 'spam')} />
        <ReportDescriptionField value={text} onChanged={setText} />
        <HighlightingTextInput
          label="a message"
          hint="write a message"
          hintColor={colors.grey[600]}
          value={text}
          pieces={text.split(/(@\w+)/).map((piece) => ({
            text: piece,
            color: piece.startsWith('@') ? colors.blue[600] : undefined,
          }))}
          onChangeText={setText}
        />
        <CommentEntryBar onCompose={nothing} onPickImage={nothing} />
      </Stage>
      <Stage title="Options">
        <View role="radiogroup" aria-label="kind of circle">
          {['public', 'a private circle that only people with an invitation can find'].map((label) => (
            <OptionRadioRow
              key={label}
              label={label}
              isSelected={option === label}
              onSelect={() => setOption(label)}
            />
          ))}
        </View>
      </Stage>
      <Stage title="Buttons">
        <View style={row}>
          <RoundAddButton label="add" onTap={() => setPage((page + 1) % 5)} />
          <OmbrelImageButton
            label="notifications"
            asset="assets/images/bell.webp"
            badgeCount={12}
            onTap={nothing}
          />
          <IconCountChip label="likes" icon="assets/images/like_outlined.webp" count={-2} onTap={nothing} />
        </View>
        <OmbrelBusyButton
          title="takes a second"
          onTap={() => new Promise((resolve) => setTimeout(resolve, 1000))}
        />
        <ShareTargetsRow onShare={nothing} />
        <BottomSaveButton />
        <BottomActionButton title="next" isLoading />
      </Stage>
      <Stage title="Signs">
        <View style={row}>
          <OmbrelTag text="gaming" backgroundColor={colors.accent} onTap={nothing} />
          <OmbrelTag text="new" gradient="linear-gradient(to right, #9856D4, #994CEE, #7966CE)" />
          <OmbrelTag
            text="outlined, and longer than there is room for on a line of this phone"
            textStyle={{ color: colors.blue[600] }}
            style={{ borderWidth: 1, borderColor: colors.blue[600] }}
          />
          <OmbrelShake trigger={page}>
            <OmbrelPageCounter page={page} count={5} />
          </OmbrelShake>
        </View>
        <StatsRow entries={stats} />
        <StatsRow entries={stats} isLoading />
      </Stage>
      <Stage title="Over a picture" dark>
        <OmbrelTag text="frosted" backgroundColor="#FFFFFF4D" isBlurred />
        <OmbrelProgressWithPercent value={0.4 + page / 10} />
      </Stage>
      <Stage title="Notices">
        <NotLoadedNotice onRetry={nothing} />
        <DeletedPostNotice />
        <DeletedCommentNotice />
        <CenteredMessage text="there’s nothing to show" />
        <ContactAccessPrompt showHint onTap={nothing} />
        <InputDisabledNotice message="commenting is disabled by moderators of this circle" />
      </Stage>
    </ScrollView>
  );
}
