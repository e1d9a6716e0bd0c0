/** Posts by circle, one per line, in the format of `parseSamplePost`. */
export const culture: Record<string, string> = {
  'cozy reads': `
photo books | sorted by "who would get along at dinner"
photo books square | the library on mill street smells of rain and glue
photo coffee | chapter nine needs a second cup
photo cabin | finished it here. sat there for a while afterwards
photo books tall | I can stop any time
photo tower | this month's book, but real
photo books wide | lower left is the shelf of shame (unread)
photo shelves | reading corner, currently occupied by plants
photo night_train | missed my stop. page 212
photo breakfast | reading at the table is allowed if everybody does it
photo facade | everyone in this house reads. you can see the lamps
photo moon | one more chapter, she said, at midnight
photo cutouts | my niece made covers for all of my books
text | page 90 and I already miss everybody in it
text | vote for next month: lighthouse or library? (why not a library in a lighthouse)
text yellow | a book is a friend that waits in your bag
text | I lent it to somebody in 2011. I still think about the book. and, less kindly, about the somebody
text | found a train ticket from 1983 in a library book. put it back. it isn't my journey
text blue | no endings before the 25th!! I'm looking at you, Léo
text | what do you read when you can't read anything? I go back to the one with the bear
text | I asked the bookseller for something "warm, not too long, where nobody dies". She thought for a moment, went into the back, and came out with a cookbook. I have read it twice. In chapter four an onion goes through a lot, but it all ends well.
text | dog-ears or bookmarks. choose your words carefully, my mother is in this circle
text green | started a shelf in our stairwell. day 3: somebody added a puzzle. day 5: somebody finished the puzzle
text | reading aloud to my dad on sundays. he falls asleep at the good parts, so we know which parts are good
text purple | the sequel is a different kind of homesick
text | if the map at the front has a "sea of regrets" I'm in
@leo_f text | je lis toujours la dernière page en premier. non, je ne m'excuserai pas
@noor text | I draw maps for books that don't have one. the butler's route makes no sense in most of them
@aiko text | 雨の日は、背表紙の色で選ぶ
@gabi text | li o livro, chorei no ônibus, o motorista perguntou o título
@elif text | Çeviri yaparken ağladım, altyazıya yazamadım
text red | WHO returned the mystery with the last page missing
poll books coffee | perfect evening, only one is left
poll tower books | next month's setting
poll cabin night_train | where do you read best?
poll books moon | sleep or one more chapter?
link marginalia.example/1911 books | She wrote to strangers in the margins | For forty years a librarian answered questions that readers had pencilled into books.
link slowpages.example/list | 11 novels in which very little happens, beautifully | Bring a blanket.
link bookbarge.example harbour | The bookshop that floats away on Mondays | You have to know where it moors. Or follow the cat.
video harbour | reading weather`,

  'vinyl sundays': `
photo record | side b is criminally good
photo record square | two coins at the flea market
photo record wide | sunday, 10:02
photo coffee | between the sides
photo waves | made a sleeve for the one that lost its own
photo cutouts square | cover art by my son, age 6, genre: "loud"
photo tiles | found this pattern inside a record sleeve from 1968
photo record tall | needed the whole table
photo books | the shelf bends in the middle, like the good songs
photo harbour | field recording trip. mostly seagulls
photo record | new needle, new life
photo balloons | what this album looks like with closed eyes
text | who brings the spare needle?
text | my neighbour knocked. I turned it down. he said no, up
text yellow | every scratch is a place where somebody danced
text | inherited 200 records and one very specific opinion about trumpets
text blue | you can't skip. that's the point
text | The diner on 5th still has a jukebox with my parents' song in it. It sticks in the second verse, always at the same word, and the whole place sings the word until somebody kicks the box. It has been like this for thirty years. They got a new one last week. It worked perfectly. They sent it back.
text | cleaned the dust off a waltz and found a tango under it
text | what was the first record you bought with your own money? no lying
text green | b-sides are just a-sides with manners
text | the dog leaves the room at track 4. every time. he has taste, I have questions
text red | WHO put a jazz record in a polka sleeve. thank you, but who
@marcus text | 43 years old and I still read the liner notes out loud to the dog
@dario text | un valzer graffiato vale due valzer nuovi
@gabi text | domingo sem lado b não é domingo
@emeka text purple | designed a sleeve for a band that doesn't exist. they've already split up
@olena text | a violin on vinyl: two old ladies gossiping
text | played it at the wrong speed for a year. prefer it that way
poll record coffee | what comes first on a sunday?
poll record cameras | one shelf, one hobby
poll waves cutouts | which sleeve would you buy unheard?
poll record books | evening sound: needle or pages?
link runoutgroove.example/notes record | Messages scratched into the run-out groove | "Hello Maureen" and 300 other things only a lamp can find.
link warmnoise.example | Is it warmer? | We asked a physicist, a DJ and a cat.
link sundayside.example/diner coffee | Nine diners with a working jukebox | Bring coins and somebody who sings.
video record | 33 and a third, please
video record | the crackle is the best part`,
};
