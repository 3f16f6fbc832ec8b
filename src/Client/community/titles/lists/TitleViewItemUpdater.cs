/*
 * Labels a row as a whole title or a word and shows exactly one of two marks, depending on whether
 * the title is owned.
 */
using Engine;

namespace Game.Profile.Title;

/// <summary>Says whether the player has earned the title.</summary>
public sealed class TitleViewItemUpdater : TitleItemUpdater
{
    [Fill]
    private SceneObject getText;

    [Fill]
    private SceneObject nogetText;

    protected override void ShowKind(TitleData title)
    {
        typeText.Term = title.TitleType == TitleType.SET ? "Profile/Profile_Set" : "Profile/Profile_Word";
        getText.SetActive(title.getFlg);
        nogetText.SetActive(!title.getFlg);
    }
}
