using Content.Building;
using Content.Pictures.Places;
using SkiaSharp;
using static Content.Pictures.NamedPicture;

namespace Content.Pictures.Field;

/// <summary>The large pictures of a battle: the land at each time of day, and the paper that is fought on.</summary>
internal sealed class FieldSteps : IStepSet
{
    public IEnumerable<Step> Steps =>
    [
        PictureSteps.Bundle("tex_field", ["Pictures/Field", "Pictures/Places/Backgrounds.cs"], () =>
        [
            Photo("field/afternoon", Backgrounds.Width, Backgrounds.Height, Land.Afternoon.Draw),
            Photo("field/evening", Backgrounds.Width, Backgrounds.Height, Land.Evening.Draw),
            Photo("field/night", Backgrounds.Width, Backgrounds.Height, Land.Night.Draw),
            Exact("field/own", Paper.Width, Paper.Height, canvas => Paper.Draw(canvas, SKColor.Parse("#5aa2c8"), isOwn: true)),
            Exact("field/opposite", Paper.Width, Paper.Height, canvas => Paper.Draw(canvas, SKColor.Parse("#d9776a"), isOwn: false)),
        ]),
    ];
}
