/*
 * Reads the position that TitleSelectTab wrote into each title beforehand; a value outside the
 * three places, such as Set (3), is labelled as a whole title.
 */
namespace Game.Profile.Title;

/// <summary>Names the place that the title would take.</summary>
public sealed class TitleSelectItemUpdater : TitleItemUpdater
{
    protected override void ShowKind(TitleData title) => typeText.Term = title.position switch
    {
        TitlePosition.Upper => "Profile/Profile_1st",
        TitlePosition.Center => "Profile/Profile_21",
        TitlePosition.Lower => "Profile/Profile_2nd",
        _ => "Profile/Profile_Set",
    };
}
