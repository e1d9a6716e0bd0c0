/** Comments that fit under most posts. */
export const commentLines = `
this made my monday
saving this for sunday
ok but where is this exactly
I showed this to my dad and he said "hm", which is his highest praise
the colours!!
teach me
I laughed out loud on the tram
you always find the good ones
can we please meet there next week
wait, you too??
I have so many questions and none of them are polite
my grandmother would have liked you
this is the content I signed up for
ten out of ten, no notes
small thing, big joy
I needed that today, thank you
how long did it take you?
came for the picture, stayed for the comments
bookmarked, forgotten, found again, still great
that's on my list now
I tried this yesterday. it went differently
same. exactly same
okay now I'm hungry and it's 2 am
tell me you didn't do that alone
I would pay to see the first attempt
somebody frame this
who else reads this in bed
this should be taught in school
a friend sent me this and now I live here
you had me at the first word
I disagree, but beautifully
my cat has watched this with me twice
does it come in blue
never change
first!! no? okay
I'm telling everyone
this is very close to my street, I think I saw you
good eye
honestly? brave
the way I gasped
now do one with a dog
I've been away for a week and THIS is what I come back to
so calm. I want to live in it
this deserves more hearts
you can almost smell it
I know somebody who needs to see this
please never stop posting
it's the little thing in the corner for me
what a day to have eyes
proud of you
ha! called it
can confirm, was there, it was even better
was there too, it was windy
I've read this four times and it gets better
somebody give this person a medal or a sandwich
next time ring my bell, I'm on the second floor
I don't understand it and I love it
that's not what I expected from a tuesday
one question: why. second question: when again
my kid asks if you're famous
noted. copied. claimed as my own
I was having a bad day until about ten seconds ago
I'd like to speak to whoever is responsible for this joy
oh no, a new hobby
sí, sí y mil veces sí
qué maravilla, de verdad
me encanta, lo guardo
ich kann nicht mehr, danke dafür
genau so ist es
c'est exactement ça
trop beau, merci
que coisa linda
完璧すぎる
좋아요 백 개
太好看了
I have been thinking about this since this morning. At first I thought it was only funny, then I was standing in the kitchen and suddenly understood what you mean, and now I have called my brother, whom I hadn't called since may. So. Thank you, I suppose. He says hello.
Long comment, sorry: we used to have something just like it at home, my mother kept it on the window sill, and every visitor got the whole story whether they wanted it or not. I haven't thought of it in years. If anybody knows where to find one, write to me. I'd drive there. I'd bring cake.
`;

/** Replies that fit under most comments. */
export const replyLines = `
yes!!
no!!
thank you ♥
come along next time
I'll send you the place
it took me two evenings and one argument
I was hoping somebody would ask
you're very kind
you're not wrong
say that again, slower
haha, stop it
deal
saturday?
saturday works
only if you bring the good snacks
it does come in blue, actually
that was YOU?
tell your dad I said hm back
my thoughts exactly
we should start a club
I would join that club
there is a club, it meets on thursdays, it's mostly cake
it was harder than it looks
it was easier than it looks
now I have to go and check
checked. you're right
I'll remember you said that
you always say that
because it's always true
please explain this to my boss
claro que sí
mach ich!
avec plaisir
たしかに
`;
