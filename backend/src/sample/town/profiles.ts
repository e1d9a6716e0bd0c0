/** Posts on people's own profiles, one per line, in the format of `parseSamplePost`. */
export const profiles = `
@ann photo cameras | bought one (1) camera this week. well. this morning
@ann text | today's grocery list, found in a trolley: "apples, string, be nicer to Karen"
@ann photo coffee | meeting with myself. it ran over
@ann text yellow | thinking about the man on the bus who was knitting something with at least three sleeves
@ben photo bread | monday's loaf. tuesday's toast. wednesday's crumbs
@ben text | ran past my own house twice so the app would say 10
@ben photo bike | the bike is for days after the running days
@cleo photo moon | plywood, gesso, a lot of grey. 3 metres across. the actor is afraid of it
@cleo text | props list for tomorrow: 40 fake peaches, 1 real peach (close-up)
@cleo photo cutouts | set paint leftovers
@mateo.r photo harbour | hoy sin cadena, sin prisa
@mateo.r text | café número tres, todavía lunes
@yuki photo night_train | 終電のあとの静けさ
@yuki photo scenes | 歩くと、考えがほどける
@yuki text | カメラは置いてきた。だから覚えている
@priya text | मेरे पौधे मुझसे डरते हैं
@priya photo shelves | colleagues' plants. alive. suspicious
@jonas photo pottery | Das Regal ist schief, die Töpfe sind es auch, also passt es
@jonas text | Dreimal gemessen, zweimal gesägt, einmal geflucht
@amara photo noodles | city number 31. still ranking soups
@amara photo facade | first morning in a new street
@amara text purple | museum tomorrow. lunch first. then lunch
@leo_f photo books | le carton « à trier » de 2019
@leo_f text | un client cherche « le livre bleu ». il a raison, il est très bien
@sofia photo harbour wide | mar pequeno, café grande
@sofia text blue | acordei antes do sol e ele ficou envergonhado
@minjun photo record | 이 음반 하나로 일주일째
@minjun text | 저장했다고 생각했는데 안 했다
@nino photo bread | ხაჭაპური, ისევ ხაჭაპური
@nino text | დილა ყავით იწყება, დღე ხაჭაპურით
@liwei photo night_train wide | 第四十七个火车站
@liwei text | 车厢里有人在剥橘子，整节车都是夏天
@tala text | night shift done. karaoke at 8 am? karaoke at 8 am.
@tala photo breakfast | almusal o hapunan? oo
@oscar photo jungle | found something. not saying where
@oscar text green | chanterelles: 2 kilos. words spoken today: 11
@hana photo facade | somebody loved drawing these windows
@hana text | to the architect of the station stairs: 17 cm, 17 cm, 17 cm, 19 cm. I felt that
@dario photo record | non è una fisarmonica, ma respira
@dario text | owe postcards to: everyone
@freya photo harbour | 14 degrees. basically a bath
@freya text blue | hot chocolate of the week: 7/10, marshmallows were shy
@kofi text | taught fractions with penalties today. nobody missed
@kofi photo cutouts | exam posters by class 4b
@ingrid photo scenes | Fog at 6, sun at 9, surprised at 10
@ingrid text | Weather notes, 14 May 1994: "swallows, wind from the west, Ole fixed the gate." The gate is broken again.
@santi photo cutouts square | servilleta número 212
@santi text | dibujé a un señor y el señor pidió una copia
@aiko photo pottery | 今日の五つ。一つは逃げた
@aiko text | 土は、急ぐ人を知っている
@marcus photo record | the old dog's favourite. he told me
@marcus text | pancake house on 9th: 6:15 am, same booth, same joke, still works
@elif text | Bugün bir filmi üç kez durdurup "bak şimdi" dedim
@elif photo moon | altyazısız da güzel
@tom.h photo bike | before
@tom.h text red | after: fine. bike: also fine. fence: we should talk
@zuri photo aurora | field trip!! I cried on the professor
@zuri text | it's 4 am and I understand tides
@pavel photo scenes | lost to a boy of nine. he offered me his biscuit
@pavel text | chess in the rain: the pieces shine, the players don't
@noor photo tiles | ground plan of a city I dreamt
@noor text | a map without north is just a drawing with ambitions
@gabi photo record wide | de dia equações, de noite isto
@wes text yellow | learned a new trick. the trick is not falling. still learning
@wes photo bike square | borrowed. don't tell Tom
@chloe photo donuts square | pas des éclairs. je sais. pardon
@chloe text | 5 h du matin, le beurre et moi
@arjun text | built a keyboard so loud that my neighbour knows my passwords
@maya photo tulips wide | trail 44: flat, muddy, full of joy
@maya text | notebook no. 61. first page always the hardest, so I start on page two
@felix text | Neuer Synthesizer. Alte Ausrede
@lucia photo jungle | mi jardín antes de que yo naciera
@lucia text | el nieto pregunta qué es un casete. me senté
@isaac photo harbour panorama | forty years of this. still counts as a view
@isaac text | ask me about fog. go on
@isaac text blue | The secret of a good ferry captain is to look calm. The secret of looking calm is tea. The secret of tea is the mate, who makes it. His name was Bert.
@soojin photo shelves | 고양이가 옮겨 놓은 배치입니다
@soojin text | 화분에 물 주다가 고양이에게도 줬다
@emeka photo cutouts | poster for THE DAMP SAILORS. first and last concert
@rosa photo bike | 42 km. Die Jungs haben gewartet. Auf mich? Nein, auf Kuchen
@rosa text | Enkel: „Oma, warum hast du Klickpedale?“ Ich: „Warum hast du keine?“
@jamal photo noodles | cooked for twelve. again. come over
@jamal text | leftovers are just tomorrow being kind
@olena photo cabin | repaired it here, played it here
@olena text | скрипка мовчить, сусіди питають, чи все гаразд
@theo photo harbour | plan: none
@theo text | δύο γάτες, μία βάρκα, καμία βιασύνη
`;
