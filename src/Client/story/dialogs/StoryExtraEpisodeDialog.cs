/*
 * Requests the extra story's index and, once it has arrived, sets the title and clones one item
 * per chapter before it finishes loading. The static current field, set in OnStarted, lets
 * StoryEpisodeDialog close this list without a reference to it.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Story;

/// <summary>The chapters of the extra story. It answers "Close" when the player closes it, and nothing when an episode starts.</summary>
public sealed class StoryExtraEpisodeDialog : ScreenBase
{
    private static StoryExtraEpisodeDialog? current;

    [Fill] private Label title;
    [Fill] private StoryExtraItem extraItem;
    [Fill] private Transform extraItemParent;
    [Fill] private ScrollView scrollRect;

    public static void CloseDialogIfNeeded()
    {
        // The field is never reset, so Exists must rule out a dialog that is already destroyed.
        if (!current.Exists())
            return;
        current.SetPopupType(PopupType.Fade);
        current.CloseScreen();
    }

    public override void StartLoading(ScreenData screenData)
    {
        var storyData = new StoryData(this);
        storyData.API_PostExIndex(() =>
        {
            // A missing type, a null name and an empty name all fall back to the localized title.
            title.Text = StoryData.FindExtra(storyData.Types)?.typeName is { Length: > 0 } name ? name : Localization.Get("Story/Story_Ex");
            foreach (var chapter in storyData.Chapters!)
                GameUtility.MakeClone(extraItem, extraItemParent)!.SetChapter(chapter);
            scrollRect.VerticalPosition = 1;
            FinishLoading();
        }, FinishLoading);
    }

    public void OnClickCloseButton()
    {
        screenCallback?.Invoke(new ScreenResultData("Close"));
        CloseScreen();
    }

    public override void Android_OnEnterBackButton()
    {
        if (canClose)
            OnClickCloseButton();
    }

    protected override void OnStarted() => current = this;
}
