namespace Game.Profile.Title;

/// <summary>A touch chooses a title and ends the choice.</summary>
public sealed class TitleSelectListScrollView : TitleListScrollView
{
    protected override void Element_OnClickEvent(TitleData title)
    {
        base.Element_OnClickEvent(title);
        GetComponentAbove<ProfileTitleSelectDialog>()?.DialogClose(DialogResult.None, null);
    }
}
