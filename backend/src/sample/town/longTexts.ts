import type { SamplePost } from '../posts.ts';
import { text } from '../posts.ts';

/** Texts that fill several screens. */
export const longTexts: SamplePost[] = [
  {
    shortId: 'longread01',
    author: 'isaac',
    circle: 'cozy reads',
    minutesAgo: 410,
    content: text(
      `People keep asking me about fog, so I'll write it down once and then you can all just nod at me when we meet.

There are five kinds. The first one lies on the water like a tablecloth. You stand above it on the bridge and see the other ships' masts, and the gulls walking on nothing. That one is polite. It leaves by nine.

The second comes from behind. You look ahead, everything is clear, you pour yourself a tea, you turn round and the harbour is gone. We called it the landlord, because it never knocks.

The third is the one that makes sounds wrong. You hear a bell on the left, and it's on the right. You hear a dog, far out at sea, where no dog should be. In thirty-one years I found out about the dog only once: it was on a sailing boat, its name was Pepper, and it had better manners than the skipper.

The fourth one has a colour. Yellow in the evening, when the town lights come on, pink once, in 1988, for eleven minutes. I have no photo. I had a camera in my cabin, four steps away, and I didn't go. I have thought about these four steps more than about most people.

The fifth kind you only get with passengers on board. It's when everybody goes quiet at the same time. A whole ferry, two hundred people, schoolchildren, a hen party, and nobody says a word, because there is nothing left in the world but a wet railing and the person next to you. Then somebody laughs, and it's over, and the coffee machine starts again.

I was never afraid of fog. You go slowly, you listen, you tell the others where you are. That's all there is to it. It works on land too.`,
      'blue',
    ),
  },
  {
    shortId: 'longread02',
    author: 'lucia',
    circle: 'fotografía urbana',
    minutesAgo: 1_260,
    content: text(
      `Me preguntaron por la foto del patio, la de las sillas vacías. La historia es larga, así que siéntense.

En mi edificio había siete sillas y ninguna era de nadie. Estaban en el patio desde antes de que yo llegara, en 1979, y cada una tenía su hora. A las siete de la mañana la usaba don Ernesto para ponerse los zapatos. A las once, las dos de mimbre, las hermanas Vidal, que no se hablaban pero se sentaban juntas. A la tarde los niños las ponían en fila y eran un tren.

Un día pintaron el patio y el administrador dijo que las sillas tenían que irse. Nadie protestó. Simplemente, esa noche, cada vecino bajó, tomó una silla y la subió a su casa. A la mañana siguiente el patio estaba vacío, recién pintado, precioso y muerto.

Duró cuatro días. El quinto, don Ernesto bajó con su silla porque, dijo, arriba no le entraban los zapatos. Después bajaron las de mimbre. El sábado estaban las siete, y una más, que todavía no sabemos de quién es.

El administrador vino, miró, no dijo nada y se sentó en la octava.

Por eso saco siempre las sillas sin gente. No están vacías. Están esperando su hora.`,
    ),
  },
  {
    shortId: 'longread03',
    author: 'rosa',
    circle: 'slow bread',
    minutesAgo: 2_900,
    content: text(
      `Ihr wolltet das Rezept meiner Mutter. Es gibt keins. Aber ich habe ihr vierzig Jahre zugesehen, also versuche ich es.

Man nimmt Mehl, "bis es reicht". Ich habe nachgewogen: 640 Gramm, jedes Mal, ohne Waage. Dazu Wasser "wie für ein Kind zum Baden", das sind 34 Grad. Salz kommt aus der Hand, nicht aus dem Löffel, und zwar in der Mitte, "damit es sich nicht fürchtet". Der Sauerteig stand bei uns hinter dem Radio, weil es dort warm war. Wenn die Nachrichten schlecht waren, hat sie ihn weggestellt.

Dann wird geknetet, ein Lied lang. Nicht irgendein Lied. Drei Strophen, Refrain, und die letzte Strophe zweimal. Danach deckt man ihn zu und lässt ihn in Ruhe, und hier machen alle den Fehler: Ruhe heißt Ruhe. Nicht gucken. Nicht das Tuch lupfen. Nicht fragen.

Gebacken wird, wenn die Küche so riecht, dass der Nachbar "Na?" über den Zaun ruft. Wer keinen Nachbarn hat, stellt den Wecker auf 50 Minuten, aber es ist nicht dasselbe.

Angeschnitten wird nach dem Abkühlen. Das habe ich in vierzig Jahren kein einziges Mal erlebt.

https://slowloaf.example/rosa hat meine Tochter geschrieben, da stehen die Mengen ordentlich.`,
      'yellow',
    ),
  },
];
