/*
 * Turns the rows of cards and shields into sentences for and against them, and strings these into
 * short reviews. OfAll makes one critique for each base id: OfCard weighs a unit against the
 * others of its level by Lead, OfShield looks at skill and life, and both keep only the claims
 * that hold by passing them through True. Word then draws from these lists and from the fixed ones
 * below, as the stars demand. Pick needs lists that are not empty, which is why each list of
 * claims starts with one that is true of everything.
 */
using Server.Battle.Rules;
using Server.Battle.Scripts;
using Server.Cards;
using Server.Community;

namespace Server.Residents;

/// <summary>What can be said for and against a card or a shield, read from its row, and the reviews that are made of it.</summary>
internal sealed record Critique(Subject Subject, int PrintingId, List<Phrase> Merits, List<Phrase> Flaws)
{
    /// <summary>How far from the middle of its level a unit's value is worth a word.</summary>
    private const double Notable = 0.12;

    private static readonly Phrase[] praise =
    [
        new("もう手放せません。", "I never leave it out."),
        new("何度もこれに助けられました。", "It has saved me many times."),
        new("思ったよりずっと強い！", "Much stronger than it looks!"),
        new("迷ったら入れておいて損はなし。", "If in doubt, put it in."),
        new("いちばんのお気に入り。", "One of my favourites."),
        new("絵も性能も好きです。", "I like the picture as much as the card."),
    ];

    private static readonly Phrase[] shrugs =
    [
        new("デッキしだいです。", "It depends on the deck."),
        new("悪くはありません。", "Not bad at all."),
        new("1枚あると便利。", "One copy comes in handy."),
        new("入れたり抜いたりしています。", "It goes in and out of my deck."),
    ];

    private static readonly Phrase[] blame =
    [
        new("わたしには合いませんでした。", "It is not for me."),
        new("期待したほどでは……。", "I had hoped for more."),
        new("けっきょくデッキから抜きました。", "I took it out in the end."),
        new("使いこなすのがむずかしい。", "It is hard to use well."),
    ];

    /// <summary>One for each card and each shield, whatever its printings.</summary>
    public static IEnumerable<Critique> OfAll(MasterTables tables)
    {
        // The first row met for a base id stands for all its printings, and the card read from it
        // supplies the PrintingId.
        var cards = tables.Cards.Values.DistinctBy(row => row.BaseId).Select(row => tables.Catalogue.Card(row.Id)).ToList();
        // Spells are left out, so that they don't shift the middle values. A level without units
        // yields an empty sequence rather than an error, and Lead answers 0 for it.
        var units = cards.Where(card => !card.IsSpell).ToLookup(card => card.Level, card => card.Values);
        return
        [
            .. cards.Select(card => OfCard(card, units[card.Level])),
            .. tables.Shields.Values.DistinctBy(row => row.BaseId).Select(row => OfShield(tables.Catalogue.Shield(row.Id), row.BaseId)),
        ];
    }

    /// <summary>A verdict that fits the stars, with a reason or two.</summary>
    public Phrase Word(int star, Random random)
    {
        // Merits are drawn twice for four stars and more, and both draws can hit the same
        // sentence; with a single merit they always do.
        Phrase[] sentences = star switch
        {
            > 3 => [random.Pick(praise), random.Pick(Merits), random.Pick(Merits)],
            3 => [random.Pick(Merits), random.Pick(Flaws), random.Pick(shrugs)],
            _ => [random.Pick(blame), random.Pick(Flaws)],
        };
        // Phrases are records and compare by their texts, so a merit drawn twice is said once and
        // the review shrinks from three sentences to two. Both languages keep the same sentences
        // in the same order; only English needs spaces between them.
        return new(string.Concat(sentences.Distinct().Select(sentence => sentence.Japanese)), string.Join(' ', sentences.Distinct().Select(sentence => sentence.English)));
    }

    /// <summary>
    /// For a unit the peers include the card itself. Only its first skill is spoken of, however
    /// many it has.
    /// </summary>
    private static Critique OfCard(Card card, IEnumerable<Values> peers)
    {
        var element = card.Element.Name;
        var skill = card.Skills.FirstOrDefault();
        // Decides which of the two skill sentences can hold: a spell counts as timed whatever the
        // type of its skill, a unit only with an Action skill.
        var isTimed = card.IsSpell || skill?.Type == SkillType.Action;
        var (hp, at, df, agi, range) = card.Values;
        // With peers of 20, 22, 25 and 30 HP the middle is the upper one, 25. A card of 30 then
        // leads by 0.2 and earns the merit, one of 20 gets -0.2 and the flaw, and one of 25 gets
        // neither.
        var life = Lead(hp, peers.Select(peer => peer.Hp));
        var force = Lead(at, peers.Select(peer => peer.At));
        // All texts are built before True drops any, even those whose condition fails, hence the
        // skill?. in sentences that need a skill. The bounds leave a gap in which nothing is said:
        // level 3 is a merit, level 5 a flaw, and level 4 neither.
        return new(
            new Subject(Subject.Card, card.BaseId),
            card.Id,
            True(
                (true, $"{element.Japanese}のデッキによく合います。", $"It sits well in any {element.English} deck."),
                (skill is not null && isTimed, $"「{skill?.Name.Japanese}」が決まると流れが変わります。", $"A well-timed {skill?.Name.English} turns the battle."),
                (skill is not null && !isTimed, $"「{skill?.Name.Japanese}」が勝手に働いてくれるので助かります。", $"{skill?.Name.English} works all by itself, which is a great help."),
                (card.IsSpell, "相手が忘れたころに伏せるのがコツ。", "Set it when your opponent has stopped expecting it."),
                (card.IsLegendary, "フィールドに出たときの迫力は、さすが伝説。", "On the field it is every bit a legend."),
                (card.Level <= 3, $"レベル{card.Level}なので序盤から使えます。", $"At level {card.Level} it can be played early."),
                (life > Notable, $"HP{hp}はなかなか倒れません。", $"With {hp} HP it takes a lot to bring down."),
                (force > Notable, $"AT{at}の一撃が重い。", $"An AT of {at} hits hard."),
                (df >= 25, $"DF{df}で前列をまかせられます。", $"With {df} DF it holds the front row."),
                (agi >= 4, $"AGI{agi}でたいてい先に動けます。", $"With {agi} AGI it mostly acts first."),
                (range >= 3, $"射程{range}で後ろからとどきます。", $"A range of {range} lets it attack from the back."),
                (card.RevivalSp == 1, "SP1で復活できるのがうれしい。", "Reviving it takes just 1 SP.")),
            True(
                (true, $"{element.Japanese}には、ほかにも入れたいカードが多くて。", $"There are so many other {element.English} cards to make room for."),
                (card.IsSpell && !card.Skills.Any(Recalls), "フィールドにユニットがふえないのがつらい。", "It puts no unit on the field."),
                (card.Level >= 5, $"レベル{card.Level}は重く、手札で眠りがち。", $"At level {card.Level} it often sleeps in my hand."),
                (life < -Notable, $"HP{hp}ではすぐ倒されます。", $"With {hp} HP it falls quickly."),
                (force < -Notable, $"AT{at}では少し力不足。", $"An AT of {at} is rather weak."),
                (hp > 0 && agi <= 2, "動くのがおそいのが難点。", "It is slow to act."),
                (range == 1, "射程1なので置き場所をえらびます。", "With a range of 1 it needs just the right tile.")));
    }

    /// <summary>
    /// One such clause in any skill is enough to spare a spell the complaint that it puts no unit
    /// on the field.
    /// </summary>
    private static bool Recalls(Skill skill) => skill.Clauses.Any(clause => clause.Effect == Effect.Recall);

    /// <summary>By what part a value is above the middle one of its level, or below; nothing for a spell.</summary>
    private static double Lead(int value, IEnumerable<int> peers) =>
        value > 0 && peers.Order().ToList() is { Count: > 0 } values ? value / (double)values[values.Count / 2] - 1 : 0;

    /// <summary>
    /// Skill and life each land on one side: a shield with no skill and 1 life has one merit and
    /// three flaws, while one with a skill and 2 life has three merits and one flaw.
    /// </summary>
    private static Critique OfShield(Shield shield, int baseId) => new(
        new Subject(Subject.Shield, baseId),
        shield.Id,
        True(
            (true, "どのデッキにも入ります。", "It fits into any deck."),
            (shield.Skill is not null, $"割れたときの「{shield.Skill?.Name.Japanese}」で逆転できます。", $"When it breaks, {shield.Skill?.Name.English} can turn things around."),
            (shield.Life > 1, $"ライフ{shield.Life}で時間をかせげます。", $"Its {shield.Life} points of life buy time.")),
        True(
            (true, "何枚目に置くかがむずかしい。", "It is hard to know where to place it."),
            (shield.Skill is null, "割れても何も起きないのがさびしい。", "Nothing happens when it breaks."),
            (shield.Life == 1, "ライフ1なので、すぐ割れます。", "With 1 life it breaks at once.")));

    /// <summary>
    /// Keeps the order of the claims. A caller must include one that holds without condition, or
    /// Word may be left with nothing to pick.
    /// </summary>
    private static List<Phrase> True(params IEnumerable<(bool Holds, string Japanese, string English)> claims) =>
        [.. claims.Where(claim => claim.Holds).Select(claim => new Phrase(claim.Japanese, claim.English))];
}
