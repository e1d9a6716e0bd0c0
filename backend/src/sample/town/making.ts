/** Posts by circle, one per line, in the format of `parseSamplePost`. */
export const making: Record<string, string> = {
  'film cameras': `
photo cameras | the shelf has a "one in, one out" rule. the shelf is lying
photo cameras square | flea market, all of them, with a cake tin
photo scenes | last frame of the roll, of course
photo harbour | expired 2004, kept in a biscuit box, colours like a memory
photo facade | metered for the shadows
photo moon | handheld. don't ask about the other 35
photo cameras wide | family portrait
photo tower | found this undeveloped in a camera I bought. does anyone know this lighthouse?
photo night_train wide | pushed two stops, worth the grain
photo bike | she waited for me while I changed the film
photo record | light test, side b
photo tulips panorama | panorama, three frames and some honesty
photo cabin | the roll got wet. improved it
photo cameras tall | "do you need another one" they ask, standing in front of this
photo balloons | 1/1000, f8, pure luck
text | scans are in. half the roll is my thumb. best thumb of the year so far
text | opened the back. of course I opened the back
text yellow | shot a whole wedding with the lens cap on, as a guest thank god
text | the shop on the canal found a box of slide film from 2004. I'm already in the queue. bring biscuits
text | what is the oldest camera you still use? mine is 71 and has better knees than me
text blue | the best light is always when you're carrying groceries
text | Why film? Because I get 36 tries, so I look first. Because I have to wait a week, so I forget what I wanted and see what I got. Because once a year there's a picture I don't remember taking, of a person I do. That's it. That's the whole reason. Also the noise it makes.
text | stop telling me to sell the enlarger, it's a member of the family
text | does vinegar get fixer out of a carpet? asking quickly
text purple | grain isn't noise. noise is noise. grain is weather
text red | 36 exposures, 36 blinks. thank you, family
text | loaded it wrong, shot all day, zero photos, perfect day. remember every bit of it
text | darkroom on friday, room for two more, you must like awful music
@yuki text | 三十六枚目がいちばん好き
@ann text | collected a camera today that came with its first owner's shopping list inside. eggs, ribbon, "something for Paul"
@emeka text | every band needs a blurry photo. I provide the blur
@olena text | photographed a violin, it came out shy
poll cameras moon | one roll left: people or sky?
poll harbour facade | best test motif
poll cameras record | you can rescue one from the flea market
link halfframe.example/attic cameras | 400 rolls in an attic | Nobody knows who took them. Everybody in the village is in them.
link lightleak.example | In praise of the light leak | It isn't broken. It's participating.
link shuttersounds.example record | A choir of shutters | 52 cameras, one microphone, surprisingly moving.
video record | drying negatives to this
video harbour | moving pictures! what's next`,

  'balcony gardens': `
photo shelves | everything in this picture was once "just one cutting"
photo shelves tall | landlord said no pets. said nothing about this
photo jungle | I think my chair is in there
photo tulips | visited the competition
photo shelves square | monday morning roll call
photo jungle square | it's a herb. it used to be a herb
photo citrus | two lemons in four years. we celebrate anyway
photo facade | spot my balcony (hint: the green one)
photo pottery | cracked pots welcome, I make homes out of them
photo jungle tall | watered it once in june
photo shelves wide | swap table is ready. take one, leave one, name one
photo tulips wide | 3 square metres of dreams
photo shelves | new shelf, same problem
photo jungle wide | lost a watering can in march. found it today
text | who wants tomato seedlings? I have forty. forty.
text | the basil forgave me
text green | slugs on the fourth floor. how. HOW
text | they take the stairs
text | the neighbour downstairs waters hers at six, I water mine at seven, so she gets rained on twice. she came up to thank me
text | grow something you like to eat. I grew beautiful radishes. I hate radishes
text yellow | things I said to a plant today: "well look at you"
text | Balcony report, week 22. The mint has crossed the border. The strawberries have signed a treaty with the birds, I was not invited. The chilli is sulking because of one cold night in may, ONE. The sunflower is taller than my sister and twice as friendly. Soil: good. Morale: excellent.
text | never buy a lemon tree on an empty stomach
text blue | put a chair between the pots. sit on it. that's the whole hobby
text | a bee slept in the foxglove tonight. checked twice. still there. didn't turn on the light
text red | WHO told me to mix coffee grounds into EVERYTHING
text | my cactus flowered and I was at the dentist
text | free to a good home: one aloe, many children
@priya text | Plant biologist here. Yes, mine die too. No, I won't explain.
@soojin text | 화분 서른 개, 고양이 셋, 평화 협정 없음
@lucia text | las plantas saben cuándo les hablas en serio
@gabi text | minha samambaia tem mais personalidade do que o meu chefe
text purple | it's not dead, it's minimalist
poll shelves jungle | tidy or wild?
poll tulips citrus | flowers or something to eat?
poll shelves pottery | what did you come home with "by accident"?
link potsandpans.example/yoghurt shelves | 20 things you can grow in a yoghurt cup | Number 14 will need a bigger cup. Soon.
link windowbox.example/bees tulips | A motorway for bees, one balcony at a time | The street with the longest window box counted its first visitors.
link compostclub.example | Worms: the quiet flatmates | They pay no rent, but they do the dishes.`,

  'fotografía urbana': `
@mateo.r photo facade | tercera planta, ropa tendida, siesta
@mateo.r photo bike | no la até. sigue ahí. me gusta este barrio
@sofia photo harbour wide | luz das seis, sem pressa
@santi photo facade tall | todas las ventanas cuentan algo distinto
@lucia photo coffee | el bar de siempre, la mesa de siempre
@mateo.r photo scenes | la ciudad justo antes de encenderse
@santi photo night_train | el último vagón siempre va vacío
@lucia photo tulips | también esto es ciudad, aunque no lo parezca
@mateo.r photo tower | subí andando. no lo repitan
@santi photo tiles square | suelo de un portal cualquiera
@santi photo waves square | una persiana, vista de cerca
@mateo.r photo facade square | domingo, 11:40, huele a sofrito
@mateo.r text | la luz de las seis no perdona
@lucia text yellow | pedí permiso para la foto y me quedé dos horas hablando. la foto salió movida. da igual
@santi text | consejo: guarda la cámara diez minutos y mira. luego sabrás qué foto era
@mateo.r text blue | ¿salida el sábado por el centro? yo llevo café, ustedes lleven paciencia
@lucia text | En mi calle había un zapatero que cerraba a las dos y abría "cuando termine la novela". Durante años pensé que era un libro. Era la radio. Ayer pasé por la puerta, ya no está, pero en el cristal alguien ha dejado un cartel: "vuelvo cuando termine la novela".
@santi text | dibujé lo que no me dejaron fotografiar
@sofia text | a cidade fica bonita quando ninguém está a olhar
poll facade night_train | ¿de día o de noche?
poll tiles facade | ¿detalle o conjunto?
@mateo.r link esquinas.example/mapa facade | Un mapa de esquinas con buena sombra | Para fotógrafos, abuelas y perros.
@santi link azoteas.example | Azoteas abiertas | Un domingo al año, la ciudad se mira desde arriba.
@mateo.r video night_train | esperando la luz verde`,
};
