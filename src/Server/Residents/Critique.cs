using System.Text.Json.Serialization;
using Server.Cards;
using Server.Community;

namespace Server.Residents;

/// <summary>What can be said for and against a card or a shield, read from its row, and the reviews that are made of it.</summary>
internal sealed record Critique(Subject Subject, int PrintingId, List<Phrase> Merits, List<Phrase> Flaws)
{
    private static readonly Phrase[] Praise =
    [
        new("もう手放せません。", "I never leave it out."),
        new("何度もこれに助けられました。", "It has saved me many times."),
        new("思ったよりずっと強い！", "Much stronger than it looks!"),
        new("迷ったら入れておいて損はなし。", "If in doubt, put it in."),
        new("いちばんのお気に入り。", "One of my favourites."),
        new("絵も性能も好きです。", "I like the picture as much as the card."),
    ];

    private static readonly Phrase[] Shrugs =
    [
        new("デッキしだいです。", "It depends on the deck."),
        new("悪くはありません。", "Not bad at all."),
        new("1枚あると便利。", "One copy comes in handy."),
        new("入れたり抜いたりしています。", "It goes in and out of my deck."),
    ];

    private static readonly Phrase[] Blame =
    [
        new("わたしには合いませんでした。", "It is not for me."),
        new("期待したほどでは…。", "I had hoped for more."),
        new("けっきょくデッキから抜きました。", "I took it out in the end."),
        new("使いこなすのがむずかしい。", "It is hard to use well."),
    ];

    /// <summary>One for each card and each shield, whatever its printings.</summary>
    public static IEnumerable<Critique> OfAll(MasterTables tables)
    {
        var skills = tables.Read<SkillFacts>("skill").ToDictionary(skill => skill.Id, skill => new Phrase(skill.Name, skill.EnglishName));
        return
        [
            .. tables.Read<Facts>("card").DistinctBy(card => card.BaseId).Select(card => OfCard(card, skills.GetValueOrDefault(card.SkillId ?? 0))),
            .. tables.Read<Facts>("shield").DistinctBy(shield => shield.BaseId).Select(shield => OfShield(shield, skills.GetValueOrDefault(shield.BreakSkillId ?? 0))),
        ];
    }

    /// <summary>A verdict that fits the stars, with a reason or two.</summary>
    public Phrase Word(int star, Random random)
    {
        Phrase[] sentences = star switch
        {
            > 3 => [random.Pick(Praise), random.Pick(Merits), random.Pick(Merits)],
            3 => [random.Pick(Merits), random.Pick(Flaws), random.Pick(Shrugs)],
            _ => [random.Pick(Blame), random.Pick(Flaws)],
        };
        return new(string.Concat(sentences.Distinct().Select(sentence => sentence.Japanese)), string.Join(' ', sentences.Distinct().Select(sentence => sentence.English)));
    }

    private static Critique OfCard(Facts card, Phrase? skill)
    {
        var element = new Phrase(card.Element.Name.Japanese, card.Element.Name.English.ToLowerInvariant());
        return new(
            new Subject(Subject.Card, card.BaseId),
            card.CardId,
            True(
                (true, $"{element.Japanese}のデッキによく合います。", $"It sits well in any {element.English} deck."),
                (skill is not null, $"「{skill?.Japanese}」が決まると流れが変わります。", $"A well-timed {skill?.English} turns the battle."),
                (card.Type == "Spell", "相手が忘れたころに伏せるのがコツ。", "Set it when your opponent has stopped expecting it."),
                (card.Type == "Legendary", "場に出たときの迫力は、さすが伝説。", "On the field it is every bit a legend."),
                (card.Level <= 3, $"レベル{card.Level}なので序盤から使えます。", $"At level {card.Level} it can be played early."),
                (card.Hp >= 100, $"HP{card.Hp}はなかなか倒れません。", $"With {card.Hp} HP it takes a lot to bring down."),
                (card.At >= 50, $"AT{card.At}の一撃が重い。", $"An AT of {card.At} hits hard."),
                (card.Df >= 25, $"DF{card.Df}で前列をまかせられます。", $"With {card.Df} DF it holds the front row."),
                (card.Agi >= 4, $"AGI{card.Agi}でたいてい先に動けます。", $"With {card.Agi} AGI it mostly acts first."),
                (card.Rng >= 3, $"射程{card.Rng}で後ろからとどきます。", $"A range of {card.Rng} lets it strike from the back."),
                (card.RevivalSp == 1, "SP1で復活できるのがうれしい。", "Reviving it takes just 1 SP.")),
            True(
                (true, $"{element.Japanese}には、ほかにも入れたいカードが多くて。", $"There are so many other {element.English} cards to make room for."),
                (card.Type == "Spell", "場にユニットがふえないのがつらい。", "It puts no unit on the field."),
                (card.Level >= 5, $"レベル{card.Level}は重く、手札で眠りがち。", $"At level {card.Level} it often sleeps in my hand."),
                (card.Hp is > 0 and <= 70, $"HP{card.Hp}ではすぐ倒されます。", $"With {card.Hp} HP it falls quickly."),
                (card.At is > 0 and <= 36, $"AT{card.At}では少し力不足。", $"An AT of {card.At} is rather weak."),
                (card is { Hp: > 0, Agi: <= 2 }, "動くのがおそいのが難点。", "It is slow to act."),
                (card.Rng == 1, "射程1なので置き場所をえらびます。", "With a range of 1 it needs just the right square.")));
    }

    private static Critique OfShield(Facts shield, Phrase? skill) => new(
        new Subject(Subject.Shield, shield.BaseId),
        shield.ShieldId,
        True(
            (true, "どのデッキにも入ります。", "It fits into any deck."),
            (skill is not null, $"割れたときの「{skill?.Japanese}」で逆転できます。", $"When it breaks, {skill?.English} can turn things around."),
            (shield.Life > 1, $"ライフ{shield.Life}で時間をかせげます。", $"Its {shield.Life} points of life buy time.")),
        True(
            (true, "何枚目に置くかがむずかしい。", "It is hard to know where to place it."),
            (skill is null, "割れても何も起きないのがさびしい。", "Nothing happens when it breaks."),
            (shield.Life == 1, "ライフ1なので、すぐ割れます。", "With 1 life it breaks at once.")));

    private static List<Phrase> True(params IEnumerable<(bool Holds, string Japanese, string English)> claims) =>
        [.. claims.Where(claim => claim.Holds).Select(claim => new Phrase(claim.Japanese, claim.English))];

    /// <summary>A row of the cards or of the shields.</summary>
    private sealed record Facts(
        [property: JsonPropertyName("card_id")] int CardId,
        [property: JsonPropertyName("shield_id")] int ShieldId,
        [property: JsonPropertyName("base_id")] int BaseId,
        [property: JsonPropertyName("card_type")] string? Type,
        [property: JsonPropertyName("element_1")] Element Element,
        [property: JsonPropertyName("level")] int? Level,
        [property: JsonPropertyName("hp")] int? Hp,
        [property: JsonPropertyName("at")] int? At,
        [property: JsonPropertyName("df")] int? Df,
        [property: JsonPropertyName("agi")] int? Agi,
        [property: JsonPropertyName("rng")] int? Rng,
        [property: JsonPropertyName("revival_sp")] int? RevivalSp,
        [property: JsonPropertyName("life")] int? Life,
        [property: JsonPropertyName("skill_id_1")] int? SkillId,
        [property: JsonPropertyName("break_skill_id")] int? BreakSkillId);

    private sealed record SkillFacts(
        [property: JsonPropertyName("skill_id")] int Id,
        [property: JsonPropertyName("skill_name")] string Name,
        [property: JsonPropertyName("skill_name_en")] string EnglishName);
}
