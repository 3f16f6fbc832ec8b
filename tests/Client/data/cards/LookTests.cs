/*
 * Compares the frame materials that CardImageManager picks with rules written out here. The
 * manager comes from a copy of the CardManagers template, so the materials set up in that template
 * are tested along with the choice between them. Cards run through each combination of type,
 * element, rarity and effect against Expected, while shields use a short list of cases.
 */
using Engine;
using Game.Cards;
using Game.Master;
using Xunit;

namespace Client.Tests;

/// <summary>The looks that the game's own templates give to cards, shields and gauges.</summary>
public sealed class LookTests : IDisposable
{
    private readonly SteppedStage stage = new();
    private readonly CardImageManager looks;

    public LookTests()
    {
        looks = new GameTemplates().Get<SceneObject>("CardManagers").Copy().GetComponentBelow<CardImageManager>()!;
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void EveryKindOfCardHasTheFrameThatTellsWhatItIs()
    {
        foreach (var type in Enum.GetValues<CardType>())
        {
            foreach (var element in Enum.GetValues<Element>())
            {
                foreach (var rarity in Enum.GetValues<CardRarity>())
                {
                    foreach (var effect in Enum.GetValues<CardEffect>())
                    {
                        var card = new Card(new MasterCardData(new MasterCardData.Data { cardType = type, element = element, rarity = rarity, cardEffect = effect }));
                        var (owned, gray) = Expected(type, element, rarity, effect == CardEffect.Hologram);
                        Assert.Equal((owned, gray), (NameOf(looks.GetFrameMaterial(card, false)), NameOf(looks.GetFrameMaterial(card, true))));
                    }
                }
            }
        }
    }

    [Theory]
    [InlineData("SR", 0, "SR", "Gray_SR")]
    [InlineData("N", 1, "Holo_N", "Gray_N")]
    [InlineData("LR", 1, "Holo_LR", "Gray_LR")]
    [InlineData("EX", 0, "EX", "EX")]
    public void AShieldsFrameTellsItsRarity(string rarity, int effect, string owned, string gray)
    {
        var row = new MasterShielData();
        // The row is filled through the JSON reader, where display_effect_id 1 leads to the Holo_
        // frame and 0 to the plain one.
        Brannock.Serialization.JsonDataReader.Deserialize($$"""{"rarity":"{{rarity}}","display_effect_id":{{effect}}}""", ref row);
        Assert.Equal((owned, gray), (NameOf(looks.GetFrameMaterial(new Shield(row!, null, null), false)), NameOf(looks.GetFrameMaterial(new Shield(row!, null, null), true))));
    }

    /// <summary>
    /// Rarity None or EX, or a type outside the three named, gives EX for both looks. Spells ignore
    /// rarity: a foil Fire spell is Holo_Fire, and Gray when not owned. For the rest, foil cards up
    /// to R share one frame, so a foil Fire unit of rarity N is Holo_Fire_R_HN_N but Gray_N, and a
    /// plain SR one is Fire_SR and Gray_SR. Without an element the owned look falls back to EX
    /// while the gray one keeps its rule.
    /// </summary>
    private static (string Owned, string Gray) Expected(CardType type, Element element, CardRarity rarity, bool isHologram)
    {
        var foil = isHologram ? "Holo_" : "";
        if (rarity is CardRarity.None or CardRarity.EX || type is not (CardType.Unit or CardType.Legendary or CardType.Spell))
            return ("EX", "EX");
        if (type == CardType.Spell)
            return (element == Element.None ? "EX" : foil + element, "Gray");
        // The comparison relies on the order of the enum; None has already been sorted out above.
        var step = isHologram && rarity <= CardRarity.R ? "R_HN_N" : rarity.ToString();
        return (element == Element.None ? "EX" : $"{foil}{element}_{step}", $"Gray_{rarity}");
    }

    /// <summary>Looks are told apart by identity.</summary>
    private static string NameOf(Material look) => look.Name.Replace("look/", "");
}
