using Content.Building;
using Content.Pictures.Places;
using static Content.Pictures.Items.ItemPictures;
using static Content.Pictures.NamedPicture;
using static Content.Pictures.PictureSteps;

namespace Content.Pictures.Story;

/// <summary>The pictures of the story's chapters and of the puzzles.</summary>
internal sealed class StorySteps : IStepSet
{
    private static readonly string[] sources = ["Pictures/Story"];

    /// <summary>Who meets in each chapter.</summary>
    private static readonly string[][] chapters =
    [
        ["fox", "queen", "knight"], ["raven", "mage", "wolf"], ["ronin", "dragon", "demon"], ["captain", "kraken", "shark"], ["angel", "phoenix", "owl"], ["golem", "stag", "treant"],
    ];

    private static readonly string[] puzzles = ["potion", "hourglass", "key", "eye", "chalice", "lantern", "tome", "crystal", "sword", "rose", "vortex", "snowflake", "bolt"];

    public IEnumerable<Step> Steps =>
    [
        Bundle("tex_story", sources, () => chapters.Select((figures, i) =>
            Photo($"{1000 + i}", Banners.Width, Banners.Height, canvas => Banners.Draw(canvas, i, (Element)(i % 4), figures)))),
        Bundle("tex_checkruneimages", sources, () => puzzles.Select((figure, i) => Thing($"{i}", figure, (Element)(i % 4)))),
    ];
}
