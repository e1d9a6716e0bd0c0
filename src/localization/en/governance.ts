import { plural } from '../plural';

/** Who decides in a circle: seeds, votes and the director. */
export const translatedTexts = {
  insufficientSeeds: 'insufficient seeds',
  voteForDirectorTitle: 'vote for director',
  seeds: 'seeds',
  thisIsASeed: 'this is a seed!',
  seedsAreCurrency: 'seeds are the currency used in circles',
  howAreCirclesGoverned: 'how are circles governed? ✨',
  whatAreSeeds: 'what are seeds? 🌱',
  howAreDirectorsElected: 'how are directors elected?',
  directorMakesRules:
    'the circle director makes rules and appoints moderators. the seed holders vote for the circle director.',
  moreSeedsMoreVotes:
    'the more seeds you have, the more votes you can cast to make circle decisions (choosing the director, creating new seeds, and more!)',
  directorElectionExplained:
    'a director election occurs at the end of each month where circle members can vote to keep the current director or elect a new director. If you have the majority of the seeds, you can keep voting to keep yourself as director.',
  whoMakesDecisions: 'who gets to make the decisions?',
  directorLedOption: 'DIRECTOR led - I control who gets to vote, and how many votes they get',
  democraticLedOption: 'DEMOCRATIC led - all circle members get 1 vote in all decisions',
  democraticIsFinalNote:
    'note: once the circle is democratic, it can not be converted back to a director led. director led circles auto convert to demotratic if no seed holders vote in a director election.',
  seedsHoldingsTitle: 'seeds holdings',
  sendOfferButton: 'send',
  hoursRemaining: (hours: string) => `${hours} ${plural.en(hours, 'hr', 'hrs')} remaining`,
  whatAreSeedsTitle: 'what are seeds',
  selectDirector: 'select a director',
  directorElectionTitle: 'ownership',
  seedsInCircle: (seeds: string) => `you have ${seeds} ${plural.en(seeds, 'seed', 'seeds')} in this circle`,
  seedsExplanation: `seeds let you do cool stuff in communities like vote on rules and pick new directors!

you can earn seeds by posting high quality content, engaging in chats, and serving as an owner.`,
};

export const englishOnlyTexts = {
  amountLabel: 'amount',
  howManySeeds: 'how many seeds?',
  yesSend: 'yes, send',
  mySeedHoldings: 'my seed holdings',
  seedsHelpRunCommunity: 'use seeds to help run your community',
  seedsExplainerIntro:
    'You have 1,000 seeds in your circle, each worth one vote in monthly director elections. You can keep all of them or reward them to circle members for contributions like posting and moderating',
  howItWorks: 'how it works',
  owningSeedsVote: 'owning seeds = 1 vote in election',
  voteDirectorMonthly: 'vote on the director monthly',
  mostVotesWins: 'the person who gets the most votes wins and can control circle roles and configuration',
  giveSeedsWarning:
    'You can give the seeds to anyone in your circle, but giving away over half may allow someone else to win the director election',
  howOthersGetSeeds: 'how other users can get seeds',
  seedsTransferable: 'once you give someone seeds, they can transfer them to whoever they want',
  seedsUniquePerCircle: 'each circle’s seeds are unique and only represent votes in that circle',
  sendSeedsButton: 'send seeds',
  sendSeedsTo: 'send seeds to',
  electionUpdate: (name: string) => `${name} Election Update`,
  sendSeedsConfirm: (amount: number, circleName: string) =>
    `are you sure to send ${amount} ${circleName} ${plural.en(amount, 'seed', 'seeds')} to this user?`,
  percentOfAllVotes: (percent: string) => `${percent}% of all votes`,
  voteAction: 'vote',
  changeVote: 'change vote',
  liveResults: 'live results',
  votesCountText: (count: string) => `${count} ${plural.en(count, 'vote', 'votes')} `,
  myVote: 'my vote',
  electedDirector: 'elected director',
  marginText: (margin: string) => `${margin} margin`,
  voteWithCount: (count: string) => `vote (${count})`,
};
