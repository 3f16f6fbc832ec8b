/*
 * Serves the screen tests as a screen whose loading is steered by its ScreenData. StartLoading
 * finishes at once, throws, closes the screen or sends a request for a picture, and in the last
 * case UpdateLoading reports how the request stands. The callbacks add to Heard in the order they
 * come, and the tests compare or clear that list.
 */
using Brannock.ScreenManagement;
using Engine;

namespace Client.Tests;

/// <summary>Notes what happens to it, and loads the picture whose address it is given.</summary>
internal sealed class TestScreen : ScreenBase
{
    private WebRequest? picture;

    public List<string> Heard { get; } = [];

    public SceneObject Button => SceneObject.Find("Press")!;

    /// <summary>
    /// Without a "who" value the trailing space is trimmed and the note is just "initialized".
    /// </summary>
    public override void OnInitialize(ScreenData screenData) => Heard.Add($"initialized {screenData.GetValue<string>("who")}".Trim());

    public override void OnScreenActivated() => Heard.Add("activated");

    public override void OnEnterTransitionComplete() => Heard.Add("entered");

    public override void OnScrollEnterScreen(ScreenData? screenData) => Heard.Add($"scrolled in {screenData?.GetValue<string>("who")}".Trim());

    public override void OnScrollLeaveScreen(ScreenData? screenData) => Heard.Add("scrolled out");

    public override void StartLoading(ScreenData screenData)
    {
        if (screenData.GetValue<bool>("fails"))
            throw new InvalidOperationException("The screen lacks something.");
        // With no picture to wait for, loading ends within this call. The screen for "is empty"
        // closes itself only after that, while the manager is still busy opening it.
        if (screenData.GetValue<string>("picture") is not { } address)
        {
            FinishLoading();
            if (screenData.GetValue<bool>("is empty"))
                CloseScreen();
            return;
        }

        picture = WebRequest.GetAsset<Texture>(address);
        picture.Send();
    }

    /// <summary>
    /// The unfinished request has to be matched first. A finished one counts as loaded only if it
    /// holds a texture, and anything else, a missing request included, is an error.
    /// </summary>
    public override ScreenLoadStatus UpdateLoading() => picture switch
    {
        { IsDone: false } => ScreenLoadStatus.Loading,
        { Asset: Texture } => ScreenLoadStatus.Finished,
        _ => ScreenLoadStatus.LoadingError,
    };

    /// <summary>
    /// This note is what ScreenTests looks for to tell whether a click came through.
    /// </summary>
    private void OnPressed() => Heard.Add("pressed");
}
