/*
 * Lists the build steps for cards, shields and their frames. The first two hand over to
 * CardPictures and put into Circumstances a text of the table values that their pictures depend
 * on; the other two bundle element marks and empty frames. Frames are drawn through
 * CardPictures.OnCard, so they match the size and outline of the art they belong to.
 */
using Content.Building;
using Content.Master;
using Content.Pictures.Interface;
using static Content.Pictures.PictureSteps;

namespace Content.Pictures.Cards;

/// <summary>Cards, shields and their frames. Of their tables only what the pictures show counts: a new skill or price draws nothing again.</summary>
internal sealed class CardSteps : IStepSet
{
    /// <summary>
    /// EX is not among them, because CardPictures draws its frame into the art.
    /// </summary>
    private static readonly Rarity[] rarities = [Rarity.N, Rarity.HN, Rarity.R, Rarity.SR, Rarity.LR];

    public IEnumerable<Step> Steps =>
    [
        Step("cards", [], CardPictures.MakeCards) with
        {
            Circumstances = string.Concat(SourceTable.Cards.Select(card => $"{card.Subject} {card.IsSpell} {string.Concat(card.Printings)}")),
        },
        Step("shields", [], CardPictures.MakeShields) with
        {
            Circumstances = string.Concat(SourceTable.Shields.Select(shield => $"{shield.Subject} {string.Concat(shield.Printings)}")),
        },
        Bundle("card_accessory", [], Accessories),
        Bundle("tex_frames", [], AllFrames),
    ];

    private static IEnumerable<NamedPicture> Accessories() =>
    [
        .. new[] { ("Yellow", Element.Light), ("Purple", Element.Dark), ("Red", Element.Fire), ("Blue", Element.Water) }
            .Select(mark => NamedPicture.Exact("Attribute_" + mark.Item1, 128, 128, canvas => Emblems.DrawElement(canvas, mark.Item2, 64, 64, 62))),
        .. rarities.Select(rarity => Frame("Card_Flame2_" + rarity, Element.None, rarity)),
    ];

    /// <summary>"frame/Fire_SR" for units, "frame/Fire" for spells, "frame/SR" for shields.</summary>
    private static IEnumerable<NamedPicture> AllFrames()
    {
        foreach (var element in Enum.GetValues<Element>())
        {
            foreach (var rarity in rarities)
                yield return Frame(element == Element.None ? $"frame/{rarity}" : $"frame/{element}_{rarity}", element, rarity);
            // Spells have one frame per element, whatever their rarity, with the metal and gems of
            // R. None has no spell frame.
            if (element != Element.None)
                yield return Frame($"frame/{element}", element, Rarity.R, isSpell: true);
        }
    }

    /// <summary>
    /// The lambda puts off the drawing until the picture's content is asked for.
    /// </summary>
    private static NamedPicture Frame(string name, Element element, Rarity rarity, bool isSpell = false) =>
        new(name, () => CardPictures.OnCard(PictureFile.Exact, canvas => Frames.Draw(canvas, element, rarity, isSpell)));
}
